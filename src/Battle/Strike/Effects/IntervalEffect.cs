/*
 * Adds up frame time and calls onIntervalEffect when an interval is full, at most once a frame.
 */
namespace Varrow.Battle;

/// <summary>Does something again and again while it runs.</summary>
public abstract class IntervalEffect(int pId, float pInterval) : DurationEffect(pId)
{
    private readonly float mInterval = pInterval;
    private float mSecondsElapsed;

    public override void onManagedUpdate(float pSecondsElapsed)
    {
        if (!isActive()) return;
        // Time stops counting 0.001 before the end: with an interval of 1, a fresh effect of 3
        // seconds acts at 1 and 2, not at 3.
        mSecondsElapsed += mSecondsRemain > 0 ? Math.Min(pSecondsElapsed, mSecondsRemain - Rounding) : pSecondsElapsed;
        if (mSecondsElapsed >= mInterval)
        {
            // Keeps the overshoot, so that late frames do not stretch the rhythm.
            mSecondsElapsed -= mInterval;
            onIntervalEffect();
        }
        base.onManagedUpdate(pSecondsElapsed);
    }

    public abstract void onIntervalEffect();
}
