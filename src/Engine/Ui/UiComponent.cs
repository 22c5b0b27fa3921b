namespace Varrow.Engine;

/// <summary>A component of the interface: its object has a rectangle.</summary>
public abstract class UiComponent : Component
{
    public RectArea Rect => Object.MakeRect();

    protected internal override void OnAttach() => Object.MakeRect();
}
