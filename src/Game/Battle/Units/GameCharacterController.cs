/*
 * Holds together one battlefield unit: its look, its controllers, its side and its link to the
 * GameManager. onCreate has to run before nearly everything else, because it fills the references
 * that the getters return and that the tower, trigger point and z-order calls use without a null
 * check. State, health, movement and z-order controllers are added to the unit's own object, while
 * animation, attack and skill controllers come from its GameCharacterInfo. In each update, game
 * time is passed on to onManagedUpdate, the hook for subclasses. The side is held apart from all
 * this and is read afresh whenever a tower is looked up.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>
/// A unit on the battlefield: a king, a hero, an enemy or something summoned. It comes out of a pool, gets a view and a
/// battle description, fights, dies and goes back.
/// </summary>
public abstract partial class GameCharacterController : Component, IPoolItem, IUpdate
{
    /// <summary>
    /// onCreate points this and mDefaultCharacterInfo at the same object. They are kept apart so
    /// that the look in use and the look given at creation can be asked for separately.
    /// </summary>
    private GameCharacterInfo mCharacterInfo = null!;
    private GameCharacterInfo mDefaultCharacterInfo = null!;
    private CharacterStateController mCharacterState = null!;
    private HealthController mHealthController = null!;
    private MovementController mMovementController = null!;
    private ZOrderController mZOrderController = null!;
    private AnimationController mAnimationController = null!;
    private AttackController mAttackController = null!;
    /// <summary>
    /// The one controller that may be null: a look need not bring a skill controller, so callers of
    /// getSkillController must test the result.
    /// </summary>
    private SkillController? mSkillController;
    private DurationEffectManager mDurationEffectManager = null!;
    private CharacterData mCharacterData = null!;
    private GameManager mGameManager = null!;
    /// <summary>
    /// ALLIES is 0 and so the default value: a unit counts as the player's side until
    /// setCharacterType is called.
    /// </summary>
    private GameCharacterType mCharacterType;

    public int Priority => BattleOrder.Units;

    public virtual bool canBeTarget(GameCharacterType pAttackerType) => throw new NotImplementedException();
    /// <summary>
    /// Only stores the side and tells nobody. That is enough for getMyTower and getOpponentTower,
    /// which read the side on every call, but a caller that kept an earlier answer has to ask
    /// again. The unit is returned so that setup calls can be chained.
    /// </summary>
    public virtual GameCharacterController setCharacterType(GameCharacterType pCharacterType)
    {
        mCharacterType = pCharacterType;
        return this;
    }

    public virtual void onItemObtain() => throw new NotImplementedException();
    public virtual void onItemFree() => throw new NotImplementedException();

    /// <summary>
    /// Belongs to the building of a unit, not to its reuse: every call runs Object.Add for four
    /// controllers and replaces all the references, so anyone still holding the earlier ones would
    /// be talking to controllers the unit no longer uses. An override should call the base first,
    /// since the getters have nothing to return before that.
    /// </summary>
    public virtual GameCharacterController onCreate(GameManager pGameManager, GameCharacterInfo pCharacterInfo)
    {
        mGameManager = pGameManager;
        mCharacterInfo = mDefaultCharacterInfo = pCharacterInfo;
        mCharacterState = Object.Add<CharacterStateController>();
        mHealthController = Object.Add<HealthController>();
        mMovementController = Object.Add<MovementController>();
        mZOrderController = Object.Add<ZOrderController>();
        // These three work on the look, so they are taken from it and not added to the unit here.
        // pCharacterInfo must therefore be able to hand them out by the time onCreate is called.
        mAnimationController = pCharacterInfo.getAnimationController();
        mAttackController = pCharacterInfo.getAttackController();
        mSkillController = pCharacterInfo.getSkillController();
        // Made last because it receives the unit itself: its constructor then finds the manager,
        // the look and the controllers above already assigned.
        mDurationEffectManager = new DurationEffectManager(this);
        return this;
    }

    public virtual GameCharacterController resetCharacter() => throw new NotImplementedException();
    public virtual void turnFaceTo(bool pLeft) => throw new NotImplementedException();

    /// <summary>
    /// The delta handed in is ignored in favour of the game time from GameProperties. Code in
    /// onManagedUpdate should measure time by its own argument, or it will drift from the rest of
    /// the battle.
    /// </summary>
    public void Update(float delta) => onManagedUpdate(GameProperties.getInstance().getGameTimeDelta());
    public virtual void onManagedUpdate(float pSecondsElapsed) { }
    public virtual void updateBattleLogic(float pSecondsElapsed) { }

    /// <summary>The subclass's reaction to its own death.</summary>
    public abstract void onKilled(GameCharacterController? pKiller);

    public GameCharacterController setPool(Pool<GameCharacterController> pPool) => throw new NotImplementedException();
    public GameCharacterController setLane(int pLane) => throw new NotImplementedException();
    public int getLane() => throw new NotImplementedException();
    public GameCharacterController setInitDirection(int pDirection) => throw new NotImplementedException();

    /// <summary>Puts the unit into play.</summary>
    public GameCharacterController startGame() => throw new NotImplementedException();

    /// <summary>Back to its pool.</summary>
    public void freeCharacter() => throw new NotImplementedException();

    public void setToIdle() => throw new NotImplementedException();
    public void setToWin() => throw new NotImplementedException();
    public void setToCastingSkill() => throw new NotImplementedException();
    public GameCharacterController setCharacterReady(bool pReady) => throw new NotImplementedException();
    public bool isCharacterReady() => throw new NotImplementedException();
    public GameCharacterController setInsideGameView(bool pInside) => throw new NotImplementedException();
    public bool isInsideGameView() => throw new NotImplementedException();
    public GameCharacterController setSecondsDelayToFinishAnimation(float pSeconds) => throw new NotImplementedException();
    public bool isAnimationFinished() => throw new NotImplementedException();
    public GameCharacterController setInvincible(bool pEnable) => throw new NotImplementedException();
    public GameCharacterController setGuardFairy(A13GuardFairy pGuardFairy, bool pHolding) => throw new NotImplementedException();
    public GameCharacterController releaseGuardFairy() => throw new NotImplementedException();
    public bool hasGuardFairy() => throw new NotImplementedException();

    /// <summary>The side it fights on now: the other one while it is charmed.</summary>
    public GameCharacterType getCharacterType() => mCharacterType;

    /// <summary>1 to the right, -1 to the left.</summary>
    public int getAttackDirection() => throw new NotImplementedException();
    public List<GameCharacterController> getMySideArmy() => throw new NotImplementedException();
    public List<GameCharacterController> getOpponentArmy() => throw new NotImplementedException();

    /// <summary>The king, for the player's side.</summary>
    public GameCharacterController? getMyTower() => mGameManager.getMyTower(getCharacterType());
    /// <summary>
    /// The unit passes its own side and leaves the turning round to the manager: an ENEMY unit asks
    /// for the opponent of ENEMY, not for the tower of ALLIES. Passing the opposite side here would
    /// turn it round twice. The result can be null, so test it before use.
    /// </summary>
    public GameCharacterController? getOpponentTower() => mGameManager.getOpponentTower(getCharacterType());

    public void turnFaceToTarget(GameCharacterController pTarget) => throw new NotImplementedException();
    public bool isFaceToLeft() => throw new NotImplementedException();

    /// <summary>These are in the world.</summary>
    public Bounds getCollisionRect() => throw new NotImplementedException();
    public Bounds getVisibleRect() => throw new NotImplementedException();
    public Bounds getTouchRect() => throw new NotImplementedException();
    /// <summary>
    /// The touch rectangle is in the world, so the point must be as well; turn a screen position
    /// into a world position before calling.
    /// </summary>
    public bool checkTouchCollision(Vector2 pTouchPosition) => getTouchRect().Contains(pTouchPosition);
    public float getDistanceToTarget(GameCharacterController pTarget) => throw new NotImplementedException();
    /// <summary>
    /// The animation controller comes from the look, so it is told which unit to work out the point
    /// for.
    /// </summary>
    public Vector3 getAttackTriggerPoint() => mAnimationController.getAttackTriggerPoint(this);
    public int getCurrentZOrder() => mZOrderController.getCurrentZOrder();

    /// <summary>
    /// Use this for the look in use, and getDefaultCharacterInfo for the one the unit was created
    /// with.
    /// </summary>
    public GameCharacterInfo getGameCharacterInfo() => mCharacterInfo;
    public GameCharacterInfo getDefaultCharacterInfo() => mDefaultCharacterInfo;
    /// <summary>
    /// This and the controller getters below return null before onCreate, although their types
    /// don't say so: the null! on the fields only quiets the compiler.
    /// </summary>
    public CharacterStateController getCharacterState() => mCharacterState;
    public HealthController getHealthController() => mHealthController;
    public MovementController getMovementController() => mMovementController;
    public ZOrderController getZOrderController() => mZOrderController;
    public AnimationController getAnimationController() => mAnimationController;
    public AttackController getAttackController() => mAttackController;
    public SkillController? getSkillController() => mSkillController;
    public DurationEffectManager getDurationEffectManager() => mDurationEffectManager;
    public GameManager getGameManager() => mGameManager;
    public CharacterData getData() => mCharacterData;
}
