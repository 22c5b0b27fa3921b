namespace Varrow.Synth;

/// <summary>One part of a score with all that it plays.</summary>
internal sealed class Voice
{
    /// <summary>A drum kit: its words are letters of <see cref="Drums"/>, not notes.</summary>
    public const string Kit = "kit";

    public Voice(string[] words)
    {
        Name = words[1];
        Instrument = words[2];
        IsLine = words[^1] == "line";
        if (Instrument != Kit) Instruments.Play(Instrument, new Note());        // an unknown one is found here, in its own line
        var options = new Options(IsLine ? words[3..^1] : words[3..], "level pan room base gate strum force");
        Level = options.Number("level", 0);
        Pan = options.Number("pan", 0) / 100;
        Room = options.Number("room", 20) / 100;
        Gate = options.Number("gate", 96) / 100;
        Strum = options.Number("strum", 0) / 1000;
        Force = options.Number("force", 0);
        var octave = 2;
        if (options.Has("base") && Notation.TryKey(options.Word("base", "C2"), ref octave, out var lowest)) Lowest = lowest;
    }

    public string Name { get; }
    public string Instrument { get; }

    /// <summary>A melody, held against the chords by the harmony check.</summary>
    public bool IsLine { get; }

    /// <summary>In dB against the other voices, which are all made equally loud first.</summary>
    public double Level { get; }

    /// <summary>From -1 to 1.</summary>
    public double Pan { get; }

    /// <summary>Its share in the reverberation.</summary>
    public double Room { get; }

    /// <summary>The part of its length for which a note is held.</summary>
    public double Gate { get; }

    /// <summary>Seconds between the keys of a chord.</summary>
    public double Strum { get; }
    public double Force { get; }

    /// <summary>The lowest key of words that follow the chord.</summary>
    public int Lowest { get; }
    public List<Strike> Strikes { get; } = [];
}

/// <summary>One thing that sounds: keys or drums. Times in beats from the start of the piece.</summary>
internal sealed record Strike(double At, double Length, int[] Keys, string Drums, double Force, double Gain)
{
    public double End => At + Length;
}
