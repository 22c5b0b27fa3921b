using System.Globalization;
using System.Text.RegularExpressions;

namespace Varrow.Foundation;

public static partial class StringExtension
{
    /// <summary>Capitals only at the start of each sentence.</summary>
    public static string ToSentenceCase(this string text) =>
        SentenceStart().Replace(text.ToLowerInvariant(), static start => start.Value.ToUpperInvariant());

    /// <summary>A capital at the start of each word; words in capitals stay.</summary>
    public static string ToCapitalizeEachWord(this string text) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(text);

    [GeneratedRegex(@"(^[a-z])|\.\s+(.)")]
    private static partial Regex SentenceStart();
}
