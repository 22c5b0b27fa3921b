/*
 * Plays a skeleton animation as a coroutine that lasts for the track entry's Time. Both public
 * overloads hand a deferred Start call to WaitFor, which starts the animation, attaches the
 * callbacks and then waits.
 */
using System.Collections;

namespace Varrow.Foundation;

public static partial class SkeletonExtensions
{
    public static IEnumerator IEPlay(this Skeleton skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null) =>
        WaitFor(() => Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);

    public static IEnumerator IEPlay(this SkeletonGraphic skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null) =>
        WaitFor(() => Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);

    private static IEnumerator WaitFor(Func<TrackEntry> start, Action<TrackEntry>? onComplete, Action<TrackEntry, string>? onEvent)
    {
        // Runs at the enumerator's first step, so calling IEPlay alone plays nothing.
        var entry = start();
        Listen(entry, onComplete, onEvent);
        yield return Wait.Seconds(entry.Time);
    }
}
