using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Lines over the battle that show a developer reaches and ways. Each is seen for one frame.</summary>
public static class DebugDraw
{
    private const float Width = 0.03f;

    private static readonly Color Red = new(255, 0, 0);

    public static void drawLine(Vector2 pFrom, Vector2 pTo, Color? pColor = null) => draw(pColor, pFrom, pTo);

    public static void drawRect(Vector2 pCenter, Vector2 pSize, Color? pColor = null)
    {
        var rect = Bounds.Around(pCenter, pSize);
        Vector2 topLeft = new(rect.Min.X, rect.Max.Y), bottomRight = new(rect.Max.X, rect.Min.Y);
        draw(pColor, rect.Min, topLeft, rect.Max, bottomRight, rect.Min);
    }

    /// <summary>The same corners for a rectangle whose width or height is negative.</summary>
    public static Bounds normalize(Bounds pRect) => new(Vector2.Min(pRect.Min, pRect.Max), Vector2.Max(pRect.Min, pRect.Max));

    private static void draw(Color? color, params ReadOnlySpan<Vector2> points)
    {
        var line = World.Current.Create(nameof(DebugDraw)).Add<Line>(l => (l.Width, l.EndWidth, l.Order, l.Tint) = (Width, Width, int.MaxValue, color ?? Red));
        line.Points.AddRange(points);
        line.StartRoutine(leave(line));
    }

    private static System.Collections.IEnumerator leave(Line line)
    {
        yield return null;
        line.Object.Destroy();
    }
}
