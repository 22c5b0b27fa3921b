using System.Numerics;

namespace Varrow.Ui;

/// <summary>
/// The place of an element: its middle, counted from the middle of its parent, and its size. On a parent as large as the
/// canvas an edge or corner can be named, to which the element keeps its distance in windows of other shapes.
/// </summary>
public readonly record struct Spot(float X, float Y, float Width, float Height, Align Edge = Align.Center)
{
    private static readonly Vector2 Canvas = new(1920, 1080);

    /// <summary>As large as the parent, or smaller by these margins.</summary>
    public static Spot Fill(float margin = 0) => new(0, 0, -2 * margin, -2 * margin) { Stretches = true };

    public bool Stretches { get; private init; }

    /// <summary>The same area for what lies on the element itself: counted from its middle.</summary>
    public Spot Inside => new(0, 0, Width, Height);

    /// <summary>Smaller by these margins.</summary>
    public Spot Inset(Margins margins) => this with
    {
        X = X + (margins.Left - margins.Right) / 2,
        Y = Y + (margins.Bottom - margins.Top) / 2,
        Width = Width - margins.Left - margins.Right,
        Height = Height - margins.Top - margins.Bottom,
    };

    public Spot Inset(float horizontal, float vertical) => Inset(new Margins(horizontal, vertical));

    /// <summary>The place of an element of a grid whose first one is here.</summary>
    /// <param name="columnStep">To the next one on the right.</param>
    /// <param name="rowStep">To the row below.</param>
    public Spot Cell(int index, int perRow, float columnStep, float rowStep) => this with { X = X + index % perRow * columnStep, Y = Y - index / perRow * rowStep };

    // The one that comes with a record would print the area inside, and the one inside that.
    public override string ToString() => FormattableString.Invariant($"{Width} x {Height} at {X}, {Y}");

    public void ApplyTo(RectArea rect)
    {
        var edge = Edge.Fraction();
        (rect.AnchorMin, rect.AnchorMax) = Stretches ? (Vector2.Zero, Vector2.One) : (edge, edge);
        rect.SizeDelta = new Vector2(Width, Height);
        rect.AnchoredPosition = new Vector2(X, Y) - (edge - new Vector2(0.5f)) * Canvas;
    }
}
