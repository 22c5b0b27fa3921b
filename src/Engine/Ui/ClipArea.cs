namespace Varrow.Engine;

/// <summary>What lies below its object is seen and touched only inside its rectangle.</summary>
public sealed class ClipArea : UiComponent
{
    protected internal override void OnAttach() => Rect.Clip = this;

    protected internal override void OnDestroy()
    {
        if (Rect.Clip == this) Rect.Clip = null;
    }
}
