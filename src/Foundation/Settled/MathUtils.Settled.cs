/*
 * Adds geometry, rounding and chance helpers, many of them thin forms over Math and MathF. The
 * ellipse test asks intersectEllipseEdge about the four edges and then falls back to containment.
 * The vector forms of approximately and round apply the scalar ones to each component.
 */
using System.Numerics;

namespace Varrow.Foundation;

public static partial class MathUtils
{
    /// <summary>Whether the ellipse cuts an edge of the rectangle or lies inside it.</summary>
    public static bool intersectEllipseRectangle(Vector2 c, float rx, float ry, Bounds rect)
    {
        for (var edge = 0; edge < 4; edge++)
            if (intersectEllipseEdge(c, rx, ry, rect, edge) == Intersection_CUT) return true;
        // With no edge cut, the shapes are apart or one holds the other. A centre inside the
        // rectangle leaves two cases, and rectInsideEllipse rules out the one where the ellipse
        // surrounds the rectangle. A radius of zero or less gives false.
        return rx > 0 && ry > 0 && rect.Contains(c) && !rectInsideEllipse(c, rx, ry, rect);
    }

    public static float sinRad(float pRad) => MathF.Sin(pRad);

    public static float cosRad(float pRad) => MathF.Cos(pRad);

    public static float tanDeg(float pDeg) => MathF.Tan(degToRad(pDeg));

    /// <summary>
    /// Takes dy first, as Atan2 does, and answers from -pi to pi; dy 1 with dx 0 gives about 1.571.
    /// </summary>
    public static float atanRad(float dy, float dx) => MathF.Atan2(dy, dx);

    public static float distance(Vector2 pFrom, Vector2 pTo) => Vector2.Distance(pFrom, pTo);

    public static int min(int a, int b) => Math.Min(a, b);

    public static long min(long a, long b) => Math.Min(a, b);

    public static float min(float a, float b) => Math.Min(a, b);

    public static int max(int a, int b) => Math.Max(a, b);

    public static long max(long a, long b) => Math.Max(a, b);

    public static float max(float a, float b) => Math.Max(a, b);

    /// <summary>
    /// Throws OverflowException for int.MinValue, which has no positive counterpart.
    /// </summary>
    public static int abs(int v) => Math.Abs(v);

    public static long abs(long v) => Math.Abs(v);

    public static float abs(float v) => Math.Abs(v);

    public static float pow(float a, float b) => MathF.Pow(a, b);

    public static double pow(double a, double b) => Math.Pow(a, b);

    public static float sqrt(float v) => MathF.Sqrt(v);

    /// <summary>
    /// Rounds toward positive infinity: 2.1 gives 3 and -2.1 gives -2.
    /// </summary>
    public static int ceilToInt(float v) => (int)MathF.Ceiling(v);

    public static bool approximately(Vector3 pValue, Vector3 pRefValue) =>
        approximately(pValue.X, pRefValue.X) && approximately(pValue.Y, pRefValue.Y) && approximately(pValue.Z, pRefValue.Z);

    public static Vector2 round(Vector2 pValue, int pDecimal) => new(round(pValue.X, pDecimal), round(pValue.Y, pDecimal));

    public static Vector3 round(Vector3 pValue, int pDecimal) => new(round(pValue.X, pDecimal), round(pValue.Y, pDecimal), round(pValue.Z, pDecimal));

    /// <summary>
    /// The draw starts at 0 and the comparison is strict, so a ratio of 0 cannot succeed.
    /// </summary>
    public static bool randomChance(int pRatio, int pTotalRatio) => Source.Int(0, pTotalRatio - 1) < pRatio;
}
