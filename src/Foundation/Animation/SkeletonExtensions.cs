namespace Varrow.Foundation;

/// <summary>
/// Plays a named animation on track 0. The one that plays already is not restarted: it is queued behind itself, and the
/// callbacks belong to the queued entry.
/// </summary>
public static partial class SkeletonExtensions
{
    /// <summary>A name that the figure lacks is passed on: it is reported and completes in the next frame.</summary>
    public static void Play(this Skeleton skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null) =>
        Listen(Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);

    public static void PlayFromStart(this Skeleton skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null)
    {
        if (!skeleton.Data.ContainAnim(animationToSet)) return;
        Listen(skeleton.Tracks.Set(0, animationToSet, isLoop), OnComplete, OnEvent);
    }

    /// <summary>A name that the figure lacks is reported, and nothing changes.</summary>
    public static void Play(this SkeletonGraphic skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null)
    {
        if (Knows(skeleton, animationToSet)) Listen(Start(skeleton, animationToSet, isLoop), OnComplete, OnEvent);
    }

    public static void PlayFromStart(this SkeletonGraphic skeleton, string animationToSet, bool isLoop, Action<TrackEntry>? OnComplete = null, Action<TrackEntry, string>? OnEvent = null)
    {
        if (!Knows(skeleton, animationToSet)) return;
        skeleton.StartingAnimation = animationToSet;
        Listen(skeleton.Tracks.Set(0, animationToSet, isLoop), OnComplete, OnEvent);
    }

    public static bool ContainAnim(this SkeletonData? data, string pAnim) => data?.HasAnimation(pAnim) == true;

    public static bool ContainSkin(this SkeletonData? data, string pSkinName) => data?.HasSkin(pSkinName) == true;

    /// <summary>Seconds; 0 when there is no such animation.</summary>
    public static float GetDuration(this Skeleton skeleton, string animation) => skeleton.LengthOf(animation);

    private static TrackEntry Start(Skeleton skeleton, string animation, bool isLoop) =>
        skeleton.CurrentAnimation == animation ? skeleton.Tracks.Queue(0, animation, isLoop) : skeleton.Tracks.Set(0, animation, isLoop);

    private static TrackEntry Start(SkeletonGraphic skeleton, string animation, bool isLoop)
    {
        if (skeleton.StartingAnimation == animation) return skeleton.Tracks.Queue(0, animation, isLoop);
        skeleton.StartingAnimation = animation;
        return skeleton.Tracks.Set(0, animation, isLoop);
    }

    private static bool Knows(SkeletonGraphic skeleton, string animation)
    {
        if (skeleton.Data == null) return false;
        if (skeleton.Data.ContainAnim(animation)) return true;
        skeleton.World.Log.Warning($"No animation {animation}");
        return false;
    }

    private static void Listen(TrackEntry entry, Action<TrackEntry>? onComplete, Action<TrackEntry, string>? onEvent)
    {
        if (onEvent != null) entry.Signalled += onEvent;
        if (onComplete != null) entry.Completed += onComplete;
    }
}
