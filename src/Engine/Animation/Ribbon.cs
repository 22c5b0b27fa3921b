using System.Numerics;

namespace Varrow.Engine;

/// <summary>Adds a band of changing width and colour along a row of points.</summary>
internal static class Ribbon
{
    /// <summary>A point of the band's middle line, with half of its width there.</summary>
    public readonly record struct Point(Vector2 Position, float Half, Color Tint);

    private const int Longest = 128;

    /// <param name="sprite">Laid along the whole band, its left end on the first point; a plain band without one.</param>
    public static void Add(DrawList list, in DrawStyle style, Sprite? sprite, in Matrix3x2 toWorld, ReadOnlySpan<Point> points)
    {
        points = points[..Math.Min(points.Length, Longest)];
        if (points.Length < 2) return;
        Span<MeshCorner> corners = stackalloc MeshCorner[(points.Length - 1) * 4];
        Vector2 low = sprite?.UvMin ?? default, high = sprite?.UvMax ?? default;
        for (var i = 0; i < points.Length; i++)
        {
            var along = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var length = along.Length();
            var side = length > 0 ? new Vector2(-along.Y, along.X) * (points[i].Half / length) : Vector2.Zero;
            var u = low.X + (high.X - low.X) * i / (points.Length - 1);
            var upper = new MeshCorner(points[i].Position + side, new Vector2(u, low.Y), points[i].Tint);
            var lower = new MeshCorner(points[i].Position - side, new Vector2(u, high.Y), points[i].Tint);
            if (i > 0) (corners[i * 4 - 3], corners[i * 4 - 2]) = (lower, upper);
            if (i < points.Length - 1) (corners[i * 4], corners[i * 4 + 3]) = (lower, upper);
        }
        list.AddMesh(style, sprite?.Page ?? DrawList.NoPage, toWorld, corners);
    }
}
