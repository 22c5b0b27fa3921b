using System.Numerics;

namespace Varrow.Engine;

/// <summary>Drawn by the canvas above its object, in the order of siblings; one on each object.</summary>
public interface ICanvasContent
{
    /// <param name="around">Order and clip, and the colours of the groups around, to which it adds its own.</param>
    void Draw(DrawList list, DrawStyle around);
}

/// <summary>Something of the interface to be seen and touched.</summary>
public abstract class Graphic : ColoredComponent, ICanvasContent, IFades
{
    public RectArea Rect => Object.MakeRect();

    public Blend Blend { get; set; }

    /// <summary>Keeps touches from what lies below, also where it is transparent.</summary>
    public bool CatchesTouches { get; set => SetForTouches(ref field, value); } = true;

    protected internal virtual float PreferredWidth => 0;
    protected internal virtual float PreferredHeight(float width) => 0;

    void ICanvasContent.Draw(DrawList list, DrawStyle around)
    {
        AddColors(ref around);
        if (around.Tint.A == 0) return;
        around.Blend = Blend;
        Draw(list, around);
    }

    /// <param name="style">All that it takes to draw, the graphic's own colours included.</param>
    protected abstract void Draw(DrawList list, in DrawStyle style);

    /// <summary>Whether a point of the object's space belongs to it.</summary>
    protected internal virtual bool Covers(Vector2 point) => Rect.Area.Contains(point);

    protected internal override void OnAttach() => Rect.SetContent(this);

    protected internal override void OnDestroy() => Rect.RemoveContent(this);
}

/// <summary>Catches touches and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    protected override void Draw(DrawList list, in DrawStyle style) { }
}
