/*
 * Runs skeleton animations as coroutines for two kinds of skeleton. Each IEPlay wraps its Start
 * call in a delegate, so one WaitFor serves both; it obtains the track entry, connects the
 * callbacks and waits for the entry's Time.
 */
using System.Collections;

namespace Varrow.Foundation;

public static partial class SkeletonExtensions
{
    public static IEnumerator IEPlay(this Skeleton skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null) =>
        WaitFor(() => Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);

    public static IEnumerator IEPlay(this SkeletonGraphic skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null) =>
        WaitFor(() => Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);

    /// <summary>
    /// A name that is already current is queued on track 0; any other is set there directly.
    /// </summary>
    private static TrackEntry Start(Skeleton skeleton, string animation, bool isLoop) =>
        skeleton.CurrentAnimation == animation ? skeleton.Tracks.Queue(0, animation, isLoop) : skeleton.Tracks.Set(0, animation, isLoop);

    private static IEnumerator WaitFor(Func<TrackEntry> start, Action<TrackEntry>? onComplete, Action<TrackEntry, string>? onEvent)
    {
        var entry = start();
        // Attached before the yield, so the callbacks are in place during the wait.
        Listen(entry, onComplete, onEvent);
        yield return Wait.Seconds(entry.Time);
    }
}
