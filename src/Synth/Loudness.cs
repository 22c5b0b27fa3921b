namespace Varrow.Synth;

/// <summary>Loudness after ITU-R BS.1770, in LUFS.</summary>
internal static class Loudness
{
    private const double Silence = -99;
    private const int Window = (int)(0.4 * Audio.Rate);

    /// <summary>The loudest 0.4 s: how loud a short effect is felt to be.</summary>
    public static double Momentary(Audio audio) => Lufs(Blocks(Weighted(audio, Window), 441).Max());

    /// <summary>The gated average of a whole piece.</summary>
    public static double Integrated(Audio audio)
    {
        var blocks = Blocks(Weighted(audio, 0), Audio.Rate / 10).Where(power => Lufs(power) > -70).ToList();
        if (blocks.Count == 0) return Silence;
        var gate = Lufs(blocks.Average()) - 10;
        return Lufs(blocks.Where(power => Lufs(power) > gate).Average());
    }

    private static double Lufs(double power) => power <= 1e-12 ? Silence : -0.691 + 10 * Math.Log10(power);

    /// <summary>Power of each sample after the standard's two filters, with silence on both sides.</summary>
    private static double[] Weighted(Audio audio, int padding)
    {
        var power = new double[padding + audio.Length + padding];
        double f = Math.Tan(Math.PI * 1681.974450955533 / Audio.Rate), q = 0.7071752369554196;
        double vh = Math.Pow(10, 3.999843853973347 / 20), vb = Math.Pow(vh, 0.4996667741545416), n = 1 + f / q + f * f;
        double b0 = (vh + vb * f / q + f * f) / n, b1 = 2 * (f * f - vh) / n, b2 = (vh - vb * f / q + f * f) / n;
        double a1 = 2 * (f * f - 1) / n, a2 = (1 - f / q + f * f) / n;
        double h = Math.Tan(Math.PI * 38.13547087602444 / Audio.Rate), hq = 0.5003270373238773, hn = 1 + h / hq + h * h;
        double c1 = 2 * (h * h - 1) / hn, c2 = (1 - h / hq + h * h) / hn;
        foreach (var channel in new[] { audio.Left, audio.Right })
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
            for (var i = 0; i < audio.Length + padding; i++)
            {
                double x = i < audio.Length ? channel[i] : 0;
                var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
                var z = y - 2 * y1 + y2 - c1 * z1 - c2 * z2;
                x2 = x1;
                x1 = x;
                y2 = y1;
                y1 = y;
                z2 = z1;
                z1 = z;
                power[padding + i] += z * z;
            }
        }
        return power;
    }

    private static List<double> Blocks(double[] power, int hop)
    {
        var sums = new double[power.Length + 1];
        for (var i = 0; i < power.Length; i++) sums[i + 1] = sums[i] + power[i];
        var blocks = new List<double>();
        for (var i = 0; i + Window <= power.Length; i += hop) blocks.Add((sums[i + Window] - sums[i]) / Window);
        return blocks;
    }
}
