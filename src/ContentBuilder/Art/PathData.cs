using System.Text.RegularExpressions;

namespace Varrow.ContentBuilder;

/// <summary>Checks the letters and numbers of paths: what draws them leaves out without a word what it does not understand.</summary>
internal static partial class PathData
{
    public static bool IsGood(string path)
    {
        var command = ' ';
        int end = 0, numbers = 0;
        foreach (var token in Token().EnumerateMatches(path))
        {
            end = token.Index + token.Length;
            if (!char.IsAsciiLetter(path[end - 1]))
            {
                numbers++;
                continue;
            }
            if (!IsWhole(command, numbers)) return false;
            (command, numbers) = (path[end - 1], 0);
        }
        return command != ' ' && IsWhole(command, numbers) && string.IsNullOrWhiteSpace(path[end..]);
    }

    /// <summary>A command may be repeated by giving its numbers again.</summary>
    private static bool IsWhole(char command, int numbers) => char.ToUpperInvariant(command) switch
    {
        ' ' or 'Z' => numbers == 0,
        'H' or 'V' => numbers > 0,
        'M' or 'L' or 'T' => numbers > 0 && numbers % 2 == 0,
        'S' or 'Q' => numbers > 0 && numbers % 4 == 0,
        'C' => numbers > 0 && numbers % 6 == 0,
        _ => numbers > 0 && numbers % 7 == 0,
    };

    [GeneratedRegex(@"\G[\s,]*(?:[MLHVCSQTAZ]|[-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Token();
}
