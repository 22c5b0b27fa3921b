/*
 * Sums a group of slightly detuned saws. Tune sets how far each saw moves per sample, and Next
 * returns one sample and moves them on; until Tune is first called the steps are zero and the
 * waves stand still.
 */
namespace Varrow.Synth;

/// <summary>Several saw waves on nearly the same note, each with its own pitch and vibrato.</summary>
internal sealed class Players
{
    private readonly double[] phases, tunings, shifts, steps;

    public Players(int count, ref Rng random, double spread, double wobble)
    {
        phases = new double[count];
        tunings = new double[count];
        shifts = new double[count];
        steps = new double[count];
        for (var k = 0; k < count; k++)
        {
            phases[k] = random.Next();
            // Spreads evenly around the true pitch: three players with a spread of 0.01 get 0.99,
            // 1 and 1.01 before the wobble.
            tunings[k] = 1 + (k - (count - 1) / 2.0) * spread + random.Signed() * wobble;
            shifts[k] = random.Next();
        }
    }

    public void Tune(Note note, double time, double vibrato, double delay)
    {
        for (var k = 0; k < steps.Length; k++) steps[k] = note.Hz(time, vibrato, delay, shifts[k]) * tunings[k] / Audio.Rate;
    }

    public double Next()
    {
        double sum = 0;
        for (var k = 0; k < steps.Length; k++)
        {
            sum += PlainSources.Saw(phases[k], steps[k]);
            phases[k] += steps[k];
            if (phases[k] >= 1) phases[k] -= 1;
        }
        // Not divided by the count, so it grows with the number of players.
        return sum;
    }
}
