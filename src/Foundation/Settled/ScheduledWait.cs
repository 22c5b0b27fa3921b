using System.Collections;

namespace Varrow.Foundation;

/// <summary>One wait: something at its start, something at its end.</summary>
public class ScheduledWait : ScheduledRoutine
{
    public Action? onStart;
    public Action? onDone;
    public float time;

    private protected override IEnumerator WaitAtOnce()
    {
        Begin();
        if (Breaks()) yield break;
        yield return For(time);
        if (Breaks()) yield break;
        End();
    }

    /// <summary>The frame in which it is run counts. A break ends it without a callback.</summary>
    private protected override IEnumerator CountFrames()
    {
        Begin();
        var elapsed = timeOffset;
        while (true)
        {
            elapsed += World.Current.Clock.Delta;
            if (elapsed >= time) break;
            progress = elapsed / time;
            if (breakCondition?.Invoke() == true)
            {
                isWorking = false;
                yield break;
            }
            yield return null;
        }
        End();
    }

    private void Begin()
    {
        isWorking = true;
        onStart?.Invoke();
        progress = 0;
    }

    private void End()
    {
        isWorking = false;
        progress = 1;
        onDone?.Invoke();
    }
}
