/*
 * Keeps one mode's line-up, boss result, stage, play time, power-ups and offline record as child
 * data of a group, and leaves the rules to subclasses. CurrentStageData drives stage changes: its
 * setter calls setCurrentStage, which stores the number, raises the highest stage if passed and
 * tells the listeners. Each battle frame enters through onManagedUpdated. Loading takes two steps,
 * since load builds the power-up copies that postLoad then unlocks. resetGame changes values in
 * memory only, so its callers decide whether to save.
 */
namespace Varrow.Rules;

/// <summary>
/// What a way of playing remembers between battles, and the rules in which the ways differ. Who depends on the mode asks
/// <see cref="GameData.CurrentGameMode"/>.
/// </summary>
public abstract partial class GameModeData : DataGroup
{
    public const int BOSS_STATE_PASSED = 0;
    public const int BOSS_STATE_LOSED = 1;
    public const int BOSS_STATE_LEAVE = 2;

    /// <summary>
    /// These ids place the children in the save; GameModeManager also builds a key from
    /// ID_POWER_UP. With a changed number, existing saves would no longer be found under it.
    /// </summary>
    public const int ID_CURRENT_WAVE = 0;
    public const int ID_EQUIP_KING = 1;
    public const int ID_EQUIP_HEROES = 2;
    public const int ID_BOSS_STATE = 3;
    public const int ID_WORLD = 4;
    public const int ID_CURRENT_STAGE = 5;
    public const int ID_HIGHEST_STAGE = 6;
    public const int ID_PLAY_SECONDS = 7;
    public const int ID_POWER_UP = 8;
    public const int ID_OFFLINE_GROUP = 9;
    public const int ID_STAGE_INFO = 10;

    private const int LastStageOfFirstDay = 10;

    /// <summary>Wave of saves made before there was a stage record.</summary>
    private readonly IntegerData CurrentWave;
    private readonly IntegerData EquippedKing;
    private readonly IntArrayString EquippedHeroes;
    private readonly IntegerData BossState;
    private readonly IntegerData WorldCount;
    private readonly IntegerData mCurrentStage;
    private readonly IntegerData mHighestStage;
    private readonly FloatData mPlaySeconds;
    private readonly DataGroup mPowerUpManager;
    private readonly OfflineGroup mOfflineGroup;

    protected GameModeData(int id) : base(id)
    {
        CurrentWave = addData(new IntegerData(ID_CURRENT_WAVE, 1));
        // Negative means no king is chosen. The default -1 is the complement of 0, so
        // getLastKingId answers 0 on a new save.
        EquippedKing = addData(new IntegerData(ID_EQUIP_KING, -1));
        EquippedHeroes = addData(new IntArrayString(ID_EQUIP_HEROES, -1));
        BossState = addData(new IntegerData(ID_BOSS_STATE, BOSS_STATE_PASSED));
        WorldCount = addData(new IntegerData(ID_WORLD, 1));
        mCurrentStage = addData(new IntegerData(ID_CURRENT_STAGE));
        mHighestStage = addData(new IntegerData(ID_HIGHEST_STAGE));
        mPlaySeconds = addData(new FloatData(ID_PLAY_SECONDS));
        mPowerUpManager = addData(new DataGroup(ID_POWER_UP));
        mOfflineGroup = addData(new OfflineGroup(ID_OFFLINE_GROUP));
        CurrentStageData = addData(new GameStageData(ID_STAGE_INFO, this));
        // A mode that is not being played hears unlocks too, which keeps its own power-up copies
        // in step with the shop.
        TGame.addListener<UnlockPowerUpEvent>(onPowerUpUnlocked);
    }

    /// <summary>Called with the new stage.</summary>
    public Action<int>? onStageChanged { get; set; }

    public GameStageData CurrentStageData { get; }
    public int highestStage => mHighestStage.getValue();
    public int currentStage => mCurrentStage.getValue();
    public int getCurrentStage() => mCurrentStage.getValue();

    public int getWorld() => WorldCount.getValue();

    /// <summary>Only the stage record calls this, so that both always name the same stage.</summary>
    public void setCurrentStage(int pStage)
    {
        var previous = mCurrentStage.getValue();
        // Setting the same stage again raises no event and logs nothing, so loading can pass the
        // stored stage through here quietly.
        if (pStage == previous) return;
        mCurrentStage.setValue(pStage);
        onStageChanged.Raise(pStage);
        if (mHighestStage.getValue() < pStage)
        {
            mHighestStage.setValue(pStage);
            TGame.raiseEvent(new HighestStageChangeEvent());
            // Only the stage arrived at is logged: a jump from 4 to 8 logs 8 alone, and one from 4
            // to 12 logs nothing.
            if (pStage <= LastStageOfFirstDay)
            {
                if (GameData.getInstance().checkinGroup.IsFirstDay()) FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.FIRST_DAY_PASS_STAGE, pStage));
                FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.PASS_STAGE, pStage));
            }
        }
        TGame.raiseEvent(new StageChangeEvent(previous, pStage));
    }

    public int getBossState() => BossState.getValue();

    public void setBossState(int pState)
    {
        BossState.setValue(pState);
        BossState.save();
    }

    public void setBossPassed() => setBossState(BOSS_STATE_PASSED);
    public void setBossNotPassed() => setBossState(BOSS_STATE_LOSED);
    public void setBossLeave() => setBossState(BOSS_STATE_LEAVE);
    /// <summary>
    /// False after the player left the boss; that case answers only to isBossLeave.
    /// </summary>
    public bool isBossNotPassed() => getBossState() == BOSS_STATE_LOSED;
    public bool isBossLeave() => getBossState() == BOSS_STATE_LEAVE;

    public float getPlaySeconds() => mPlaySeconds.getValue();

    /// <summary>The artifacts, where they count.</summary>
    public ArtifactGroup? getArtifactManager() => isArtifactEnable() ? GameData.getInstance().artifactGroup : null;
    /// <summary>
    /// Gives 0 where artifacts do not count, so callers such as IsFree need no check of the mode.
    /// </summary>
    public float getArtifactValue(int pId) => getArtifactManager()?.GetAttributeValue(pId) ?? 0;

    /// <param name="pSecondsElapsed">Battle time of the frame.</param>
    public void onManagedUpdated(float pSecondsElapsed)
    {
        for (var i = 0; i < getTotalPowerUps(); i++) getPowerUpByIndex(i)!.onManagedUpdated(pSecondsElapsed);
        // Play time follows the unscaled clock, not the battle time passed in, which runs faster
        // while the boots last.
        mPlaySeconds.addValue(World.Current.Clock.UnscaledDelta);
        noteFight(pSecondsElapsed);
    }

    /// <summary>Back to the first stage. The highest stage stays. Saves nothing.</summary>
    public void resetGame(bool pKeepHero)
    {
        CurrentWave.setValue(1);
        // Goes through setCurrentStage, so onStageChanged is raised while the old king and heroes
        // are still equipped.
        CurrentStageData.resetGame();
        if (!pKeepHero)
        {
            // King 3 becomes -4. A second reset reads -4 back as 3 and stores -4 again, whereas
            // complementing the raw value would equip him once more.
            EquippedKing.setValue(~getLastKingId());
            EquippedHeroes.clearValue();
        }
        BossState.setValue(BOSS_STATE_PASSED);
        WorldCount.setValue(1);
        mCurrentStage.setValue(1);
        mPlaySeconds.setValue(0);
        for (var i = 0; i < getTotalPowerUps(); i++) getPowerUpByIndex(i)!.ResetSessonBuyCount();
    }

    public void prestigate()
    {
        resetGame(false);
        stopAllPowerUps(true);
        mOfflineGroup.forget();
        // Must come last: resetGame and forget only set values, and this writes them.
        save();
    }

    public override void load()
    {
        base.load();
        loadPowerUps();
        // Needs the values read by base.load. With stage 42 here and 1 in the record, the record
        // moves to wave 1 of stage 42; a record already as far is kept.
        CurrentStageData.matchOldVersionInfo(CurrentWave.getValue(), mCurrentStage.getValue());
    }

    public override void postLoad()
    {
        base.postLoad();
        unlockPowerUps();
    }
}
