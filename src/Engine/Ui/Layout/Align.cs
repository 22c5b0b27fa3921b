using System.Numerics;

namespace Varrow.Engine;

/// <summary>Where something stands in the room it has.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class Aligns
{
    /// <summary>0 left or bottom, 0.5 in the middle, 1 right or top.</summary>
    public static Vector2 Fraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
