/*
 * Sorts the words of a line under the keywords before them and hands them out by position, with
 * the caller's default for what was not written.
 */
namespace Varrow.Synth;

/// <summary>Words behind a keyword: "env 2 0 80" gives env = [2, 0, 80].</summary>
internal sealed class Options
{
    private readonly Dictionary<string, List<string>> values = [];

    public Options(IEnumerable<string> words, string known)
    {
        var keys = known.Split(' ');
        List<string>? current = null;
        foreach (var word in words)
        {
            // A repeated keyword starts a new list and drops the earlier one. Only words before
            // the first keyword are refused; later ones become values.
            if (keys.Contains(word)) values[word] = current = [];
            else if (current != null) current.Add(word);
            else throw new FormatException($"'{word}' is no keyword; known are: {known}");
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string Word(string key, string otherwise, int index = 0) =>
        values.TryGetValue(key, out var words) && index < words.Count ? words[index] : otherwise;

    /// <summary>
    /// With "env 2", index 2 is missing and gives the default; a word that is no number throws.
    /// </summary>
    public double Number(string key, double otherwise, int index = 0) =>
        values.TryGetValue(key, out var words) && index < words.Count ? Notation.Number(words[index]) : otherwise;
}
