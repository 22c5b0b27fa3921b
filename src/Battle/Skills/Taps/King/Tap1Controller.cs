/*
 * Turns a touch into lightning whose damage follows the picture. init builds the pools from the
 * templates, which must be set by then. dealAttack only starts an effect: a normal bolt hurts at
 * its hit frame, taking an enemy from mNormalTargets, and a special one when Tap1FxUlti calls
 * dealUltiDamage. As time passes in between, both ask again whether the enemy can be a target.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The king's lightning: bolts from the finger to an enemy, and thunder from the sky.</summary>
public sealed class Tap1Controller : TapMechanicController
{
    private const float SecondsPerFrame = 0.025f;
    /// <summary>
    /// Frames count from 0, so at 0.025 seconds each the hit comes about 0.05 seconds after the
    /// bolt appears.
    /// </summary>
    private const int HitFrame = 2;

    /// <summary>Units that the bolt's picture spans.</summary>
    private const float BoltLength = 12.02f;
    private const float UltimateStun = 0.2f, BreathSeconds = 0.22f, ShakeSeconds = 0.35f, ShakeIntensity = 1.2f;

    // From the third click within a second on sparks are smaller, so that they do not hide whom they hit.
    private const float HastySeconds = 1, HastySize = 0.5f;

    /// <summary>
    /// Starting at minus infinity, the first two clicks never count as hasty.
    /// </summary>
    private double mLastClick = double.NegativeInfinity, mClickBefore = double.NegativeInfinity;
    private float mSparkSize = 1;

    /// <summary>
    /// Enemies of the bolts that have not yet reached their hit frame.
    /// </summary>
    private readonly TapTargets mNormalTargets = new();
    private Pool<AnimatedSprite> mTap1FxPool = null!, mTap1FxHitPool = null!;
    private Pool<object> mTap1FxUtilPool = null!, mTap1FxUtilHitPool = null!;

    public Template tap1Fx { get; set; } = null!;
    public Template tap1FxHit { get; set; } = null!;
    public Template tap1FxUlti { get; set; } = null!;
    public Template tap1FxUltiHit { get; set; } = null!;

    protected override void init()
    {
        mTap1FxPool = PoolOf(tap1Fx, SecondsPerFrame, tap1FxFrameChange);
        mTap1FxHitPool = PoolOf(tap1FxHit, SecondsPerFrame, tap1FxHitFrameChange);
        mTap1FxUtilPool = PoolOf(tap1FxUlti);
        mTap1FxUtilHitPool = PoolOf(tap1FxUltiHit);
        mTapMechanic = new Tap1Mechanic(this);
    }

    /// <summary>False when there is nobody to strike; the touch is answered all the same.</summary>
    public bool dealAttack(GameCharacterController? pEnemy, Vector2 pPointer, bool pSpecial)
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_KING_LIGHTNING, true, false, pPointer);
        playAttackAnimation();
        // Null is not true either, so a touch on nobody ends here too, and is not counted as a
        // click.
        if (pEnemy?.canBeTarget(GameCharacterType.ALLIES) != true)
        {
            showTap(pPointer);
            return false;
        }
        noteClick();
        if (pSpecial)
        {
            SoundManager.instance.PlaySFX(SoundIDs.SOUND_BATTLE_GENERAL_EXPLOSION, true, false, pEnemy.Object.Position.AsVector2());
            ((Tap1FxUlti)mTap1FxUtilPool.obtain()).startFx(this, pEnemy);
        }
        else
        {
            mNormalTargets.add(pEnemy);
            ShowBolt(pPointer, pEnemy.getFigureRect().Center);
        }
        return true;
    }

    public void dealUltiDamage(GameCharacterController? pUnit)
    {
        if (pUnit?.canBeTarget(GameCharacterType.ALLIES) != true) return;
        // Without a king no damage is dealt, but the shaking and the sparks still come.
        if (King != null) mTapMechanic!.dealDamage(pUnit, mTapMechanic.calcUltimateDamage());
        mGameManager.shakeScreen(ShakeSeconds, ShakeIntensity);
        GameProperties.getInstance().holdBreath(BreathSeconds);
        ((Tap1FxUltiHit)mTap1FxUtilHitPool.obtain()).startFx(pUnit);
        // Asked after the damage, so only a survivor is held up.
        if (pUnit.getCharacterState().isAlive()) pUnit.onBlocked(UltimateStun);
    }

    /// <summary>A flash, turned at random.</summary>
    public void showTap(Vector2 pPosition)
    {
        var flash = mTap1FxHitPool.obtain().Object;
        flash.LocalPosition = new Vector3(pPosition, 0);
        flash.LocalRotation = MathUtils.random(0, 360);
        flash.LocalScale = new Vector2(mSparkSize);
    }

    private void noteClick()
    {
        // mClickBefore must be read before it moves on, as it still holds the click before last.
        // Clicks at 0, 0.4 and 0.8 give 0.8 - 0 at the third, which is under 1, so its sparks have
        // half size.
        mSparkSize = World.Clock.Time - mClickBefore < HastySeconds ? HastySize : 1;
        (mClickBefore, mLastClick) = (mLastClick, World.Clock.Time);
    }

    private void ShowBolt(Vector2 from, Vector2 to)
    {
        var bolt = mTap1FxPool.obtain().Object;
        // Stretched to span both points from the middle: a distance of 6.01 gives a scale of 0.5.
        bolt.LocalScale = new Vector2(Vector2.Distance(from, to) / BoltLength, 1);
        bolt.LocalPosition = new Vector3((from + to) / 2, 0);
        bolt.LocalRotation = MathUtils.angleDeg(from, to);
    }

    private void tap1FxFrameChange(AnimatedSprite pSprite, int pFrame, int pFrames)
    {
        if (pFrame == HitFrame && mNormalTargets.popTarget() is { } enemy)
        {
            showTap(enemy.getFigureRect().Center);
            // The enemy may have become no target since the click; the flash is shown even then.
            if (King != null && enemy.canBeTarget(GameCharacterType.ALLIES)) mTapMechanic!.dealDamage(enemy, mTapMechanic.calcNormalDamage());
        }
        if (pFrame == pFrames - 1) mTap1FxPool.free(pSprite);
    }

    private void tap1FxHitFrameChange(AnimatedSprite pSprite, int pFrame, int pFrames)
    {
        if (pFrame == pFrames - 1) mTap1FxHitPool.free(pSprite);
    }

    /// <summary>
    /// Each effect is told its pool when made, since it ends its own show with free. It is active
    /// only while obtained.
    /// </summary>
    private Pool<object> PoolOf(Template template) => Pool<object>.create(pool =>
    {
        var fx = template.Create(Object).Get<InGameFx>()!;
        fx.pool = pool;
        return fx;
    }).setOnObtainListener(static (_, fx) => ((Component)fx).SetActive(true)).setOnFreeListener(static (_, fx) => ((Component)fx).SetActive(false));
}
