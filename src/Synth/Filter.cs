/*
 * Splits a signal into low, band and high parts, one sample per call of Run. Set computes the
 * coefficients and leaves the two states alone, so the cutoff can move in mid-sound.
 */
namespace Varrow.Synth;

/// <summary>State variable filter that stays stable while its cutoff moves.</summary>
internal struct Filter
{
    private double state1, state2, damping, a1, a2, a3;

    public Filter(double hz, double quality) => Set(hz, quality);

    public double Low { get; private set; }
    public double Band { get; private set; }
    public double High { get; private set; }

    public void Set(double hz, double quality)
    {
        // The clamp keeps the tangent away from its pole at half the sample rate.
        var g = Math.Tan(Math.PI * Math.Clamp(hz, 15, 19000) / Audio.Rate);
        damping = 1 / quality;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public void Run(double x)
    {
        var v3 = x - state2;
        var v1 = a1 * state1 + a2 * v3;
        var v2 = state2 + a2 * state1 + a3 * v3;
        state1 = 2 * v1 - state1;
        state2 = 2 * v2 - state2;
        Low = v2;
        // Scaled by the damping, so that the centre passes at the same level for any quality.
        Band = v1 * damping;
        High = x - damping * v1 - v2;
    }
}
