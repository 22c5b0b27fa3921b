using System.Numerics;

namespace Varrow.Engine;

/// <summary>An upright rectangle, from its lower left to its upper right corner.</summary>
public readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    public static Bounds Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public float Area => Size.X * Size.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;

    /// <summary>Whether the other one lies inside, edges included.</summary>
    public bool Contains(Bounds other) => Contains(other.Min) && Contains(other.Max);

    /// <summary>Whether both share a positive area: touching is not enough.</summary>
    public bool Overlaps(Bounds other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public Bounds Moved(Vector2 way) => new(Min + way, Max + way);

    /// <summary>What both share; empty, with no size, when they share nothing.</summary>
    public Bounds Common(Bounds other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new Bounds(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The part of the smaller one that both share, from 0 to 1.</summary>
    public float CommonShare(Bounds other) => Overlaps(other) ? Common(other).Area / Math.Min(Area, other.Area) : 0;

    /// <summary>The upright rectangle around this one after it was moved, turned or scaled.</summary>
    public Bounds Through(in Matrix3x2 matrix)
    {
        var center = Vector2.Transform(Center, matrix);
        var half = Size / 2;
        var reach = new Vector2(
            MathF.Abs(half.X * matrix.M11) + MathF.Abs(half.Y * matrix.M21),
            MathF.Abs(half.X * matrix.M12) + MathF.Abs(half.Y * matrix.M22));
        return new Bounds(center - reach, center + reach);
    }
}
