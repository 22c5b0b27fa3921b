using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Angles in degrees lie between -180 and 180, counter-clockwise from the right.</summary>
public static partial class MathUtils
{
    private const float RadiansPerDegree = MathF.PI / 180;
    private const float DegreesPerRadian = 180 / MathF.PI;

    public static float sinRad(float pRad) => MathF.Sin(pRad);
    public static float cosRad(float pRad) => MathF.Cos(pRad);
    public static float sinDeg(float pDeg) => MathF.Sin(degToRad(pDeg));
    public static float cosDeg(float pDeg) => MathF.Cos(degToRad(pDeg));
    public static float tanDeg(float pDeg) => MathF.Tan(degToRad(pDeg));
    public static float degToRad(float pDeg) => pDeg * RadiansPerDegree;
    public static float radToDeg(float pRad) => pRad * DegreesPerRadian;
    public static float atanRad(float dy, float dx) => MathF.Atan2(dy, dx);
    public static float atanDeg(float dy, float dx) => radToDeg(MathF.Atan2(dy, dx));

    /// <summary>The direction from one point to another.</summary>
    public static float angleDeg(Vector2 pFrom, Vector2 pTo) => atanDeg(pTo.Y - pFrom.Y, pTo.X - pFrom.X);
    public static float angleDeg(Vector3 pFrom, Vector3 pTo) => atanDeg(pTo.Y - pFrom.Y, pTo.X - pFrom.X);

    public static float distance(Vector2 pFrom, Vector2 pTo) => Vector2.Distance(pFrom, pTo);
    public static float distance(Vector3 pFrom, Vector3 pTo) => Vector3.Distance(pFrom, pTo);

    public static int min(int a, int b) => Math.Min(a, b);
    public static long min(long a, long b) => Math.Min(a, b);
    public static float min(float a, float b) => Math.Min(a, b);
    public static int max(int a, int b) => Math.Max(a, b);
    public static long max(long a, long b) => Math.Max(a, b);
    public static float max(float a, float b) => Math.Max(a, b);
    public static int abs(int v) => Math.Abs(v);
    public static long abs(long v) => Math.Abs(v);
    public static float abs(float v) => Math.Abs(v);
    public static float pow(float a, float b) => MathF.Pow(a, b);
    public static double pow(double a, double b) => Math.Pow(a, b);
    public static float sqrt(float v) => MathF.Sqrt(v);
    public static int floorToInt(float v) => (int)MathF.Floor(v);
    public static int ceilToInt(float v) => (int)MathF.Ceiling(v);

    public static bool approximately(float pValue, float pRefValue) =>
        Math.Abs(pRefValue - pValue) < Math.Max(1e-6f * Math.Max(Math.Abs(pValue), Math.Abs(pRefValue)), 8 * float.Epsilon);

    public static bool approximately(Vector3 pValue, Vector3 pRefValue) =>
        approximately(pValue.X, pRefValue.X) && approximately(pValue.Y, pRefValue.Y) && approximately(pValue.Z, pRefValue.Z);

    /// <summary>Halves go to the even neighbour.</summary>
    public static float round(float pValue, int pDecimal) => (float)Math.Round((double)pValue, pDecimal);
    public static Vector2 round(Vector2 pValue, int pDecimal) => new(round(pValue.X, pDecimal), round(pValue.Y, pDecimal));
    public static Vector3 round(Vector3 pValue, int pDecimal) => new(round(pValue.X, pDecimal), round(pValue.Y, pDecimal), round(pValue.Z, pDecimal));

    public static float Sum(float[] array)
    {
        var sum = 0f;
        foreach (var value in array) sum += value;
        return sum;
    }
}
