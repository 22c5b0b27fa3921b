namespace Varrow.Rules;

/// <summary>A level of the dungeon. Each opens the next.</summary>
public sealed class DungeonData : BattleData
{
    private readonly BoolData mIsCompleted;

    public DungeonData(DungeonDefinition pBaseData) : base(pBaseData.id, pBaseData)
    {
        baseData = pBaseData;
        mIsCompleted = addData(new BoolData(0));
    }

    public new DungeonDefinition baseData { get; }
    public bool IsCompleted => mIsCompleted.getValue();

    public void SetCompleted()
    {
        mIsCompleted.setValue(true);
        mIsCompleted.save();
    }

    public override bool IsUnlocked() => getId() == 0 || GameData.getInstance().arenaGroup.GetDungeon(getId() - 1) is { IsCompleted: true };

    public override List<BattleRewardDefinition> GetRewards(bool pFirstTime) => baseData.rewards.FindAll(reward => reward.firstTime == pFirstTime);

    /// <summary>The same enemies in every wave; the boss joins them in the last of each stage.</summary>
    public WaveData getWaveData(GameStageData pData)
    {
        Span<int> counts = [.. baseData.enemyComposition];
        if (counts.Length > 0 && !pData.isBossWave()) counts[^1] = 0;
        return WaveData.create(counts);
    }
}
