using System.Collections;

namespace Varrow.Foundation;

/// <summary>A wait or a repetition that is filled with callbacks, then run, and can be killed.</summary>
public abstract class ScheduledRoutine : IDisposable
{
    /// <summary>Once true, the routine ends.</summary>
    public Func<bool>? breakCondition;
    public Action? onBreak;

    /// <summary>Counts every frame and keeps <see cref="progress"/> up to date.</summary>
    public bool needDetail;

    /// <summary>Seconds that count as already passed when <see cref="needDetail"/> is set.</summary>
    public float timeOffset;

    private Routine? mCoroutine;

    /// <summary>From 0 to 1.</summary>
    public float progress { get; set; }
    public bool isWorking { get; set; }

    /// <summary>Running twice runs two routines; only the later one can be killed.</summary>
    public void Run() => mCoroutine = CoroutineUtil.StartCoroutine(needDetail ? CountFrames() : WaitAtOnce());

    public void Kill()
    {
        CoroutineUtil.StopCoroutine(mCoroutine);
        isWorking = false;
    }

    public void Dispose() => Kill();

    private protected abstract IEnumerator WaitAtOnce();
    private protected abstract IEnumerator CountFrames();

    private protected bool Breaks()
    {
        if (breakCondition?.Invoke() != true) return false;
        onBreak?.Invoke();
        isWorking = false;
        return true;
    }

    private protected static object? For(float seconds) => seconds == 0 ? null : Wait.Seconds(seconds);
}
