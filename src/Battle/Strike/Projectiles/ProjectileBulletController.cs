using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// A bullet that flies in an arc. It strikes whoever stands where it flies over the ground line it was aimed at, and at last
/// the ground.
/// </summary>
public sealed partial class ProjectileBulletController : Component, IPoolItem, IUpdate
{
    /// <summary>Seconds of battle time between two tests for hits.</summary>
    private const float CheckInterval = 0.01f;

    /// <summary>A longer frame is flown in several steps, so that nothing flies through its target between two tests.</summary>
    private const float LongestFlightStep = 1 / 60f;

    /// <summary>A bullet that strikes nothing ends this long after its planned flight.</summary>
    private const float LongestDelay = 1;
    private const float SecondsOnGround = 1;
    private const float FxSeconds = 0.5f;
    private const float NotCounting = -1;

    private readonly List<GameCharacterController> mGetHitTargets = [];
    private readonly List<IRenderer> mRenderers = [];
    private readonly RangeBulletDamage mOwnDamage = new(default);
    private Pool<ProjectileBulletController>? mPool;
    private ProjectileSound? mSoundPlayer;
    private RangeBulletInfo mShot;
    private RangeBulletAction mBulletAction = null!;
    private GameCharacterController mOwer = null!;
    private GameCharacterController? mIntendTarget;
    private Bounds mCollisionRect;
    private bool mMoving;
    private bool mIgnoreLiveTarget;
    private float mSecondsElapsed;
    private float mSecondsDelayToFree = NotCounting;
    private float mCollisionCheckSecondsElapsed;
    private int mCurrentZOrder;
    private int mTotalTargetHit;
    private int mMaxTargetHit = 1;
    private Vector2 mAsideAtStart, mAsideAtEnd;

    public int Priority => BattleOrder.Bullets;

    /// <summary>Around the bullet's place while it points right.</summary>
    public Bounds collisionRect { get; set; }

    /// <summary>Flies from figure to figure, while the bullet flies from place to place.</summary>
    public SceneObject? picture { get; set; }

    /// <summary>Shown where it hits a unit, and where it hits the ground; none when null.</summary>
    public Template? hitFx { get; set; }
    public Template? hitGroundFx { get; set; }

    public static Pool<ProjectileBulletController> createPool(Template<ProjectileBulletController> pPrefab, SceneObject? pParent) =>
        Pool<ProjectileBulletController>.create(pool => UIHelper.instantiate(pPrefab, pParent, PoolsManager.formatName(pPrefab, pool)).setPool(pool))
            .setOnObtainListener(static (_, bullet) => bullet.onItemObtain())
            .setOnFreeListener(static (_, bullet) => bullet.onItemFree());

    protected override void OnCreate()
    {
        Object.GetAllBelow(mRenderers, includeInactive: true);
        mSoundPlayer = Get<ProjectileSound>();
    }

    public void onItemObtain()
    {
        resetBullet();
        Object.SetActive(true);
    }

    public void onItemFree()
    {
        resetBullet();
        Object.SetActive(false);
    }

    public ProjectileBulletController setPool(Pool<ProjectileBulletController> pPool)
    {
        mPool = pPool;
        return this;
    }

    /// <summary>The bullet strikes the ground only.</summary>
    public ProjectileBulletController setIgnoreLiveTarget(bool pIgnore)
    {
        mIgnoreLiveTarget = pIgnore;
        return this;
    }

    /// <summary>How many units it goes through; the last one stops it.</summary>
    public ProjectileBulletController setMaxTargetHit(int pMax)
    {
        mMaxTargetHit = pMax;
        return this;
    }

    /// <summary>It is seen to leave its owner's figure, not his place.</summary>
    public void setFigureStart(Vector2 pAside) => mAsideAtStart = pAside;

    /// <summary>What the bullet does when all it does is to bring a hit. It is the bullet's own, and good for one flight.</summary>
    public RangeBulletDamage carry(AttackInfo pInfo)
    {
        mOwnDamage.attackInfo = pInfo;
        return mOwnDamage;
    }

    public void release(GameCharacterController pOwer, in RangeBulletInfo pBulletInfo, GameCharacterController? pIntendTarget, RangeBulletAction pAcion)
    {
        mOwer = pOwer;
        mShot = pBulletInfo;
        mIntendTarget = pIntendTarget;
        mBulletAction = pAcion;
        mSecondsElapsed = mCollisionCheckSecondsElapsed = 0;
        mMaxTargetHit = Math.Max(mMaxTargetHit, 1);
        mGetHitTargets.Clear();
        mMoving = true;
        mAsideAtEnd = pIntendTarget?.sidestep ?? Vector2.Zero;
        fly(0);
        mSoundPlayer?.PlayFlySFX();
    }

    public void Update(float delta)
    {
        if (!mMoving) return;
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        if (mSecondsDelayToFree > 0)
        {
            mSecondsDelayToFree -= seconds;
            if (mSecondsDelayToFree <= 0) freeBullet();
            return;
        }
        var life = Object.Life;
        for (; seconds > 0 && mSecondsDelayToFree <= 0 && Object.Life == life; seconds -= LongestFlightStep) advance(Math.Min(seconds, LongestFlightStep));
    }

    public void setSortingOrder(int pValue)
    {
        if (mCurrentZOrder == pValue) return;
        mCurrentZOrder = pValue;
        foreach (var renderer in mRenderers) renderer.Order = pValue;
    }

    /// <summary>False when the bullet has no such effect; then it is silent too.</summary>
    public bool showHitFx(GameCharacterController? pTarget, bool pGround)
    {
        if ((pGround ? hitGroundFx : hitFx) is not { } template) return false;
        Vector3 place;
        if (pGround) place = new Vector3(mAsideAtEnd + mCollisionRect.Center with { Y = mCollisionRect.Min.Y }, 0);
        else place = pTarget != null ? new Vector3(pTarget.getFigureCenter(), 0) : Object.Position;
        InGameFxManager.getInstance()?.obtainFx(template)?.startFx(place, pTarget != null ? pTarget.getCurrentZOrder() + 1 : mCurrentZOrder, FxSeconds);
        if (pGround) mSoundPlayer?.PlayHitGroundSFX();
        else mSoundPlayer?.PlayHitSFX();
        return true;
    }

    /// <summary>Whether it strikes this unit now. It strikes nobody twice.</summary>
    public bool checkCollisionWithTarget(GameCharacterController pTarget) =>
        pTarget.canBeTarget(mOwer.getCharacterType()) && !mGetHitTargets.Contains(pTarget)
        && mCollisionRect.Overlaps(pTarget.getCollisionRect()) && Object.Position.Y <= pTarget.getTouchRect().Max.Y;

    public bool checkCollisionWithTarget(List<GameCharacterController> pTargets, out GameCharacterController? pHitTarget)
    {
        for (var i = pTargets.Count - 1; i >= 0; i--)
        {
            if (!checkCollisionWithTarget(pTargets[i])) continue;
            pHitTarget = pTargets[i];
            return true;
        }
        pHitTarget = null;
        return false;
    }

    public bool isHitGround()
    {
        if (mSecondsElapsed < mShot.moveTime) return false;
        return mSecondsElapsed >= mShot.moveTime + LongestDelay || Object.Position.Y + ownRect().Min.Y <= mShot.roadHitY;
    }

    /// <summary>Where the bullet is some seconds after its start.</summary>
    public float calcX(Vector3 pStartPosition, float dt) => pStartPosition.X + mShot.velocity.X * dt;
    public float calcY(Vector3 pStartPosition, float dt) => pStartPosition.Y + mShot.velocity.Y * dt - mShot.gravity * dt * dt / 2;

    public void freeBullet()
    {
        resetBullet();
        mPool?.free(this);
    }

    public void resetBullet()
    {
        mMoving = mIgnoreLiveTarget = false;
        mIntendTarget = null;
        mSecondsDelayToFree = NotCounting;
        mSecondsElapsed = mCollisionCheckSecondsElapsed = 0;
        mTotalTargetHit = 0;
        mMaxTargetHit = 1;
        mAsideAtStart = Vector2.Zero;
        mGetHitTargets.Clear();
    }

    private void advance(float seconds)
    {
        fly(seconds);
        mCollisionCheckSecondsElapsed += seconds;
        if (mCollisionCheckSecondsElapsed < CheckInterval) return;
        mCollisionCheckSecondsElapsed -= CheckInterval;

        var own = ownRect();
        var x = Object.Position.X;
        mCollisionRect = new Bounds(new Vector2(x + own.Min.X, mShot.roadHitY - own.Size.Y / 2), new Vector2(x + own.Max.X, mShot.roadHitY + own.Size.Y / 2));
        if (findHit() is { } target) strike(target);
        else if (isHitGround()) strikeGround();
    }

    private void fly(float seconds)
    {
        mSecondsElapsed += seconds;
        var start = mShot.startPosition;
        Object.Position = new Vector3(calcX(start, mSecondsElapsed), Math.Max(calcY(start, mSecondsElapsed), mShot.roadHitY), start.Z);
        turnAlong(mShot.velocity.Y - mShot.gravity * mSecondsElapsed);
        var share = mSecondsElapsed < mShot.moveTime ? mSecondsElapsed / mShot.moveTime : 1;
        if (picture != null) picture.Position = Object.Position + new Vector3(Vector2.Lerp(mAsideAtStart, mAsideAtEnd, share), 0);
    }

    private void turnAlong(float rise) => Object.LocalRotation = MathUtils.atanDeg(rise, mShot.velocity.X);

    /// <summary>Mirrored while it points left.</summary>
    private Bounds ownRect()
    {
        if (MathF.Abs(Object.LocalRotation) <= 90) return collisionRect;
        return new Bounds(collisionRect.Min with { X = -collisionRect.Max.X }, collisionRect.Max with { X = -collisionRect.Min.X });
    }

    private GameCharacterController? findHit()
    {
        if (mIgnoreLiveTarget) return null;
        if (mIntendTarget != null && checkCollisionWithTarget(mIntendTarget)) return mIntendTarget;
        checkCollisionWithTarget(mBulletAction.getTargetList(mOwer), out var hit);
        return hit;
    }

    private void strike(GameCharacterController target)
    {
        var life = Object.Life;
        mBulletAction.hitTargetAction(this, target);
        if (Object.Life != life) return;        // the hit ended the battle, and the field was cleared
        mGetHitTargets.Add(target);
        mTotalTargetHit++;
        if (mTotalTargetHit >= mMaxTargetHit) freeBullet();
    }

    private void strikeGround()
    {
        var life = Object.Life;
        mBulletAction.hitGroundAction(this);
        if (Object.Life != life) return;
        if (showHitFx(mIntendTarget, true)) freeBullet();
        else mSecondsDelayToFree = SecondsOnGround;
    }
}
