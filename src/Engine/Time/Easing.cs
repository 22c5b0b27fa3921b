/*
 * Maps the elapsed fraction of a tween or curve segment to the fraction of the value change, so 0
 * gives 0 and 1 gives 1, apart from float rounding.
 */
namespace Varrow.Engine;

/// <summary>How a tween gets from start to end. <see cref="OutQuad"/> is the default throughout the game.</summary>
public enum Easing { OutQuad, Linear, InQuad, InOutQuad, OutSine, InOutSine, OutCubic, InCubic, InCircular, OutBack, InBack, OutElastic, OutBounce }

public static class Easings
{
    /// <summary>
    /// Makes OutBack peak at about 1.1, near t = 0.58, before settling at 1; InBack dips to about
    /// -0.1 in mirror image.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>
    /// Most arms don't clamp t, so callers keep it within 0 to 1. OutQuad has no arm of its own and
    /// takes the last one.
    /// </summary>
    public static float At(this Easing easing, float t) => easing switch
    {
        Easing.Linear => t,
        Easing.InQuad => t * t,
        Easing.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Easing.OutSine => MathF.Sin(t * MathF.PI / 2),
        Easing.InOutSine => 0.5f - MathF.Cos(t * MathF.PI) / 2,
        Easing.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Easing.InCubic => t * t * t,
        Easing.InCircular => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t)),
        Easing.OutBack => 1 + (Overshoot + 1) * Cube(t - 1) + Overshoot * (t - 1) * (t - 1),
        Easing.InBack => (Overshoot + 1) * t * t * t - Overshoot * t * t,
        Easing.OutElastic => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * (MathF.Tau / 3)) + 1,
        Easing.OutBounce => Bounce(t),
        _ => 1 - (1 - t) * (1 - t),
    };

    private static float Cube(float t) => t * t * t;

    private static float Bounce(float t)
    {
        // Steep is Span squared, so the first arc reaches exactly 1 at t = 1 / Span.
        const float Steep = 7.5625f, Span = 2.75f;
        if (t < 1 / Span) return Steep * t * t;
        // The assignment runs first, so both factors use the shifted t: the arc dips to 0.75 at
        // 1.5 / Span and is back at 1 by 2 / Span.
        if (t < 2 / Span) return Steep * (t -= 1.5f / Span) * t + 0.75f;
        if (t < 2.5f / Span) return Steep * (t -= 2.25f / Span) * t + 0.9375f;
        return Steep * (t -= 2.625f / Span) * t + 0.984375f;
    }
}
