/*
 * Reads a sound effect from its recipe and renders numbered versions of it. The first line of an
 * entry gives name, id and options, the others one layer each. Render levels the layers, mixes
 * them, adds echo and room, cuts the rumble and brings the result to the loudness and peak of its
 * kind. Loops keep their length and wrap around, other effects are trimmed.
 */
namespace Varrow.Synth;

/// <summary>The recipe of one effect: layers on top of each other, brought to the loudness of its kind.</summary>
internal sealed class Effect
{
    private const double LimiterWork = 2.5;     // dB that the limiter may take off the peaks
    private const double LongestLoop = 60;      // seconds
    private const double LowestHz = 75;         // small speakers cannot play what lies below; there it only eats headroom

    private readonly Options head;
    private readonly (RecipeLine Line, Layer Layer)[] layers;
    private readonly SoundKind loudness;

    public Effect(List<RecipeLine> entry)
    {
        var words = Notation.Words(entry[0].Text);
        Name = words[0];
        Id = Notation.Whole(words[1]);
        head = new Options(words.Skip(2), "kind limit variants vary room echo loop");
        Kind = head.Word("kind", "hit");
        Versions = (int)head.Number("variants", 1);
        Limit = (int)head.Number("limit", 1);
        loudness = SoundKind.Of(Kind);
        // Without the option the default passes the check. This stands before the layers because
        // they are built with Seconds.
        if (head.Number("loop", LongestLoop) is <= 0 or > LongestLoop) throw new FormatException($"a loop lasts {LongestLoop} s at most");
        layers = [.. entry.Skip(1).Select(line => (line, line.Try(() => new Layer(line.Text, Seconds))))];
    }

    public string Name { get; }
    public int Id { get; }
    public string Kind { get; }
    public int Versions { get; }

    /// <summary>How many of it may sound at once.</summary>
    public int Limit { get; }

    public bool IsLoop => head.Has("loop");

    /// <summary>What does not loop is cut where it has faded away.</summary>
    private double Seconds => head.Number("loop", 6);

    public Audio Render(int version)
    {
        var length = (int)(Seconds * Audio.Rate);
        // Seeded by name and version, so that versions draw different numbers.
        var random = new Rng(Rng.Hash(Name) + (ulong)version * 977);
        // Version 0 stays in tune; odd versions go down, even ones up. With the default 0.5, a
        // draw of 0.5 shifts version 1 by -0.35.
        var tune = version == 0 ? 0 : head.Number("vary", 0.5) * ((version % 2 == 0 ? 1 : -1) * (0.4 + 0.6 * random.Next()));
        var mix = new Audio(length, IsLoop);
        var send = new Audio(length, IsLoop);
        foreach (var (line, layer) in layers)
        {
            var stem = line.Try(() => layer.Render(new Audio(length, IsLoop), tune, version, ref random));
            // Measures the stem first, so a layer's level means loudness, not raw amplitude. Level
            // -6 with a stem at -14 gives a gain of -12 dB.
            var gain = Audio.Gain(layer.Level + (version == 0 ? 0 : random.Signed()) - 20 - Loudness.Momentary(stem));
            mix.Mix(stem, gain);
            if (!layer.IsDry) send.Mix(stem, gain);
        }
        if (head.Has("echo")) Room.Echo(mix, head.Number("echo", 120) / 1000, head.Number("echo", 30, 1) / 100);
        var share = head.Number("room", 12) / 100;
        if (share > 0) mix.Mix(Room.Reverb(send, head.Number("room", 0.5, 1), 0.62), share * 1.6);
        // Before levelling, so that inaudible lows don't count towards loudness and peak.
        CutRumble(mix);
        return Level(IsLoop ? mix : mix.Trim());
    }

    private Audio Level(Audio sound)
    {
        var rise = loudness.Loudness - (IsLoop ? Loudness.Integrated(sound) : Loudness.Momentary(sound));
        // Peaks may pass the limit by 2.5 dB at most, even if the target loudness is then missed.
        // With limit -1 and peak -10, a wanted rise of 15 becomes 11.5.
        sound.Scale(Audio.Gain(Math.Min(rise, loudness.Peak + LimiterWork - Audio.Decibels(sound.Peak()))));
        Limiter.Apply(sound, loudness.Peak);
        return sound;
    }

    private static void CutRumble(Audio audio)
    {
        foreach (var channel in new[] { audio.Left, audio.Right })
        {
            var filter = new Filter(LowestHz, 0.7);
            // Warms the filter up with the last quarter, so that its state at the first sample
            // fits the seam.
            if (audio.Loop)
                for (var i = channel.Length * 3 / 4; i < channel.Length; i++) filter.Run(channel[i]);
            for (var i = 0; i < channel.Length; i++)
            {
                filter.Run(channel[i]);
                channel[i] = (float)filter.High;
            }
        }
    }
}
