/*
 * Adds space to finished audio in two separate ways. Reverb filters and smears the input, sends it
 * through eight delay lines that are mixed back into each other, and returns the result as new
 * audio. Echo works in place and adds delayed, duller copies of the sound to itself. Both treat a
 * loop as a circle, so what rings past the end is heard at the start.
 */
namespace Varrow.Synth;

/// <summary>A small room: eight delay lines that feed each other.</summary>
internal static class Room
{
    private const double Damping = 0.35;
    /// <summary>
    /// In samples. The lengths share no common factor, so their echoes seldom fall together.
    /// </summary>
    private static readonly int[] Delays = [1031, 1327, 1523, 1753, 1987, 2237, 2473, 2711];

    /// <summary>Returns only the reverberation. Loops run twice, so that the tail of the end sounds at the start.</summary>
    public static Audio Reverb(Audio send, double seconds, double size = 1)
    {
        var wet = new Audio(send.Length, send.Loop);
        var lines = Delays.Select(delay => new double[Math.Max(8, (int)(delay * size))]).ToArray();
        // Each line loses 60 dB in the given seconds: a line of 0.1 s in a room of 1 s gets
        // 10^-0.3, or about 0.5, per round.
        var gains = lines.Select(line => Math.Pow(10, -3.0 * line.Length / Audio.Rate / seconds)).ToArray();
        var places = new int[8];
        var dull = new double[8];
        var output = new double[8];
        Diffuser left1 = new(149), left2 = new(353), right1 = new(163), right2 = new(379);
        Filter cutLeft = new(220, 0.7), cutRight = new(220, 0.7);
        for (var pass = send.Loop ? 0 : 1; pass < 2; pass++)
        {
            for (var i = 0; i < send.Length; i++)
            {
                cutLeft.Run(send.Left[i]);
                cutRight.Run(send.Right[i]);
                var left = left2.Run(left1.Run(cutLeft.High));
                var right = right2.Run(right1.Run(cutRight.High));
                double sum = 0;
                for (var k = 0; k < 8; k++)
                {
                    // A low-pass in each line, so high tones die away sooner than low ones.
                    dull[k] += (lines[k][places[k]] - dull[k]) * (1 - Damping);
                    output[k] = dull[k] * gains[k];
                    sum += output[k];
                }
                // Two eighths of the sum: taking this from each output mixes the lines without
                // adding or losing energy, so only gains and damping make the sound decay.
                sum *= 0.25;
                for (var k = 0; k < 8; k++)
                {
                    // The tiny constant keeps a dying tail out of denormal numbers, which can be
                    // very slow to compute.
                    lines[k][places[k]] = output[k] - sum + ((k & 1) == 0 ? left : right) + 1e-20;
                    if (++places[k] == lines[k].Length) places[k] = 0;
                }
                // The first round of a loop only fills the lines.
                if (pass == 0) continue;
                wet.Left[i] = (float)((output[0] - output[2] + output[4] - output[6]) * 0.35);
                wet.Right[i] = (float)((output[1] - output[3] + output[5] - output[7]) * 0.35);
            }
        }
        return wet;
    }

    /// <summary>Echoes that wander from side to side and grow duller.</summary>
    public static void Echo(Audio audio, double seconds, double feedback)
    {
        var delay = (int)(seconds * Audio.Rate);
        // Echoes are taken from a copy, or those already added would be echoed again.
        var source = new Audio(audio.Length);
        source.Mix(audio, 1);
        var gain = feedback;
        // Ends after eight echoes or when they are too faint: a feedback of 0.5 gives six, the
        // last at 0.0156.
        for (var k = 1; k < 9 && gain > 0.01; k++, gain *= feedback)
        {
            double low = 0, share = 1 - Math.Exp(-2 * Math.PI * (5200.0 / k) / Audio.Rate), side = k % 2 == 1 ? 0.75 : 0.25;
            for (var i = 0; i + delay * k < audio.Length || (audio.Loop && i < audio.Length); i++)
            {
                var j = (i + delay * k) % audio.Length;
                low += ((source.Left[i] + source.Right[i]) * 0.5 - low) * share;
                audio.Left[j] += (float)(low * gain * 2 * (1 - side));
                audio.Right[j] += (float)(low * gain * 2 * side);
            }
        }
    }

    /// <summary>Smears a click into a short rustle.</summary>
    private struct Diffuser(int samples)
    {
        private readonly double[] line = new double[samples];
        private int place;

        public double Run(double x)
        {
            var y = line[place] - 0.6 * x;
            line[place] = x + 0.6 * y;
            if (++place == line.Length) place = 0;
            return y;
        }
    }
}
