/*
 * Wraps single-precision maths so that callers can work in degrees, and adds small helpers for
 * rounding, comparing and summing. Directions all pass through atanDeg, whose range the sector
 * tests of this class build on.
 */
using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Angles in degrees lie between -180 and 180, counter-clockwise from the right.</summary>
public static partial class MathUtils
{
    private const float RadiansPerDegree = MathF.PI / 180;
    private const float DegreesPerRadian = 180 / MathF.PI;

    public static float sinDeg(float pDeg) => MathF.Sin(degToRad(pDeg));
    public static float cosDeg(float pDeg) => MathF.Cos(degToRad(pDeg));
    public static float degToRad(float pDeg) => pDeg * RadiansPerDegree;
    public static float radToDeg(float pRad) => pRad * DegreesPerRadian;
    public static float atanDeg(float dy, float dx) => radToDeg(MathF.Atan2(dy, dx));

    /// <summary>The direction from one point to another.</summary>
    public static float angleDeg(Vector2 pFrom, Vector2 pTo) => atanDeg(pTo.Y - pFrom.Y, pTo.X - pFrom.X);
    /// <summary>
    /// Depth is ignored; only X and Y set the direction.
    /// </summary>
    public static float angleDeg(Vector3 pFrom, Vector3 pTo) => atanDeg(pTo.Y - pFrom.Y, pTo.X - pFrom.X);

    public static float distance(Vector3 pFrom, Vector3 pTo) => Vector3.Distance(pFrom, pTo);

    /// <summary>
    /// Rounds towards negative infinity, where a bare cast would cut towards zero: -0.5 gives -1,
    /// not 0.
    /// </summary>
    public static int floorToInt(float v) => (int)MathF.Floor(v);

    /// <summary>
    /// The tolerance is a millionth of the larger size: about 0.001 near 1000. The tiny floor lets
    /// 0 equal 0, but against zero even 1e-6 counts as different.
    /// </summary>
    public static bool approximately(float pValue, float pRefValue) =>
        Math.Abs(pRefValue - pValue) < Math.Max(1e-6f * Math.Max(Math.Abs(pValue), Math.Abs(pRefValue)), 8 * float.Epsilon);

    /// <summary>Halves go to the even neighbour.</summary>
    public static float round(float pValue, int pDecimal) => (float)Math.Round((double)pValue, pDecimal);

    /// <summary>
    /// An empty array gives 0.
    /// </summary>
    public static float Sum(float[] array)
    {
        var sum = 0f;
        foreach (var value in array) sum += value;
        return sum;
    }
}
