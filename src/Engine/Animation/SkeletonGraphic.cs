namespace Varrow.Engine;

/// <summary>A figure in the interface, standing on its rectangle's pivot. It runs on while the game's time stands.</summary>
public sealed class SkeletonGraphic : SkeletonBase
{
    public SkeletonGraphic() => IsUnscaled = true;

    protected override float Scale => 1 / 2f;
}
