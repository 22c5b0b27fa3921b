/*
 * Finds the gain that each block of samples needs to stay under the ceiling, spreads the lowest
 * gains to their neighbours, averages them and glides between the results. Audio is changed in
 * place, and left alone if no block is too loud. The average spans fewer blocks than the spread,
 * so smoothing cannot lift the gain above what a peak needs.
 */
namespace Varrow.Synth;

/// <summary>Looks ahead and turns peaks down smoothly instead of clipping them.</summary>
internal static class Limiter
{
    private const int Block = 32;       // samples that share one gain
    private const int Reach = 5;        // blocks to each side that a peak turns down

    public static void Apply(Audio audio, double ceilingDecibels)
    {
        var needed = Needed(audio, Audio.Gain(ceilingDecibels));
        if (needed.All(gain => gain == 1)) return;
        var count = needed.Length;
        // A loop wraps around, so its end prepares for a peak at its start; otherwise the edge
        // blocks repeat.
        int At(int block) => audio.Loop ? (block % count + count) % count : Math.Clamp(block, 0, count - 1);

        var lowest = new double[count];
        for (var block = 0; block < count; block++)
        {
            lowest[block] = 1;
            for (var d = -Reach; d <= Reach; d++) lowest[block] = Math.Min(lowest[block], needed[At(block + d)]);
        }
        var smooth = new double[count];
        for (var block = 0; block < count; block++)
        {
            // One block less than Reach, because the glide below also uses the neighbouring
            // block's average.
            for (var d = 1 - Reach; d < Reach; d++) smooth[block] += lowest[At(block + d)];
            smooth[block] /= 2 * Reach - 1;
        }
        for (var i = 0; i < audio.Length; i++)
        {
            // Gains belong to block centres: sample 16 takes block 0's gain, sample 32 lies
            // halfway to block 1.
            var place = (double)i / Block - 0.5;
            var block = (int)Math.Floor(place);
            var gain = (float)(smooth[At(block)] + (smooth[At(block + 1)] - smooth[At(block)]) * (place - block));
            audio.Left[i] *= gain;
            audio.Right[i] *= gain;
        }
    }

    private static double[] Needed(Audio audio, double ceiling)
    {
        var gains = new double[(audio.Length + Block - 1) / Block];
        for (var block = 0; block < gains.Length; block++)
        {
            var peak = 0f;
            for (var i = block * Block; i < Math.Min(audio.Length, (block + 1) * Block); i++) peak = Math.Max(peak, audio.Level(i));
            gains[block] = peak > ceiling ? ceiling / peak : 1;
        }
        return gains;
    }
}
