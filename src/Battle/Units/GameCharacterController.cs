/*
 * Carries a pooled battle unit through its lives and drives it on each update. onCreate adds the
 * controllers that the unit keeps; onItemObtain then puts on the default view, which brings the
 * animation, attack and skill controllers. A description from setData must follow before
 * startGame, because walking and the sight test read it. While the unit is ready, onManagedUpdate
 * advances animation, health and movement, then the state in updateBaseInfo, and lets
 * updateBattleLogic run only in sight, alive and in a running game. onItemFree closes both gates,
 * mCharacterReady and mInsideGameView.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// A unit on the battlefield: a king, a hero, an enemy or something summoned. It comes out of a pool, gets a view and a
/// battle description, fights, dies and goes back.
/// </summary>
public abstract partial class GameCharacterController : Component, IPoolItem, IUpdate
{
    /// <summary>Units that come together do not walk in step.</summary>
    private const float LatestAnimationStart = 1.8f;

    private GameManager mGameManager = null!;
    private GameProperties mProperties = null!;

    private CharacterStateController mCharacterState = null!;
    private HealthController mHealthController = null!;
    private MovementController mMovementController = null!;
    private ZOrderController mZOrderController = null!;
    private CritAttackController mCritAttackController = null!;
    private DurationEffectManager mDurationEffectManager = null!;

    /// <summary>What is shown now: the unit's own view, or a borrowed one while it is bewitched.</summary>
    private GameCharacterInfo? mCharacterInfo;
    private GameCharacterInfo mDefaultCharacterInfo = null!;

    // These three belong to the view.
    private AnimationController mAnimationController = null!;
    private AttackController mAttackController = null!;
    private SkillController? mSkillController;

    /// <summary>
    /// Null until setData is first called with pResetHp; the uses marked with ! rely on that call
    /// having been made.
    /// </summary>
    private CharacterData? mCharacterData;
    private GameCharacterType mCharacterType;
    private Pool<GameCharacterController>? mPool;

    private bool mCharacterReady;
    private bool mInsideGameView;
    private bool mInvincible;
    private bool mFlipHorizontal;

    /// <summary>Not while the unit dies: an effect that ends with it may want to send it home.</summary>
    private bool mStaysOnField;
    /// <summary>
    /// Counts down only in the DIE state and only from above 0, so a value of 0 starts no return to
    /// the pool.
    /// </summary>
    private float mSecondsDelayToFree;
    private float mSecondsBlocked;
    private float mSecondsToFinishAnimation;
    private int mLane;
    private int mInitDirection = 1;
    /// <summary>
    /// 1 faces right, for allies; -1 faces left, for the other types. setToIdle falls back on it
    /// when there is no enemy to face.
    /// </summary>
    private int mAttackDirection = 1;
    private A13GuardFairy? mGuardFairy;

    public int Priority => BattleOrder.Units;

    /// <summary>Once, when a pool has made the unit and its view.</summary>
    public virtual GameCharacterController onCreate(GameManager pGameManager, GameCharacterInfo pCharacterInfo)
    {
        mGameManager = pGameManager;
        mProperties = GameProperties.getInstance();
        mCharacterState = Object.Add<CharacterStateController>();
        mHealthController = Object.Add<HealthController>().init(this);
        mMovementController = Object.Add<MovementController>();
        mCritAttackController = Object.Add<CritAttackController>();
        mZOrderController = Object.Add<ZOrderController>();
        mZOrderController.init(this);
        // Only stored here. The view's controllers are fetched by setCharacterInfo on the first
        // onItemObtain, so until then mAnimationController and mAttackController are null and
        // resetCharacter cannot run.
        mDefaultCharacterInfo = pCharacterInfo;
        mDurationEffectManager = new DurationEffectManager(this);
        return this;
    }

    public virtual GameCharacterController setCharacterType(GameCharacterType pCharacterType)
    {
        mCharacterType = pCharacterType;
        mAttackDirection = pCharacterType == GameCharacterType.ALLIES ? 1 : -1;
        return this;
    }

    public GameCharacterController setPool(Pool<GameCharacterController> pPool)
    {
        mPool = pPool;
        return this;
    }

    public virtual void onItemObtain()
    {
        Object.SetActive(true);
        Object.LocalRotation = 0;
        // Has to come before the next line, which overwrites mCharacterInfo and with it the
        // reference to the view shown last. On the first life that reference is still null.
        mGameManager.getPoolsManager().freeDummyPig(mCharacterInfo);
        // Before the reset, because on the first life this call assigns the controllers that
        // resetCharacter uses.
        setCharacterInfo(mDefaultCharacterInfo);
        resetCharacter();
    }

    public virtual void onItemFree()
    {
        payOwedBounty();
        clearAllFx();
        mSkillController?.cancelCasts();
        mAttackController.resetGame();
        mMovementController.stopMoving();
        mCharacterReady = mInsideGameView = false;
        mCharacterState.setCurrentState(CHARACTER_STATE.STORE);
        Object.SetActive(false);
    }

    /// <summary>Makes a used unit like new. Its battle description comes afterwards.</summary>
    public virtual GameCharacterController resetCharacter()
    {
        mAnimationController.resetGame();
        mAttackController.resetGame();
        // This is still the description of the previous life, as the new one comes after the
        // reset. On a first life it is null, the comparison is false and the skills are left
        // alone.
        if (mCharacterData?.getHeroData().getHeroType() == HeroType.CHAR_MONSTER) mSkillController?.resetGame();
        mInsideGameView = false;
        mGuardFairy = null;
        mSecondsDelayToFree = mSecondsBlocked = mSecondsToFinishAnimation = 0;
        mStandingPointChange = false;
        mWaitingForRegroup = true;
        mMoveBuff = 1;
        placeFigure(wantedSidestep = Vector2.Zero);
        mDefaultCharacterInfo.renderersManager?.resetCharacter();
        mDefaultCharacterInfo.setAlpha(1);
        clearAllFx();
        return this;
    }

    /// <summary>Puts the unit into play.</summary>
    public GameCharacterController startGame()
    {
        mCharacterReady = true;
        mAnimationController.setAnimationStartTime(MathUtils.random(0, LatestAnimationStart));
        // Asks for the move speed, so the description must be set by now. A unit that already
        // stands at its point goes idle instead of walking.
        continueMoving();
        return this;
    }

    /// <summary>Back to its pool.</summary>
    public void freeCharacter()
    {
        if (!mStaysOnField) mPool?.free(this);
    }

    /// <summary>
    /// The delta passed in is ignored: the unit runs on the game's own time step from
    /// GameProperties.
    /// </summary>
    public void Update(float delta) => onManagedUpdate(mProperties.getGameTimeDelta());

    public virtual void onManagedUpdate(float pSecondsElapsed)
    {
        if (!mCharacterReady) return;
        mAnimationController.onManagedUpdate(pSecondsElapsed);
        mHealthController.onManagedUpdate(pSecondsElapsed);
        mMovementController.onManagedUpdate(pSecondsElapsed);
        updateBaseInfo(pSecondsElapsed);
        // Out of sight a unit still walks and animates, but neither effects, skills nor attacks
        // advance. The sight flag may have been set just before, in updateBaseInfo, so fighting
        // can begin in the same update.
        if (mInsideGameView && mCharacterState.isAlive() && mGameManager.isGameRunning()) updateBattleLogic(pSecondsElapsed);
        // Last, so that the step rate fits the state and velocity with which this update ends.
        keepStep();
    }

    /// <summary>What the unit does to others, and others to it. Damage over time can kill it here.</summary>
    public virtual void updateBattleLogic(float pSecondsElapsed)
    {
        if (mCharacterState.isState(CHARACTER_STATE.BLOCK))
        {
            // The block ends in the update that uses up its time: with 0.05 s left and a step of
            // 0.1 s the rest is -0.05 and the unit goes idle at once. A block without any time
            // left ends here too.
            if (mSecondsBlocked > 0) mSecondsBlocked -= pSecondsElapsed;
            if (mSecondsBlocked <= 0) setToIdle();
        }
        mDurationEffectManager.onManagedUpdate(pSecondsElapsed);
        // Asked again because the effects above may have killed the unit; a dead one must not cast
        // or strike.
        if (!mCharacterState.isAlive()) return;
        mSkillController?.onManagedUpdate(pSecondsElapsed);
        // The player strikes in the king's place.
        if (getMyTower() != this) mAttackController.onManagedUpdate(pSecondsElapsed);
    }

    /// <summary>The subclass's reaction to its own death.</summary>
    public abstract void onKilled(GameCharacterController? pKiller);

    public void setToIdle()
    {
        mCharacterState.setCurrentState(CHARACTER_STATE.IDLE);
        mMovementController.stopMoving();
        if (mAttackController.getCurrentEnemy() is { } enemy) turnFaceToTarget(enemy);
        else turnFaceTo(mAttackDirection < 0);
        // Only replaces the standing point; the walk there starts with a later move.
        takeNextStandingPosition();
    }

    public void setToWin()
    {
        mMovementController.stopMoving();
        mCharacterState.setCurrentState(CHARACTER_STATE.WIN);
        mSkillController?.cancelCasts();
        wakeUp();
    }

    public void setToCastingSkill()
    {
        // updateBaseInfo has no case for SKILL, so it neither moves the unit on nor ends this
        // state. While it lasts, isHeldUp can stop the king on a hero's account.
        mCharacterState.setCurrentState(CHARACTER_STATE.SKILL);
        mMovementController.stopMoving();
    }

    public GameCharacterController setCharacterReady(bool pReady)
    {
        // False halts the whole update, including the countdown that returns a dead unit to its
        // pool.
        mCharacterReady = pReady;
        return this;
    }

    public bool isCharacterReady() => mCharacterReady;

    /// <summary>Once in sight, it stays so until its next life.</summary>
    public GameCharacterController setInsideGameView(bool pInside)
    {
        // False makes updateBaseInfo test the sight again on the next update.
        mInsideGameView = pInside;
        return this;
    }

    public bool isInsideGameView() => mInsideGameView;

    /// <summary>How long the present attack or skill keeps the unit busy.</summary>
    public GameCharacterController setSecondsDelayToFinishAnimation(float pSeconds)
    {
        // Replaces the time that is left rather than adding to it. updateBaseInfo counts it down
        // and may overshoot below 0, hence the <= in isAnimationFinished.
        mSecondsToFinishAnimation = pSeconds;
        return this;
    }

    public bool isAnimationFinished() => mSecondsToFinishAnimation <= 0;

    /// <summary>Neither damage nor stuns reach it.</summary>
    public GameCharacterController setInvincible(bool pEnable)
    {
        mInvincible = pEnable;
        return this;
    }

    public GameCharacterController setGuardFairy(A13GuardFairy pGuardFairy, bool pHolding)
    {
        mGuardFairy = pGuardFairy;
        return this;
    }

    public GameCharacterController releaseGuardFairy()
    {
        mGuardFairy = null;
        return this;
    }

    public bool hasGuardFairy() => mGuardFairy != null;

    /// <summary>The lane it came on; for a hero its place less one.</summary>
    public int getLane() => mLane;
    public GameCharacterController setLane(int pLane)
    {
        mLane = pLane;
        return this;
    }

    public GameCharacterInfo getGameCharacterInfo() => mCharacterInfo!;
    public GameCharacterInfo getDefaultCharacterInfo() => mDefaultCharacterInfo;
    public CharacterStateController getCharacterState() => mCharacterState;
    public HealthController getHealthController() => mHealthController;
    public MovementController getMovementController() => mMovementController;
    public ZOrderController getZOrderController() => mZOrderController;
    /// <summary>
    /// This controller and the next two change with the view, so a reference kept across a change
    /// of view works on the wrong one. The skill controller is null for a view without skills.
    /// </summary>
    public AnimationController getAnimationController() => mAnimationController;
    public AttackController getAttackController() => mAttackController;
    public SkillController? getSkillController() => mSkillController;
    public DurationEffectManager getDurationEffectManager() => mDurationEffectManager;
    public GameManager getGameManager() => mGameManager;
    public CharacterData getData() => mCharacterData!;

    private void setCharacterInfo(GameCharacterInfo pCharacterInfo)
    {
        // The view already in use keeps its controllers and their state.
        if (mCharacterInfo == pCharacterInfo) return;
        if (mCharacterInfo != null)
        {
            mCharacterInfo.Object.SetActive(false);
            // The fields still point to the old view's controllers here; after the assignments
            // below they could no longer be reset.
            mAnimationController.resetGame();
            mAttackController.resetGame();
        }
        mCharacterInfo = pCharacterInfo;
        placeFigure(sidestep);
        pCharacterInfo.Object.SetActive(true);
        // Creates the view's controllers on its first use, so it must precede the getters below.
        pCharacterInfo.init(mGameManager);
        mAnimationController = pCharacterInfo.getAnimationController();
        mAttackController = pCharacterInfo.getAttackController();
        mSkillController = pCharacterInfo.getSkillController();
        // Health belongs to the unit and outlives a change of view; only the bar is exchanged, and
        // the new one needs the colour of the unit's side.
        mHealthController.hpProgress = pCharacterInfo.hpProgress;
        mHealthController.updateHpProgressColor(mCharacterType);
        mAnimationController.setCharacterStateController(this);
        mAttackController.setInfo(this, mCritAttackController);
        mSkillController?.setCharacter(this);
    }

    private void updateBaseInfo(float seconds)
    {
        if (!mInsideGameView) mInsideGameView = isInSight();
        if (mSecondsToFinishAnimation > 0) mSecondsToFinishAnimation -= seconds;
        // Set on every update while the king idles. updateNonKingStandingPoint clears it once the
        // unit is no longer ahead of its place.
        if (getMyTower()?.mCharacterState.isState(CHARACTER_STATE.IDLE) == true) mWaitingForRegroup = true;
        switch (mCharacterState.getCurrentState())
        {
            case CHARACTER_STATE.IDLE:
                // Standing units follow too: this is how they set off again when their place moves
                // ahead of them.
                followKing(seconds);
                break;
            case CHARACTER_STATE.MOVE:
                lookAhead();
                followKing(seconds);
                // After followKing, which may just have started a new walk; only a unit that is
                // still not moving has arrived.
                if (!mMovementController.isMoving()) setToIdle();
                break;
            case CHARACTER_STATE.RETREAT:
                lookAhead();
                break;
            case CHARACTER_STATE.DIE when mSecondsDelayToFree > 0:
                mSecondsDelayToFree -= seconds;
                // Reached once per countdown, since the guard above fails as soon as the rest is 0
                // or less.
                if (mSecondsDelayToFree <= 0) freeCharacter();
                break;
        }
        mZOrderController.updateZ(false);
    }

    private bool isInSight()
    {
        var camera = mGameManager.cameraFollower;
        var x = Object.Position.X;
        var halfWidth = mCharacterInfo!.visibleRect.Size.X / 2;
        // With a half width of 2 and the right edge at 20, an ordinary unit counts as in sight
        // from x = 22, when its front touches the edge, but a boss only from x = 18.
        var nearestX = mCharacterData!.isBoss() ? x + halfWidth : x - halfWidth;     // a boss walks in whole before anybody strikes him
        return x + halfWidth >= camera.getLeftEdgeX() && nearestX <= camera.getRightEdgeX();
    }

    private void lookAhead()
    {
        var speed = mMovementController.getVelocity().X;
        // At no horizontal speed the unit keeps the direction it faces.
        if (speed != 0) turnFaceTo(speed < 0);
        // In sight, a unit that has stopped is left to its state. Out of sight it first takes over
        // a waiting standing point and then walks on, so it does not halt before it reaches the
        // picture with a point still pending.
        if (mInsideGameView || mMovementController.isMoving()) return;
        takeNextStandingPosition();
        continueMoving();
    }
}
