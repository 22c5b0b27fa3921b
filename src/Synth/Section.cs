namespace Varrow.Synth;

/// <summary>Some bars of a score: what each voice plays in them, one text for each bar.</summary>
internal sealed class Section(int bars)
{
    public const string Chords = "chords";

    public int Bars { get; } = bars;
    private Dictionary<string, string[]> Lines { get; init; } = [];
    private Dictionary<string, double> Gains { get; init; } = [];

    public Section Copy() => new(Bars) { Lines = new(Lines), Gains = new(Gains) };

    public double GainOf(string voice) => Gains.GetValueOrDefault(voice);

    /// <summary>"gain drums -3" sets a level, "tune rest" silences, "tune@5 ..." writes from bar 5 on, "tune = flute 12" copies.</summary>
    public void Write(string key, string body)
    {
        if (key == "gain")
        {
            var words = Notation.Words(body);
            Gains[words[0]] = Notation.Number(words[1]);
            return;
        }
        var at = key.IndexOf('@');
        var from = at < 0 ? 0 : Notation.Whole(key[(at + 1)..]) - 1;
        if (at >= 0) key = key[..at];
        if (body == "rest")
        {
            Lines.Remove(key);
            return;
        }
        string[] bars = body[0] == '=' ? [body] : [.. body.Split('|').Select(bar => bar.Trim())];
        for (var i = 1; i < bars.Length; i++)
            if (bars[i] == "%") bars[i] = bars[i - 1];
        if (from > 0) bars = Patch(Lines.GetValueOrDefault(key, ["."]), from, bars);
        else if (body[0] != '=' && Bars % bars.Length != 0) throw new FormatException($"'{key}' has {bars.Length} bars in a section of {Bars}: {body}");
        Lines[key] = bars;
    }

    private string[] Patch(string[] old, int from, string[] bars) =>
        [.. Enumerable.Range(0, Bars).Select(i => i >= from && i - from < bars.Length ? bars[i - from] : old[i % old.Length])];

    /// <summary>What a voice plays, and by how many semitones it is moved; null when it rests.</summary>
    public (string[] Bars, int Shift)? LineOf(string voice)
    {
        if (!Lines.TryGetValue(voice, out var line)) return null;
        if (line[0][0] != '=') return (line, 0);
        var copy = Notation.Words(line[0]);
        return (Lines[copy[1]], copy.Length > 2 ? Notation.Whole(copy[2]) : 0);
    }

    /// <summary>Cuts a bar evenly among its words; "[a b]" cuts one place again.</summary>
    public static IEnumerable<(double At, double Length, string Word)> Cut(string bar, double at, double length)
    {
        var words = new List<string>();
        var depth = 0;
        var word = "";
        foreach (var c in bar + " ")
        {
            if (c == '[') depth++;
            if (c == ']') depth--;
            if (!char.IsWhiteSpace(c) || depth > 0) word += c;
            else if (word.Length > 0)
            {
                words.Add(word);
                word = "";
            }
        }
        for (var i = 0; i < words.Count; i++)
        {
            double start = at + length * i / words.Count, share = length / words.Count;
            if (words[i][0] != '[') yield return (start, share, words[i]);
            else foreach (var part in Cut(words[i][1..^1], start, share)) yield return part;
        }
    }
}
