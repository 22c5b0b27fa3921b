/*
 * Runs one pooled fire through two phases. While duration is above zero it burns and hits at a
 * steady interval; then the closing animation plays while mDelayFree runs down, and the fire
 * returns to its pool. Damage, duration, interval and mechanic must be set before the first
 * update, while playFx sets the place, the look and the timers.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A fire on the ground: it hurts whoever stands in it, until it has burnt down.</summary>
public sealed class Tap2FireController : Component, IUpdate
{
    private static readonly Vector2 Box = new(2.3f, 0.5f);

    /// <summary>Start, loop and end of both looks.</summary>
    private static readonly string[][] animName = [["fireAstart", "fireAloop", "fireAend"], ["fireBstart", "fireBloop", "fireBend"]];

    private float mSecondsElapsed;
    /// <summary>
    /// Seconds until the fire returns to its pool, used only once it has burnt down.
    /// </summary>
    private float mDelayFree;
    private int mCurrentSkin;

    public Skeleton spineAnimation { get; set; } = null!;
    public Pool<Tap2FireController>? pool { get; set; }
    public TapMechanic tapMechanic { get; set; } = null!;

    /// <summary>Of each hit, as it was when the fire was lit.</summary>
    public BigNumberAlpha damage { get; set; }

    /// <summary>Seconds left to burn.</summary>
    public float duration { get; set; }

    /// <summary>Seconds between two hits.</summary>
    public float attackSpeed { get; set; }

    public void playFx(Vector2 pPosition, int pOrder)
    {
        Object.LocalPosition = new Vector3(pPosition, 0);
        spineAnimation.Order = pOrder;
        // Kept for the whole life of the fire, so that the end matches the start and the loop.
        mCurrentSkin = MathUtils.random(0, 1);
        var size = MathUtils.random(0.8f, 1f);
        // A negative width mirrors the fire without changing its size.
        Object.LocalScale = new Vector2(MathUtils.randomBoolean() ? size : -size, size);
        spineAnimation.Tracks.Clear();
        spineAnimation.Tracks.Set(0, animName[mCurrentSkin][0], false);
        spineAnimation.Tracks.Queue(0, animName[mCurrentSkin][1], true);
        // Without this a reused fire would carry time over from its last use and hit too early.
        mSecondsElapsed = mDelayFree = 0;
    }

    public void Update(float delta)
    {
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        if (duration > 0)
        {
            // Only the time left to burn counts: with 0.3 seconds left, a step of 0.5 adds just
            // under 0.3.
            Burn(Math.Min(seconds, duration - DurationEffect.Rounding));
            duration -= seconds;
            // Zero sends the next update into the other branch, so the closing animation is
            // started only once. The wait lasts as long as that animation, but at least one step.
            if (duration <= DurationEffect.Rounding) (duration, mDelayFree) = (0, Math.Max(spineAnimation.Tracks.Set(0, animName[mCurrentSkin][2], false).Length, seconds));
        }
        else
        {
            mDelayFree -= seconds;
            if (mDelayFree <= 0) pool?.free(this);
        }
    }

    private void Burn(float seconds)
    {
        var box = Bounds.Around(Object.LocalPosition.AsVector2(), Box);
        // Several hits can fall into one step: with 0.5 seconds between hits, 0.4 carried over and
        // a step of 0.7 make 1.1, which gives two hits and leaves 0.1. Targets are fetched again
        // for each hit.
        for (mSecondsElapsed += seconds; mSecondsElapsed >= attackSpeed; mSecondsElapsed -= attackSpeed)
            foreach (var enemy in tapMechanic.getTargets())
                if (box.Overlaps(enemy.getFigureRect())) tapMechanic.dealDamage(enemy, damage);
    }
}
