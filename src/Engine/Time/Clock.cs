namespace Varrow.Engine;

/// <summary>The frame's time, scaled and unscaled. The saved timers do not count on it: they follow real time.</summary>
public sealed class Clock
{
    public const float FixedStep = 1 / 50f;

    private float scaledDelta;
    private float owed;
    private bool inFixedStep;

    /// <summary>0 stops everything that runs on scaled time.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Seconds of scaled time since the last frame; inside a fixed step, the length of the step.</summary>
    public float Delta => inFixedStep ? FixedStep : scaledDelta;
    public float UnscaledDelta { get; private set; }
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    public int Frame { get; private set; }

    internal void Begin(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        UnscaledTime += seconds;
        scaledDelta = seconds * TimeScale;
        Time += scaledDelta;
        owed += scaledDelta;
    }

    internal bool TakeFixedStep()
    {
        inFixedStep = owed >= FixedStep;
        if (inFixedStep) owed -= FixedStep;
        return inFixedStep;
    }

    internal void EndFixedSteps() => inFixedStep = false;
}
