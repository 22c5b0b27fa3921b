namespace Varrow.Synth;

/// <summary>A stereo piece of sound. When it is a loop, everything wraps around its end.</summary>
internal sealed class Audio(int length, bool loop = false)
{
    public const int Rate = 44100;

    public float[] Left { get; private init; } = new float[length];
    public float[] Right { get; private init; } = new float[length];
    public int Length => Left.Length;
    public bool Loop { get; } = loop;

    /// <summary>Decibels as a factor.</summary>
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public static double Decibels(double gain) => 20 * Math.Log10(gain);

    /// <summary>Adds one channel at a place; pan from -1 to 1 with constant power.</summary>
    public void Add(float[] mono, int at, double gain, double pan)
    {
        var (left, right) = Pan(pan);
        Add(Left, mono, at, gain * left);
        Add(Right, mono, at, gain * right);
    }

    public static (double Left, double Right) Pan(double pan)
    {
        var angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        return (Math.Cos(angle) * 1.414, Math.Sin(angle) * 1.414);
    }

    /// <summary>Adds to one of this piece's channels.</summary>
    public void Add(float[] channel, float[] source, int at, double gain)
    {
        var factor = (float)gain;
        for (var i = 0; i < source.Length; i++)
        {
            var j = at + i;
            if (Loop) j = (j % channel.Length + channel.Length) % channel.Length;
            else if (j < 0 || j >= channel.Length) continue;
            channel[j] += source[i] * factor;
        }
    }

    public void Mix(Audio other, double gain)
    {
        var factor = (float)gain;
        for (var i = 0; i < Math.Min(Length, other.Length); i++)
        {
            Left[i] += other.Left[i] * factor;
            Right[i] += other.Right[i] * factor;
        }
    }

    public void Scale(double gain)
    {
        var factor = (float)gain;
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= factor;
            Right[i] *= factor;
        }
    }

    public double Peak()
    {
        var peak = 0f;
        for (var i = 0; i < Length; i++) peak = Math.Max(peak, Level(i));
        return peak;
    }

    /// <summary>The louder of both channels.</summary>
    public float Level(int i) => Math.Max(Math.Abs(Left[i]), Math.Abs(Right[i]));

    /// <summary>Cuts silence off the end and fades the last milliseconds, so that no click remains.</summary>
    public Audio Trim()
    {
        const double Floor = -62, Fade = 0.02;
        var floor = Peak() * Gain(Floor);
        var end = Length;
        while (end > 1 && Level(end - 1) < floor) end--;
        end = Math.Min(Length, end + (int)(Fade * Rate));
        var result = new Audio(end) { Left = Left[..end], Right = Right[..end] };
        var fading = Math.Min(end / 3, (int)(Fade * 2 * Rate));
        for (var i = 0; i < fading; i++)
        {
            var factor = (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / fading));
            result.Left[end - 1 - i] *= factor;
            result.Right[end - 1 - i] *= factor;
        }
        return result;
    }
}
