namespace Varrow.Engine;

/// <summary>
/// A value on its way. The start callback comes after the delay and before the first update, the completion after the
/// end value was applied; a cancelled tween never completes. One bound to an object ends with it or with its life.
/// </summary>
public sealed class Tween
{
    private readonly Action<float> apply;
    private readonly float seconds;
    private readonly LifeBond bond;
    private float elapsed;
    private float delay;
    private bool hasStarted, isEndless, swings;
    private Easing easing;
    private Action? onStart;
    private Action? onComplete;

    internal Tween(float seconds, Action<float> apply, SceneObject? owner)
    {
        this.seconds = seconds;
        this.apply = apply;
        bond = new LifeBond(owner);
    }

    public bool IsOver { get; private set; }
    public SceneObject? Owner => bond.Owner;
    internal bool IsUnscaled { get; private set; }

    public Tween After(float secondsOfDelay) { delay = secondsOfDelay; return this; }
    public Tween With(Easing value) { easing = value; return this; }
    public Tween Unscaled() { IsUnscaled = true; return this; }
    public Tween OnStart(Action action) { onStart = action; return this; }
    public Tween OnComplete(Action action) { onComplete += action; return this; }

    /// <summary>Runs again and again until it is cancelled; swinging ones come back the way they went.</summary>
    public Tween Forever(bool swing = false) { (isEndless, swings) = (true, swing); return this; }

    public void Cancel() => IsOver = true;

    internal void Step(float delta)
    {
        if (bond.HasLapsed)
        {
            Cancel();
            return;
        }
        if (delay > 0)
        {
            delay -= delta;
            if (delay > 0) return;
            delta = -delay;
        }
        if (!hasStarted)
        {
            hasStarted = true;
            onStart?.Invoke();
            if (IsOver) return;
        }
        elapsed += delta;
        if (seconds <= 0 || !isEndless && elapsed >= seconds)
        {
            apply(easing.At(1));
            if (IsOver) return;
            IsOver = true;
            onComplete?.Invoke();
            return;
        }
        elapsed %= 2 * seconds;         // there and back: a sum that grew for days would lose the frames
        var t = elapsed / seconds;
        if (t >= 1) t = swings ? 2 - t : t - 1;
        apply(easing.At(t));
    }
}
