namespace Varrow.AutoPlay;

/// <summary>
/// When a journey has earned enough: no new stage for a while, or drops that make all artifacts much larger. Nobody likes to turn
/// back before the old record.
/// </summary>
public sealed class WayHome
{
    private const float Patience = 240, PatienceBeforeRecord = 900, LeastWait = 45;

    private int stage, record, journey;

    /// <summary>Seconds without a new stage.</summary>
    public float Still { get; private set; }

    private static GameData Data => GameData.getInstance();
    private static GameModeData Mode => Data.gamePlayGroup.GameModeManager.NormalGame;

    /// <summary>Holy drops, if he went now.</summary>
    public static float Drops =>
        LogicGeneral.calcResetHolyDrop(Mode.currentStage) * Data.challengeGroup.GetResetMultiplier() * (1 + Mode.getArtifactValue(IDs.ATT_ARTIFACT_PRESTIGE_REWARD) / 100);

    public void Note(float seconds)
    {
        if (journey != Data.playTrackingGroup.PrestigateCount) (journey, record, stage, Still) = (Data.playTrackingGroup.PrestigateCount, Math.Max(record, stage), 0, 0);
        Still = Mode.currentStage > stage ? 0 : Still + seconds;
        stage = Math.Max(stage, Mode.currentStage);
    }

    public bool IsTime()
    {
        if (!Data.gamePlayGroup.prestigeUnlocked || stage < Data.challengeGroup.GetLockFeature(IDs.FEATURE_PRESTIGE)!.baseData.stage) return false;
        return Still > (stage > record ? Patience : PatienceBeforeRecord) && Drops > Laboratory.CheapestRoll
            || Still > LeastWait && Laboratory.CheapestRoll > 0 && Drops > 4 * Laboratory.PriceOfAll + 500;
    }
}
