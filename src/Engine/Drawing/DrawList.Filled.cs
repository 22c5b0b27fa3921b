using System.Numerics;

namespace Varrow.Engine;

public enum FillDirection { Right, Left, Up, Down, Clockwise, CounterClockwise }

public sealed partial class DrawList
{
    /// <summary>
    /// The part of a sprite that a share of 0 to 1 uncovers: from one edge to the other, or around the middle from the top.
    /// </summary>
    public void AddFilled(in DrawStyle style, Sprite? sprite, in Matrix3x2 toWorld, Bounds area, FillDirection direction, float share)
    {
        if (share >= 1) AddImage(style, sprite, toWorld, area);
        if (share is <= 0 or >= 1 || !TryPlace(style, toWorld, area, out var toScreen, out var clip)) return;
        // Corners are fractions of the whole picture; what the page leaves out is clamped away.
        Span<Vector2> fan = stackalloc Vector2[8];
        var corners = direction switch
        {
            FillDirection.Right => Box(fan, Vector2.Zero, new Vector2(share, 1)),
            FillDirection.Left => Box(fan, new Vector2(1 - share, 0), Vector2.One),
            FillDirection.Up => Box(fan, Vector2.Zero, new Vector2(1, share)),
            FillDirection.Down => Box(fan, new Vector2(0, 1 - share), Vector2.One),
            _ => Pie(fan, share, direction == FillDirection.Clockwise),
        };
        var (low, high) = sprite?.DrawnShare ?? new Bounds(Vector2.Zero, Vector2.One);
        var look = DrawVertex.From(style, sprite == null ? DrawKind.Plain : DrawKind.Picture);
        var quads = Add(style.Order, sprite?.Page ?? NoPage, corners / 2 - 1, clip);
        for (var i = 0; i < quads.Length; i++)
        {
            // The quads are slices of a fan around its first corner.
            var at = Vector2.Clamp(fan[i % 4 == 0 ? 0 : i / 4 * 2 + i % 4], low, high);
            quads[i] = look;
            quads[i].Position = Vector2.Transform(area.Min + at * area.Size, toScreen);
            if (sprite != null) quads[i].Uv = sprite.UvLow + (sprite.UvHigh - sprite.UvLow) * ((at - low) / (high - low));
        }
    }

    private static int Box(Span<Vector2> fan, Vector2 min, Vector2 max)
    {
        fan[0] = min;
        fan[1] = new Vector2(max.X, min.Y);
        fan[2] = max;
        fan[3] = new Vector2(min.X, max.Y);
        return 4;
    }

    /// <summary>The middle, the top, each corner that was passed, and the end; an even number of them.</summary>
    private static int Pie(Span<Vector2> fan, float share, bool clockwise)
    {
        var middle = new Vector2(0.5f);
        var side = clockwise ? 1 : -1;
        var count = 0;
        fan[count++] = middle;
        fan[count++] = new Vector2(0.5f, 1);
        for (var corner = 0.125f; corner < share; corner += 0.25f) fan[count++] = OnEdge(corner);
        fan[count++] = OnEdge(share);
        if (count % 2 != 0) fan[count] = fan[count++ - 1];
        return count;

        Vector2 OnEdge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return middle + new Vector2(side * sin, cos) * (0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
        }
    }
}
