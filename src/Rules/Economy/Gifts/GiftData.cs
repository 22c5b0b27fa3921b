/*
 * Pairs a row of a gift sheet with a count of today's spawns, which GiftGroup checks before a draw
 * and resets when a day begins.
 */
namespace Varrow.Rules;

/// <summary>A gift, and how often it came today.</summary>
public sealed class GiftData : DataGroup
{
    private readonly IntegerData mDailySpawnTimes;

    public GiftData(int id, GiftDefinition pBaseData) : base(id)
    {
        baseData = pBaseData;
        mDailySpawnTimes = addData(new IntegerData(0));
    }

    public GiftDefinition baseData { get; }

    public bool CanSpawn() => baseData.limitDaily <= 0 || mDailySpawnTimes.getValue() < baseData.limitDaily;

    public void CountSpawn()
    {
        // Without a limit the count stays at 0, as CanSpawn() does not read it.
        if (baseData.limitDaily > 0) mDailySpawnTimes.addValue(1);
    }
}
