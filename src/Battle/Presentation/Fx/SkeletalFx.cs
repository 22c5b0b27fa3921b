namespace Varrow.Battle;

/// <summary>An effect that decides what its figure plays.</summary>
public abstract class SkeletalFx : InGameFx
{
    public Skeleton skeletonAnimation { get; set; } = null!;

    protected void play(string pAnimation) => skeletonAnimation.Tracks.Set(0, pAnimation, false);
}
