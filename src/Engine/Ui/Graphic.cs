using System.Numerics;

namespace Varrow.Engine;

/// <summary>Something to be seen in the interface; one on each object. Its canvas draws it, in the order of siblings.</summary>
public abstract class Graphic : UiComponent
{
    public Color Tint { get; set; } = Color.White;

    public float Alpha { get => Tint.A / 255f; set => Tint = Tint.WithAlpha(value); }

    /// <summary>0 keeps the colours, 1 is grey.</summary>
    public float Grey { get; set; }

    public Color FillColor { get; set; } = Color.White;

    /// <summary>How much of the fill colour covers the own ones, 0 to 1.</summary>
    public float FillPhase { get; set; }

    public Blend Blend { get; set; }

    /// <summary>Keeps touches from what lies below, also where it is transparent.</summary>
    public bool CatchesTouches { get; set; } = true;

    protected internal virtual float PreferredWidth => 0;
    protected internal virtual float PreferredHeight(float width) => 0;

    /// <param name="style">Order, clip and colours, those of the groups around included.</param>
    protected internal abstract void Draw(DrawList list, in DrawStyle style);

    /// <summary>Whether a point of the object's space belongs to it.</summary>
    protected internal virtual bool Covers(Vector2 point) => Rect.Area.Contains(point);

    protected internal override void OnAttach() => Rect.Graphic = this;

    protected internal override void OnDestroy()
    {
        if (Rect.Graphic == this) Rect.Graphic = null;
    }
}

/// <summary>Catches touches and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(DrawList list, in DrawStyle style) { }
}
