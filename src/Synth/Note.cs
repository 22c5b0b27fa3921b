namespace Varrow.Synth;

/// <summary>Everything an instrument needs to know about one note. Times in seconds.</summary>
internal sealed class Note
{
    /// <summary>In Hz; several values make a glide over the length.</summary>
    public double[] Pitch { get; init; } = [440];

    /// <summary>How long the key is held.</summary>
    public double Length { get; init; } = 0.2;

    /// <summary>0 to 1: louder and brighter.</summary>
    public double Force { get; init; } = 0.8;
    public ulong Seed { get; init; }

    /// <summary>Attack and decay are for the plain sources only.</summary>
    public double Attack { get; init; } = 0.003;
    public double Decay { get; init; } = 0.1;
    public double VibratoRate { get; init; } = 5.3;

    /// <summary>In semitones; -1 leaves it to the instrument.</summary>
    public double VibratoDepth { get; init; } = -1;

    /// <summary>Of the modulating wave, for fm.</summary>
    public double Ratio { get; init; } = 2;
    public double Index { get; init; } = 2;

    /// <summary>For pulse.</summary>
    public double Width { get; init; } = 0.5;

    /// <summary>For what is struck: below 1 a hand damps the bar.</summary>
    public double Ring { get; init; } = 1;

    public static float[] Samples(double seconds) => new float[Math.Max(1, checked((int)(seconds * Audio.Rate)))];

    public double Hz(double time)
    {
        if (Pitch.Length == 1) return Pitch[0];
        var x = Math.Clamp(time / Length, 0, 1) * (Pitch.Length - 1);
        var i = Math.Min((int)x, Pitch.Length - 2);
        return Pitch[i] * Math.Pow(Pitch[i + 1] / Pitch[i], x - i);
    }

    /// <summary>Pitch with the instrument's vibrato, which sets in after a moment.</summary>
    public double Hz(double time, double depth, double delay, double shift = 0)
    {
        var own = VibratoDepth >= 0;
        var semitones = own ? VibratoDepth : depth;
        var grown = own ? 1 : Math.Clamp((time - delay) * 5, 0, 1);
        return Hz(time) * (semitones == 0 ? 1 : Math.Pow(2, semitones * grown * Math.Sin(2 * Math.PI * (VibratoRate * time + shift)) / 12));
    }
}
