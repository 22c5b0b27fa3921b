namespace Varrow.Battle;

/// <summary>Does something again and again while it runs.</summary>
public abstract class IntervalEffect(int pId, float pInterval) : DurationEffect(pId)
{
    private readonly float mInterval = pInterval;
    private float mSecondsElapsed;

    public override void onManagedUpdate(float pSecondsElapsed)
    {
        base.onManagedUpdate(pSecondsElapsed);
        if (!isActive()) return;
        mSecondsElapsed += pSecondsElapsed;
        if (mSecondsElapsed < mInterval) return;
        mSecondsElapsed -= mInterval;
        onIntervalEffect();
    }

    public abstract void onIntervalEffect();
}
