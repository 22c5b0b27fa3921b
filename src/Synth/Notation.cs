using System.Globalization;

namespace Varrow.Synth;

/// <summary>How recipes and scores write headings, numbers and notes.</summary>
internal static class Notation
{
    public static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
    public static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    public static string[] Words(string line) => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Lines without comments, cut at their "= NAME" headings.</summary>
    public static IEnumerable<List<RecipeLine>> Entries(string file, IEnumerable<string> lines)
    {
        List<RecipeLine>? entry = null;
        foreach (var (index, raw) in lines.Index())
        {
            var comment = raw.StartsWith('#') ? 0 : raw.IndexOf(" # ", StringComparison.Ordinal);
            var line = (comment >= 0 ? raw[..comment] : raw).Trim();
            if (line.StartsWith("= ", StringComparison.Ordinal))
            {
                if (entry != null) yield return entry;
                entry = [];
                line = line[2..];
            }
            if (line.Length > 0) entry?.Add(new RecipeLine(file, index + 1, line));
        }
        if (entry != null) yield return entry;
    }

    /// <summary>"C#5" or "Eb4" as a key number (A4 = 69). A note without a number stays in the octave of the one before.</summary>
    public static bool TryKey(string text, ref int octave, out int key)
    {
        key = 0;
        if (text.Length == 0 || text[0] == '.') return false;
        var step = "c.d.ef.g.a.b".IndexOf(char.ToLowerInvariant(text[0]));
        if (step < 0) return false;
        var i = 1;
        for (; i < text.Length && text[i] is '#' or 'b'; i++) step += text[i] == '#' ? 1 : -1;
        if (i < text.Length)
        {
            if (!int.TryParse(text.AsSpan(i), CultureInfo.InvariantCulture, out var number)) return false;
            octave = number;
        }
        key = 12 * (octave + 1) + step;
        return true;
    }

    /// <summary>A note's name without its octave, or a fault.</summary>
    public static int PitchClass(string text)
    {
        var octave = 4;
        return TryKey(text, ref octave, out var key) ? key % 12 : throw new FormatException($"'{text}' is no note");
    }

    public static double Hz(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>"C5", "880", or a glide such as "C5>G5>C6". Steps move named notes along D E G A, which all music shares.</summary>
    public static double[] Glide(string text, int steps = 0)
    {
        int[] shared = [2, 4, 7, 9];
        var octave = 4;
        return text.Split('>').Select(part =>
        {
            if (!TryKey(part, ref octave, out var key)) return Number(part);
            var i = Array.IndexOf(shared, key % 12);
            if (i < 0) return Hz(key);
            i += steps + key / 12 * 4;
            return Hz(i / 4 * 12 + shared[i % 4]);
        }).ToArray();
    }
}
