/*
 * Runs the battle as a small state machine. OnCreate claims the singleton and a camera, OnStart
 * subscribes to events and fills the unit groups and pools, and startGame sets up a mode. Update
 * then passes game time either to the running battle or to the sequence after a wave.
 * setGameFinished enters that sequence, and updateFinished counts down the pause, the retreat and
 * the wait before applyWaveResult. These steps share the countdown fields and rely on their order.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>
/// The heart of the battle: its states and its frame. It hands battle time down to everything that has no frame call of its
/// own, and steers what happens between the end of one wave and the start of the next.
/// </summary>
public sealed partial class GameManager : Component, IUpdate
{
    /// <summary>Seconds between the end of a wave and the next.</summary>
    public const float DELAY_NEXT_ENEMY_WAVE = 0;

    /// <summary>The pause after a won stage.</summary>
    public const float SECONDS_TO_SWITCH_STAGE = 1;
    private const float SecondsAfterLoss = 3;

    /// <summary>How far beyond the picture's edge the losers run.</summary>
    private const float RetreatDistance = 10;
    /// <summary>
    /// HeroSlots sizes the AlliesEquipManager; Lanes sizes mEnemiesEachLane, so lane indices run
    /// from 0 to 3.
    /// </summary>
    private const int HeroSlots = 5, Lanes = 4;

    public CameraFollower cameraFollower = null!;
    public PoolsManager poolsManager = null!;
    public TapController tapController = null!;
    public GameBackgroundManager gameBackgroundManager = null!;
    public GameTimerController gameTimerController = null!;

    private int mCurrentGameState = GAME_STATE.HOME;
    private float mDelayToNextWaveSeconds;
    private AlliesEquipManager mAlliesEquipManager = null!;
    private readonly int[] mEnemiesEachLane = new int[Lanes];
    private int mCurrentBackgroundId = -1;

    // After a finished wave: the pause, then the losers' way off the field, then the next start.
    private float mSecondsToChangeStage;
    /// <summary>
    /// Also tells the phases apart: at zero or below the pause is on, above zero the retreat and
    /// the wait.
    /// </summary>
    private float mSecondsToStart;
    private float mSecondsToRetreat;
    /// <summary>
    /// While true, updateFinished does nothing and the finished wave stands still.
    /// </summary>
    private bool mWaitingForNewWorld;
    private DelayedCall? mFarewell;

    private ShakingEffect mShakingEffect = null!;
    private readonly List<GameCharacterController> mJustSpawnEnemies = [];
    private int mLastStageHasGoldWave = -1;
    private int mLastStageStarted = -1;
    private readonly UnitGroup heroGroup = new();
    private readonly UnitGroup kingGroup = new();
    private readonly UnitGroup enemyGroup = new();
    private GameCharacterController? mKing;
    /// <summary>
    /// The king after a loss. mKing is already null by then, but fadeField still needs him until
    /// the field is cleared.
    /// </summary>
    private GameCharacterController? mBeatenKing;
    private PetController? mPet;
    private Vector3 mCameraLeftEdgePosition;
    private WaveData? mCurrentEnemyWave;
    private bool mCurrenWaveHasBoss;
    /// <summary>
    /// Keeps a Resumed notice from offering gold before startGame has set up a battle.
    /// </summary>
    private bool mStartGameOfflineGoldAcquired;

    int IFrameCall.Priority => BattleOrder.Manager;

    /// <summary>The manager of the loaded battle; null when there is none.</summary>
    public static GameManager? instance => World.Current.FindSingleton<GameManager>();

    private static GameModeData CurrentMode => GameData.getInstance().CurrentGameMode();

    protected override void OnCreate()
    {
        // A second manager destroys itself and leaves the first one registered.
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        World.SetSingleton(this);
        // A camera that is already assigned wins, then the world's own for this draw order; only
        // without either is one made.
        if (cameraFollower.viewCamera.Exists()) return;
        cameraFollower.viewCamera = World.Cameras.Of(DrawOrder.WorldView) ?? makeCamera();
    }

    protected override void OnStart()
    {
        TGame.addListener<GameCharacterSpawn>(onCharacterSpawn);
        TGame.addListener<GameCharacterDeath>(onCharacterDeath);
        TGame.addListener<WaveChangeEvent>(onWaveChange);
        TGame.addListener<PetEquipChange>(onPetEquipChange);
        World.Life.Noticed += onNotice;
        init();
    }

    protected override void OnDestroy()
    {
        // A duplicate must not clear the entry of the manager that is really in charge.
        if (instance != this) return;
        TGame.removeListener<GameCharacterSpawn>(onCharacterSpawn);
        TGame.removeListener<GameCharacterDeath>(onCharacterDeath);
        TGame.removeListener<WaveChangeEvent>(onWaveChange);
        TGame.removeListener<PetEquipChange>(onPetEquipChange);
        World.Life.Noticed -= onNotice;
        World.SetSingleton<GameManager>(null);
    }

    private void init()
    {
        var data = GameData.getInstance();
        foreach (var hero in data.heroesGroup.mHeroesList) heroGroup.addData(CharacterData.create(hero));
        foreach (var king in data.leadersGroup.GetLeaders()) kingGroup.addData(CharacterData.create(king));
        foreach (var enemy in data.enemiesGroup.getEnemies()) enemyGroup.addData(CharacterData.create(enemy));
        poolsManager.createPools(this);
        mAlliesEquipManager = new AlliesEquipManager(this, HeroSlots);
        // Needs the camera that OnCreate has settled.
        mShakingEffect = ShakingEffect.create(cameraFollower.viewCamera!);
        // Half the view's width to the left of zero: a view 20 wide puts the edge at -10.
        moveLeftEdgeTo(-cameraFollower.getSize().X / 2);
    }

    /// <summary>Without a chosen king the player chooses one first, which leads here again.</summary>
    public void startGame(GameModeData pGameMode)
    {
        mFarewell?.Cancel();        // the player was quicker
        setCameraEnable(true);
        // Only the background and the opening effect are prepared here. Timer, taps and stage stay
        // untouched until startGame is called again with a king in place.
        if (CurrentMode.isNeedEquippKing())
        {
            gameBackgroundManager.setCurrentBackground(LogicGeneral.calcWorld(CurrentMode.CurrentStageData.CurrentStage), CurrentMode.getGameId());
            TransitionFXController.Instance!.startOpenGameFX(() => MainPanel.instance?.ShowSelectKingPanel());
            return;
        }
        tapController.init(this);
        // A mode with a duration of zero has no countdown, so its timer is hidden.
        var duration = CurrentMode.getGameModeDuration();
        if (duration > 0) gameTimerController.startCooldown(duration);
        gameTimerController.SetActive(duration > 0);
        resetGame(pGameMode.CurrentStageData);
        mStartGameOfflineGoldAcquired = true;
        checkOfflineReward();
        TGame.raiseEvent(new BattleInitializedEvent());
    }

    public void checkOfflineReward()
    {
        if (CurrentMode.calcOfflineGold(heroGroup, enemyGroup) is { } gold && gold > BigNumberAlpha.Zero) MainPanel.instance?.ShowOfflinePopup(gold, 0);
    }

    public void Update(float delta)
    {
        if (!isTimeRunning) return;
        // The frame's own delta is not used: the whole battle runs on game time, the screen's
        // shaking included.
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        mShakingEffect.onManagedUpdate(seconds);
        if (mCurrentGameState is GAME_STATE.WIN or GAME_STATE.LOST) updateFinished(seconds);
        else if (mCurrentGameState == GAME_STATE.RUNNING) updateRunning(seconds);
    }

    private void updateRunning(float seconds)
    {
        CurrentMode.onManagedUpdated(seconds);
        poolsManager.onManagedUpdate(seconds);
        cameraFollower.onManagedUpdate(seconds);
        // The free transition ends by itself once the camera is back in range of the left edge.
        if (cameraFollower.isFreeTransition() && cameraFollower.isInLegalRange(mCameraLeftEdgePosition)) cameraFollower.setFreeTransition(false);
        updateEnemySpawnHandler(seconds);
        mAlliesEquipManager.update(seconds);
        gameTimerController.onManagedUpdated(seconds);
    }

    private void updateFinished(float seconds)
    {
        if (mWaitingForNewWorld) return;
        // A fallen king leaves 3 seconds of pause and mSecondsToStart at 0. With steps of 0.5 the
        // sixth frame reaches 0 and calls switchStage(false). Unless mSecondsToStart is above zero
        // afterwards or the state has changed, the next frame calls it again.
        if (mSecondsToStart <= 0)       // the pause
        {
            mSecondsToChangeStage -= seconds;
            if (mSecondsToChangeStage <= 0) switchStage(isGameState(GAME_STATE.WIN));
            return;
        }
        mSecondsToRetreat -= seconds;
        if (isGameState(GAME_STATE.LOST))
        {
            cameraFollower.updateCameraMovingAnimation(seconds);
            // The last step can overshoot below zero, so alpha is held at 0.
            fadeField(Math.Max(0, mSecondsToRetreat / LostRetreat));
        }
        if (mSecondsToRetreat > 0) return;
        // Runs on each frame from the end of the retreat until the start, so clearing must bear
        // being repeated.
        if (isGameState(GAME_STATE.LOST)) clearLostField();
        mSecondsToStart -= seconds;
        if (mSecondsToStart <= 0) applyWaveResult();
    }

    /// <summary>The camera goes back faster than anybody runs: whom it overtakes fades away.</summary>
    private void fadeField(float alpha)
    {
        foreach (var enemy in getAliveEnemies()) enemy.getGameCharacterInfo().setAlpha(alpha);
        foreach (var troop in getAliveTroops()) troop.getGameCharacterInfo().setAlpha(alpha);
        mBeatenKing?.getGameCharacterInfo().setAlpha(alpha);
    }

    private void clearLostField()
    {
        mBeatenKing = null;
        freePet();
        poolsManager.freeAll();
        CurrentMode.stopAllPowerUps(false);
    }

    /// <summary>Ends the wave for the side that lost it: the losers run, the winners cheer.</summary>
    public void setGameFinished(GameCharacterType pLostSide)
    {
        var isWon = pLostSide == GameCharacterType.ENEMY;
        setGameState(isWon ? GAME_STATE.WIN : GAME_STATE.LOST);
        // Zero in both makes updateFinished begin with the pause, whatever the last wave left
        // behind.
        mSecondsToStart = mSecondsToRetreat = 0;
        tapController.resetTap();
        cameraFollower.setFollowTarget(isWon ? mKing?.Object : null);

        // The losers leave on their own side: with the right edge at 12, beaten enemies run to 22.
        var exit = new Vector3(isWon ? cameraFollower.getRightEdgeX() + RetreatDistance : cameraFollower.getLeftEdgeX() - RetreatDistance, 0, 0);
        var losers = isWon ? getAliveEnemies() : getAliveTroops();
        // Counts down so that a unit which drops out of the list during its call does not make the
        // loop skip another.
        for (var i = losers.Count - 1; i >= 0; i--)
        {
            // Rabbits neither run nor cheer; they are freed at once on both sides.
            if (losers[i] is A1Rabbit) losers[i].freeCharacter();
            else if (losers[i].getCharacterType() == pLostSide) losers[i].retreat(exit);
        }
        if (isWon)
        {
            mKing?.setToWin();
            mPet?.setWin();
        }
        else
        {
            mKing?.retreat(exit);
            // Must be kept before mKing is cleared, or he would not fade with the rest.
            mBeatenKing = mKing;
            mKing = null;
        }
        var winners = isWon ? getAliveTroops() : getAliveEnemies();
        for (var i = winners.Count - 1; i >= 0; i--)
        {
            if (winners[i] is A1Rabbit) winners[i].freeCharacter();
            else winners[i].setToWin();
        }
        if (CurrentMode.getGameId() == IDs.MODE_NORMAL) hideCountdown();
    }

    /// <summary>The king fell, the countdown ran out, or the stage's last enemy is gone.</summary>
    public void onTowerDestroy(GameCharacterType pLostSide)
    {
        setGameFinished(pLostSide);
        // Comes after setGameFinished, because that call sets the state which picks the pause: 1
        // second for a win, 3 for a loss.
        mSecondsToChangeStage = isGameState(GAME_STATE.WIN) ? SECONDS_TO_SWITCH_STAGE : SecondsAfterLoss;
    }

    public void setCameraEnable(bool pEnable) => cameraFollower.viewCamera!.Enabled = pEnable;
    public void shakeScreen(float pDuration, float pIntensity) => mShakingEffect.shake(pDuration, pIntensity);

    private void onCharacterSpawn(GameCharacterSpawn e) => onAlliesQuantityChanged(e.character, true);
    private void onCharacterDeath(GameCharacterDeath e) => onAlliesQuantityChanged(e.character, false);

    private void onAlliesQuantityChanged(GameCharacterController pTroop, bool pAdd)
    {
        // Spawns and deaths of enemies arrive here too, but only allies count towards the equipped
        // places.
        if (pTroop.getCharacterType() == GameCharacterType.ALLIES) mAlliesEquipManager.onAlliesQuantityChanged(pTroop, pAdd);
    }

    private void onNotice(AppNotice notice)
    {
        if (notice == AppNotice.Resumed && mStartGameOfflineGoldAcquired) checkOfflineReward();
    }

    private OrthoCamera makeCamera()
    {
        // The holder becomes a sibling of the manager, not its child.
        var holder = World.Create("MainCamera", Object.Parent);
        holder.LocalPosition = new Vector3(0, 0, -10);
        return holder.Add<OrthoCamera>();
    }
}
