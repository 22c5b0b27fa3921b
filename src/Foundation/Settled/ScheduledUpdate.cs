/*
 * Repeats a cycle framed by two callbacks. Run in the base picks the loop: WaitAtOnce yields one
 * wait per cycle, while CountFrames adds up frame time and keeps progress current. Both open a
 * cycle with Begin.
 */
using System.Collections;

namespace Varrow.Foundation;

/// <summary>Cycles without end: something at the start of each, something at its end.</summary>
public class ScheduledUpdate : ScheduledRoutine
{
    public Action? onFirstUpdate;
    public Action? onLateUpdate;

    /// <summary>Length of a cycle; 0 for one frame.</summary>
    public float interval;

    private protected override IEnumerator WaitAtOnce()
    {
        while (true)
        {
            Begin();
            if (Breaks()) yield break;
            yield return For(interval);
            progress = 1;
            // Asked again because the condition may have turned true during the wait; onLateUpdate
            // is then skipped.
            if (Breaks()) yield break;
            onLateUpdate?.Invoke();
        }
    }

    private protected override IEnumerator CountFrames()
    {
        while (true)
        {
            Begin();
            // Each cycle starts from timeOffset: with interval 5 and offset 2 it ends once more
            // than 3 seconds are counted.
            var elapsed = timeOffset;
            do
            {
                if (interval > 0 && Breaks()) yield break;
                yield return null;
                elapsed += World.Current.Clock.Delta;
                // The test avoids dividing by 0; with interval 0 the body runs for one frame.
                if (interval > 0) progress = elapsed / interval;
            }
            while (interval > 0 && elapsed <= interval);
            progress = 1;
            onLateUpdate?.Invoke();
        }
    }

    private void Begin()
    {
        isWorking = true;
        onFirstUpdate?.Invoke();
        progress = 0;
    }
}
