namespace Varrow.Synth;

/// <summary>Loudness after ITU-R BS.1770, in LUFS.</summary>
internal static class Loudness
{
    private const double Silence = -99;
    private const int Window = (int)(0.4 * Audio.Rate);

    /// <summary>The loudest 0.4 s: how loud a short effect is felt to be.</summary>
    public static double Momentary(Audio audio) => Lufs(Blocks(audio, Window, 441).Max());

    /// <summary>The gated average of a whole piece.</summary>
    public static double Integrated(Audio audio)
    {
        var blocks = Blocks(audio, 0, Audio.Rate / 10).Where(power => Lufs(power) > -70).ToList();
        if (blocks.Count == 0) return Silence;
        var gate = Lufs(blocks.Average()) - 10;
        return Lufs(blocks.Where(power => Lufs(power) > gate).Average());
    }

    private static double Lufs(double power) => power <= 1e-12 ? Silence : -0.691 + 10 * Math.Log10(power);

    /// <summary>Average power of each window that begins at a hop, with silence before and after the sound.</summary>
    /// <param name="hop">Samples; a window has a whole number of hops.</param>
    private static IEnumerable<double> Blocks(Audio audio, int silence, int hop)
    {
        Ear left = new(), right = new();
        var sum = 0.0;
        var sums = new List<double> { 0 };
        for (var i = -silence; i < audio.Length + silence; i++)
        {
            var heard = i >= 0 && i < audio.Length;
            sum += left.Power(heard ? audio.Left[i] : 0) + right.Power(heard ? audio.Right[i] : 0);
            if ((i + silence + 1) % hop == 0) sums.Add(sum);
        }
        return sums.Zip(sums.Skip(Window / hop), (start, end) => (end - start) / Window);
    }

    /// <summary>The standard's two filters: what the head adds and what the ear misses.</summary>
    private sealed class Ear
    {
        private static readonly double B0, B1, B2, A1, A2, C1, C2;
        private double x1, x2, y1, y2, z1, z2;

        static Ear()
        {
            double f = Math.Tan(Math.PI * 1681.974450955533 / Audio.Rate), q = 0.7071752369554196;
            double vh = Math.Pow(10, 3.999843853973347 / 20), vb = Math.Pow(vh, 0.4996667741545416), n = 1 + f / q + f * f;
            (B0, B1, B2) = ((vh + vb * f / q + f * f) / n, 2 * (f * f - vh) / n, (vh - vb * f / q + f * f) / n);
            (A1, A2) = (2 * (f * f - 1) / n, (1 - f / q + f * f) / n);
            double h = Math.Tan(Math.PI * 38.13547087602444 / Audio.Rate), hq = 0.5003270373238773, hn = 1 + h / hq + h * h;
            (C1, C2) = (2 * (h * h - 1) / hn, (1 - h / hq + h * h) / hn);
        }

        public double Power(double x)
        {
            var y = B0 * x + B1 * x1 + B2 * x2 - A1 * y1 - A2 * y2;
            var z = y - 2 * y1 + y2 - C1 * z1 - C2 * z2;
            (x1, x2, y1, y2, z1, z2) = (x, x1, y, y1, z, z1);
            return z * z;
        }
    }
}
