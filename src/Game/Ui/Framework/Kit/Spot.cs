using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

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

    public void ApplyTo(RectArea rect)
    {
        var edge = Edge.Fraction();
        (rect.AnchorMin, rect.AnchorMax) = Stretches ? (Vector2.Zero, Vector2.One) : (edge, edge);
        rect.SizeDelta = new Vector2(Width, Height);
        rect.AnchoredPosition = new Vector2(X, Y) - (edge - new Vector2(0.5f)) * Canvas;
    }
}
