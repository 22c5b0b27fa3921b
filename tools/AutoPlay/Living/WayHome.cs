namespace Varrow.AutoPlay;

/// <summary>
/// When a journey has earned enough: no new stage for a while, drops that make all artifacts much larger, or a long journey that pays
/// less and less. Nobody likes to turn back before the old record.
/// </summary>
public sealed class WayHome(Habit habit)
{
    private const float Patience = 240, PatienceBeforeRecord = 900, LeastWait = 45;

    /// <summary>After so many days' worth of fighting, about ten days of his life, he would like to begin anew.</summary>
    private const float LongJourney = 8.5f;

    /// <summary>A journey has had its day when the drops an hour fall below this part of the best. The first seconds tell nothing.</summary>
    private const float StillWorthIt = 0.95f, FirstSeconds = 600;

    /// <summary>If the next stop that raises the pay is no further than this, he goes on to it.</summary>
    private const float WithinSight = 1.2f;

    private readonly float longJourney = LongJourney * habit.MinutesADay * 60;
    private int stage, record, journey;
    private float time, bestPay;

    /// <summary>Seconds without a new stage.</summary>
    public float Still { get; private set; }

    private static GameData Data => GameData.getInstance();
    private static GameModeData Mode => Data.gamePlayGroup.GameModeManager.NormalGame;

    /// <summary>Holy drops, if he went now.</summary>
    public static float Drops => LogicGeneral.CalcHomecoming(Mode).Pay.readableValue;

    private bool HasHadItsDay =>
        time > longJourney && Drops / time < bestPay * StillWorthIt
        && !Data.challengeGroup.GetResetMultiplierMilestones().Exists(stop => stop.Stage > stage && stop.Stage < stage * WithinSight);

    public void Note(float seconds)
    {
        if (journey != Data.playTrackingGroup.PrestigateCount)
            (journey, record, stage, Still, time, bestPay) = (Data.playTrackingGroup.PrestigateCount, Math.Max(record, stage), 0, 0, 0, 0);
        Still = Mode.currentStage > stage ? 0 : Still + seconds;
        stage = Math.Max(stage, Mode.currentStage);
        time += seconds;
        if (time > FirstSeconds) bestPay = Math.Max(bestPay, Drops / time);
    }

    public bool IsTime()
    {
        if (!Data.gamePlayGroup.prestigeUnlocked || stage < Data.challengeGroup.GetLockFeature(IDs.FEATURE_PRESTIGE)!.baseData.stage) return false;
        var isTired = stage > record ? Still > Patience || HasHadItsDay : Still > PatienceBeforeRecord;
        return isTired && Drops > Laboratory.CheapestRoll
            || Still > LeastWait && Laboratory.CheapestRoll > 0 && Drops > 4 * Laboratory.PriceOfAll + 500;
    }
}
