/*
 * Starts animations on a skeleton and hooks callbacks to the track entry that results. Both ways
 * of playing first ask CanPlay, then get an entry, then pass it to Listen. Play queues an
 * animation that is already current, while PlayFromStart begins it again.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Plays animations on track 0.</summary>
public static class SkeletonExtensions
{
    /// <summary>
    /// What already plays is not restarted: it is queued to follow itself, and the callbacks belong to that entry.
    /// </summary>
    public static void Play(this SkeletonBase skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null)
    {
        // When the animation can't play, the callbacks are dropped too, so a caller must not count
        // on OnComplete to go on.
        if (!CanPlay(skeleton, animationToSet)) return;
        var isCurrent = skeleton.CurrentAnimation == animationToSet;
        // If "walk" is current, a second "walk" is queued behind it and OnComplete belongs to the
        // second; any other name clears the track and starts at once.
        Listen(isCurrent ? skeleton.Tracks.Queue(0, animationToSet, isLoop) : Restart(skeleton, animationToSet, isLoop), OnComplete, OnEvent);
    }

    public static void PlayFromStart(this SkeletonBase skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null)
    {
        if (CanPlay(skeleton, animationToSet)) Listen(Restart(skeleton, animationToSet, isLoop), OnComplete, OnEvent);
    }

    public static bool ContainAnim(this SkeletonData data, string pAnim) => data.FindAnimation(pAnim) != null;
    public static bool ContainSkin(this SkeletonData data, string pSkinName) => data.HasSkin(pSkinName);

    /// <summary>Seconds; 0 for an animation that is missing.</summary>
    public static float GetDuration(this SkeletonBase skeleton, string animation) => skeleton.LengthOf(animation);

    private static bool CanPlay(SkeletonBase skeleton, string animation)
    {
        // A skeleton without data is passed over silently; a missing animation leaves a warning.
        if (skeleton.Data == null) return false;
        if (skeleton.Data.ContainAnim(animation)) return true;
        PlatformLog.Warning($"No animation {animation}");
        return false;
    }

    private static TrackEntry Restart(SkeletonBase skeleton, string animation, bool isLoop)
    {
        // Emptying the track first also drops what was queued, so nothing old follows the new
        // animation.
        skeleton.Tracks.Clear(0);
        return skeleton.Tracks.Set(0, animation, isLoop);
    }

    private static void Listen(TrackEntry entry, Action<TrackEntry>? onComplete, Action<TrackEntry, string>? onEvent)
    {
        // The callbacks hang on this one entry and not on the skeleton, so they don't hear later
        // animations.
        if (onEvent != null) entry.Signalled += onEvent;
        if (onComplete != null) entry.Completed += onComplete;
    }
}
