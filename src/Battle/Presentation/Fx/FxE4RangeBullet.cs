/*
 * Stretches an animated picture from the attacker's trigger point to the middle of the target, and
 * deals the damage when the animation reaches its last frame. showFx stores the target, the end
 * point and the callback, which onFrameChanged then uses before it frees the beam. The end point
 * is fixed at the start, so the beam does not follow a moving target. FxE4RangeBulletHit is
 * started at that point and frees itself after its own last frame.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A beam from the attacker to its target. The hit lands with its last frame.</summary>
public sealed class FxE4RangeBullet : InGameFx
{
    /// <summary>What the picture spans at a scale of 1.</summary>
    private const float CanvasLength = 1430;
    private const int OrderAboveAttacker = 10;

    private GameCharacterController? mTarget;
    private Vector3 mTargetPosition;
    private Action? mDealDamageCallback;

    public AnimatedSprite animatedSprite { get; set; } = null!;

    public void showFx(GameCharacterController pAttacker, GameCharacterController pTarget, Action pDealDamageCallback)
    {
        mTarget = pTarget;
        mDealDamageCallback = pDealDamageCallback;
        var center = pTarget.getFigureRect().Center;
        var start = pAttacker.getFigureTriggerPoint() with { Z = 0 };
        mTargetPosition = new Vector3(center, 0);
        var way = mTargetPosition - start;
        // The length in pixels over the picture's length gives the stretch: a way of 715 pixels
        // gives -0.5. The minus sign mirrors the picture along the beam.
        Object.LocalScale = new Vector2(-way.Length() * SpriteMeasures.PixelsPerUnit / CanvasLength, 1);
        Object.Position = (start + mTargetPosition) / 2;
        Object.Rotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        animatedSprite.frameChangeListener = onFrameChanged;
        animatedSprite.restart();
        updateZOrder(pAttacker.getCurrentZOrder() + OrderAboveAttacker);
    }

    private void onFrameChanged(AnimatedSprite pSprite, int pFrame, int pTotal)
    {
        // Frames count from 0, so with 12 frames the last one is 11.
        if (pFrame + 1 != pTotal) return;
        // Without a target the hit effect is left out, but the damage callback below still runs.
        if (mTarget.Exists()) InGameFxManager.getInstance()?.obtainFx<FxE4RangeBulletHit>()?.showFx(mTarget, mTargetPosition);
        mDealDamageCallback?.Invoke();
        freeNow();
    }
}

/// <summary>Where the beam burns in, turned at random.</summary>
public sealed class FxE4RangeBulletHit : InGameFx
{
    private const int OrderAboveTarget = 10;

    public AnimatedSprite animatedSprite { get; set; } = null!;

    public void showFx(GameCharacterController pTarget, Vector3 pPosition)
    {
        Object.LocalPosition = pPosition;
        Object.LocalRotation = MathUtils.random(0, 360);
        animatedSprite.frameChangeListener = onFrameChanged;
        animatedSprite.restart();
        updateZOrder(pTarget.getCurrentZOrder() + OrderAboveTarget);
    }

    private void onFrameChanged(AnimatedSprite pSprite, int pFrame, int pTotal)
    {
        if (pFrame + 1 == pTotal) freeNow();
    }
}
