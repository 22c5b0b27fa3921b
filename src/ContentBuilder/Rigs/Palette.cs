using System.Text.RegularExpressions;

namespace Varrow.ContentBuilder;

/// <summary>The named colours of all figures, each with its shade and its light.</summary>
public sealed partial class Palette
{
    public const string Path = "rigs/palette.txt";
    private const string White = "#FFFFFF";

    private readonly Dictionary<string, string[]> triples = [];

    public Palette(StepContext context)
    {
        if (context.Find(Path) is not { } file) return;
        var lines = file.ReadLines();
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (words.Length == 4 && words[1..].All(w => Color().IsMatch(w))) triples[words[0]] = [.. words[1..].Select(w => w.ToUpperInvariant())];
            else context.Report(file, i + 1, "A colour is a name, then base, shade and light as #RRGGBB.");
        }
    }

    public bool Has(string name) => triples.ContainsKey(name);

    /// <summary>Adds what must become what. White is left alone as a shade or light of others: eyes and glints stay white.</summary>
    public void AddSwap(Dictionary<string, string> swaps, string from, string to)
    {
        for (var i = 0; i < 3; i++)
            if (i == 0 || triples[from][i] != White || from == "white") swaps[triples[from][i]] = triples[to][i];
    }

    /// <summary>Swaps all colours in a piece of a drawing at once.</summary>
    public static string Swap(string text, Dictionary<string, string> swaps) =>
        swaps.Count == 0 ? text : Color().Replace(text, c => swaps.GetValueOrDefault(c.Value.ToUpperInvariant(), c.Value));

    [GeneratedRegex("#[0-9A-Fa-f]{6}(?![0-9A-Fa-f])")]
    private static partial Regex Color();
}
