/*
 * Runs a battle frame by frame. The component registers itself as the world's GameManager and
 * IBattlefield, subscribes to events, and in init builds the unit groups, pools and helpers.
 * startGame then prepares camera, countdown and stage, and can be entered again after a king has
 * been chosen. From then on Update takes one step of battle time from GameProperties and passes it
 * down in a fixed order, with mCurrentGameState choosing between the running and the finished
 * branch. While isTimeRunning is false nothing here moves.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The heart of the battle: its states and its frame. It hands battle time down to everything that has no frame call of its own.</summary>
public sealed partial class GameManager : Component, IUpdate
{
    /// <summary>Seconds between the end of a wave and the next.</summary>
    public const float DELAY_NEXT_ENEMY_WAVE = 0;

    /// <summary>
    /// HeroSlots is the capacity handed to AlliesEquipManager; Lanes sizes the per-lane enemy
    /// array.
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

    /// <summary>The way home after a prestige.</summary>
    private DelayedCall? mFarewell;
    private ShakingEffect mShakingEffect = null!;
    private readonly ElbowRoom mElbowRoom = new();
    private readonly List<GameCharacterController> mJustSpawnEnemies = [];
    private int mLastStageHasGoldWave = -1;
    private int mLastStageStarted = -1;
    private readonly UnitGroup heroGroup = new();
    private readonly UnitGroup kingGroup = new();
    private readonly UnitGroup enemyGroup = new();
    /// <summary>
    /// While null, leanToFight leaves the camera's bounds as they are.
    /// </summary>
    private GameCharacterController? mKing;
    private PetController? mPet;
    private Vector3 mCameraLeftEdgePosition;
    private WaveData? mCurrentEnemyWave;
    private bool mCurrenWaveHasBoss;
    /// <summary>
    /// False until startGame gets past the king check, so a resume before that asks for no offline
    /// gold.
    /// </summary>
    private bool mStartGameOfflineGoldAcquired;

    int IFrameCall.Priority => BattleOrder.Manager;

    /// <summary>The manager of the loaded battle; null when there is none.</summary>
    public static GameManager? instance => World.Current.FindSingleton<GameManager>();

    /// <summary>
    /// Looked up on each use, so a change of mode takes effect at once and nothing stale is kept.
    /// </summary>
    private static GameModeData CurrentMode => GameData.getInstance().CurrentGameMode();

    protected override void OnCreate()
    {
        // A second manager destroys its own object and returns before registering, so the first
        // one stays in charge.
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        World.SetSingleton(this);
        World.SetSingleton<IBattlefield>(this);
        // A camera assigned beforehand is kept. Otherwise the world's view camera is used, and a
        // new one is made only if there is none; init relies on one being set.
        if (cameraFollower.viewCamera.Exists()) return;
        cameraFollower.viewCamera = World.Cameras.Of(DrawOrder.WorldView) ?? makeCamera();
    }

    protected override void OnStart()
    {
        // Each subscription made here has its counterpart in OnDestroy; add or remove them in
        // pairs, or a destroyed manager keeps receiving events.
        TGame.addListener<GameCharacterSpawn>(onCharacterSpawn);
        TGame.addListener<GameCharacterDeath>(onCharacterDeath);
        TGame.addListener<WaveChangeEvent>(onWaveChange);
        TGame.addListener<PetEquipChange>(onPetEquipChange);
        World.Life.Noticed += onNotice;
        init();
    }

    protected override void OnDestroy()
    {
        // A rejected duplicate leaves here, because the singletons it would clear belong to the
        // first manager.
        if (instance != this) return;
        TGame.removeListener<GameCharacterSpawn>(onCharacterSpawn);
        TGame.removeListener<GameCharacterDeath>(onCharacterDeath);
        TGame.removeListener<WaveChangeEvent>(onWaveChange);
        TGame.removeListener<PetEquipChange>(onPetEquipChange);
        World.Life.Noticed -= onNotice;
        World.SetSingleton<GameManager>(null);
        World.SetSingleton<IBattlefield>(null);
    }

    private void init()
    {
        var data = GameData.getInstance();
        foreach (var hero in data.heroesGroup.mHeroesList) heroGroup.addData(CharacterData.create(hero));
        foreach (var king in data.leadersGroup.GetLeaders()) kingGroup.addData(CharacterData.create(king));
        foreach (var enemy in data.enemiesGroup.getEnemies()) enemyGroup.addData(CharacterData.create(enemy));
        poolsManager.createPools(this);
        mAlliesEquipManager = new AlliesEquipManager(this, HeroSlots);
        mShakingEffect = ShakingEffect.create(cameraFollower.viewCamera!);
        // For a view 10 units wide this passes -5, half a width to the left of zero.
        moveLeftEdgeTo(-cameraFollower.getSize().X / 2);
    }

    /// <summary>Without a chosen king the player chooses one first, which leads here again.</summary>
    public void startGame(GameModeData pGameMode)
    {
        mFarewell?.Cancel();        // the player was quicker
        setCameraEnable(true);
        // Without a king this returns before the countdown, the stage reset and the offline gold,
        // so the second call does all of them from the beginning.
        if (CurrentMode.isNeedEquippKing())
        {
            gameBackgroundManager.setCurrentBackground(LogicGeneral.calcWorld(CurrentMode.CurrentStageData.CurrentStage), CurrentMode.getGameId());
            TransitionFXController.Instance!.startOpenGameFX(() => IShell.Current?.ShowSelectKingPanel());
            return;
        }
        tapController.init(this);
        var duration = CurrentMode.getGameModeDuration();
        // A duration of zero or less means a mode without time limit: the countdown is not started
        // and its object is switched off.
        if (duration > 0) gameTimerController.startCooldown(duration);
        gameTimerController.SetActive(duration > 0);
        // pGameMode supplies only the stage data here; king check, duration and offline gold are
        // read from CurrentMode.
        resetGame(pGameMode.CurrentStageData);
        mStartGameOfflineGoldAcquired = true;
        if (CurrentMode.owedOfflineGold.HasValue()) IShell.Current?.ShowOfflinePopup(BigNumberAlpha.Zero, 0);      // the last run could not pay it
        checkOfflineReward();
        TGame.raiseEvent(new BattleInitializedEvent());
    }

    public void checkOfflineReward()
    {
        // Both a null result and an amount of zero open no popup, so this may be called often.
        if (CurrentMode.calcOfflineGold(heroGroup, enemyGroup) is { } gold && gold > BigNumberAlpha.Zero) IShell.Current?.ShowOfflinePopup(gold, 0);
    }

    public void Update(float delta)
    {
        if (!isTimeRunning) return;
        // Used in place of delta because it includes game speed and held breath. At speed 2 a
        // frame of 0.02 s gives 0.04 s, or 0.006 s while the breath is held at 0.15.
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        mShakingEffect.onManagedUpdate(seconds);
        // In any other state, such as HOME, only the shake above receives time.
        if (mCurrentGameState is GAME_STATE.WIN or GAME_STATE.LOST) updateFinished(seconds);
        else if (mCurrentGameState == GAME_STATE.RUNNING) updateRunning(seconds);
    }

    private void updateRunning(float seconds)
    {
        CurrentMode.onManagedUpdated(seconds);
        if (CurrentMode.getOfflineSeconds(false) > 0) checkOfflineReward();     // the fight has stood for long
        poolsManager.onManagedUpdate(seconds);
        // Runs before the camera's update so that this frame's bounds are already set when the
        // camera moves.
        leanToFight();
        cameraFollower.onManagedUpdate(seconds);
        // Free transition ends only once the camera is back in the range allowed for the current
        // left edge.
        if (cameraFollower.isFreeTransition() && cameraFollower.isInLegalRange(mCameraLeftEdgePosition)) cameraFollower.setFreeTransition(false);
        updateEnemySpawnHandler(seconds);
        mAlliesEquipManager.update(seconds);
        // The steps above can end the fight, so the state is asked again before the countdown may
        // call onTimeUp.
        if (isGameRunning()) gameTimerController.onManagedUpdated(seconds);     // whoever wins in the last moment has won
        if (World.IsDrawn) mElbowRoom.update(this, seconds);
    }

    /// <summary>The last enemy of whom something is seen shall be whole.</summary>
    private void leanToFight()
    {
        // Takes the furthest right edge among living enemies whose left edge is already in view.
        // With the view ending at 5, outlines 4 to 6 and 5.5 to 7 give 6, as the second has not
        // entered yet. With nobody in view it stays negative infinity.
        var end = float.NegativeInfinity;
        foreach (var enemy in getAliveEnemies())
            if (enemy.getCharacterState().isAlive() && enemy.getFigureOutline() is var figure && figure.Min.X < cameraFollower.getRightEdgeX()) end = Math.Max(end, figure.Max.X);
        if (mKing != null) cameraFollower.setWhole(mKing.getFigureOutline().Min.X, end);
    }

    public bool isFightingBoss() => mCurrenWaveHasBoss;
    public void setCameraEnable(bool pEnable) => cameraFollower.viewCamera!.Enabled = pEnable;
    public void shakeScreen(float pDuration, float pIntensity) => mShakingEffect.shake(pDuration, pIntensity);

    private void onCharacterSpawn(GameCharacterSpawn e) => onAlliesQuantityChanged(e.character, true);
    private void onCharacterDeath(GameCharacterDeath e) => onAlliesQuantityChanged(e.character, false);

    private void onAlliesQuantityChanged(GameCharacterController pTroop, bool pAdd)
    {
        // Spawn and death events arrive for enemies too; only allies concern the equipment.
        if (pTroop.getCharacterType() == GameCharacterType.ALLIES) mAlliesEquipManager.onAlliesQuantityChanged(pTroop, pAdd);
    }

    private void onNotice(AppNotice notice)
    {
        if (notice == AppNotice.Resumed && mStartGameOfflineGoldAcquired) checkOfflineReward();
    }

    private OrthoCamera makeCamera()
    {
        var holder = World.Create("MainCamera", Object.Parent);
        // Set back along z, so that the camera does not lie in the plane z = 0.
        holder.LocalPosition = new Vector3(0, 0, -10);
        return holder.Add<OrthoCamera>();
    }
}
