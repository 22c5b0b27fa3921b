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
        Options = new Options(IsLine ? words[3..^1] : words[3..], "level pan room base gate strum force");
        var octave = 2;
        if (Options.Has("base") && Notation.TryKey(Options.Word("base", "C2"), ref octave, out var lowest)) Lowest = lowest;
    }

    public string Name { get; }
    public string Instrument { get; }

    /// <summary>A melody, held against the chords by the harmony check.</summary>
    public bool IsLine { get; }
    public Options Options { get; }

    /// <summary>The lowest key of words that follow the chord.</summary>
    public int Lowest { get; }
    public List<Strike> Strikes { get; } = [];
}

/// <summary>One thing that sounds: keys or drums. Times in beats from the start of the piece.</summary>
internal sealed record Strike(double At, double Length, int[] Keys, string Drums, double Force, double Gain)
{
    public double End => At + Length;
}
