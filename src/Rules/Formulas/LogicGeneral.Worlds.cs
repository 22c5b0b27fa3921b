namespace Varrow.Rules;

// Worlds, prestige and seasonal events.
public static partial class LogicGeneral
{
    private const int Worlds = 3, StagesPerWorld = 40;

    /// <summary>What the battle showed last; from the fourth world on it decides which one comes.</summary>
    private sealed class ShownWorld
    {
        public int mLastStageSwitchWorld = -1;
        public int mCurrentWorld = -1;
    }

    /// <summary>
    /// The background world of the stage being played. When all have been seen, every 40 stages bring a random other one. For
    /// the battle only: asking for another stage there can change the world.
    /// </summary>
    public static int calcWorld(int pCurrentStage)
    {
        var shown = World.Current.Singleton(static () => new ShownWorld());
        var world = pCurrentStage / StagesPerWorld;
        if (world >= Worlds)
        {
            world = shown.mCurrentWorld;
            if (world < 0 || shown.mLastStageSwitchWorld / StagesPerWorld != pCurrentStage / StagesPerWorld)
            {
                shown.mLastStageSwitchWorld = pCurrentStage;
                world = MathUtils.random(0, Worlds - 1);
                if (world == shown.mCurrentWorld) world = (world + 1) % Worlds;
            }
        }
        if (world != shown.mCurrentWorld) (shown.mLastStageSwitchWorld, shown.mCurrentWorld) = (pCurrentStage, world);
        return world;
    }

    /// <summary>Holy drops that a prestige on this stage pays, before bonuses.</summary>
    public static float calcResetHolyDrop(long pStage) =>
        pStage < 1 ? 0 : MathF.Pow((float)pStage / Constants.RESET_STAGE_STEP, Constants.RESET_GROW_FACTOR) * Constants.BASE_HOLY_DROP;

    /// <summary>Holy drops that going home pays now: of itself, and with what artifacts add.</summary>
    public static (BigNumberAlpha Plain, BigNumberAlpha Pay) CalcHomecoming(GameModeData pMode)
    {
        var plain = (new BigNumberAlpha(calcResetHolyDrop(pMode.currentStage)) * GameData.getInstance().challengeGroup.GetResetMultiplier()).Round();
        return (plain, calcBuffValue(plain, pMode.getArtifactValue(IDs.ATT_ARTIFACT_PRESTIGE_REWARD)).Round());
    }

    /// <summary>-1 for what has none.</summary>
    public static int GetRelevantCurrency(int pEventType) =>
        pEventType is >= IDs.EVENT_NEW_YEAR and <= IDs.EVENT_CHRISTMAS ? pEventType - IDs.EVENT_NEW_YEAR + IDs.CURRENCY_NEW_YEAR : -1;

    /// <summary>-1 for what has none.</summary>
    public static int GetRelevantEvent(int pCurrencyId) =>
        pCurrencyId is >= IDs.CURRENCY_NEW_YEAR and <= IDs.CURRENCY_CHRISTMAS ? pCurrencyId - IDs.CURRENCY_NEW_YEAR + IDs.EVENT_NEW_YEAR : -1;
}
