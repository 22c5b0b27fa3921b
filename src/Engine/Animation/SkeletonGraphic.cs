namespace Varrow.Engine;

/// <summary>A figure in the interface, standing on its rectangle's pivot. It runs on while the game's time stands.</summary>
public sealed class SkeletonGraphic : SkeletonBase, ICanvasContent
{
    public SkeletonGraphic() => IsUnscaled = true;

    protected override float Scale => 1 / 2f;

    protected internal override void OnAttach() => Object.MakeRect().SetContent(this);

    protected internal override void OnDestroy()
    {
        Object.Rect!.RemoveContent(this);
        base.OnDestroy();
    }

    void ICanvasContent.Draw(DrawList list, DrawStyle around) => Draw(list, around);
}
