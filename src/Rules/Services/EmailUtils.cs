/*
 * Builds the subjects and the report text for mails, and hands a finished mail to the platform as
 * a mailto link. Subject and body are escaped on the way, and the body is first cut to a length
 * that still fits once escaped.
 */
using System.Globalization;

namespace Varrow.Rules;

/// <summary>Prepares mails to the game's makers. The player's mail program shows them; the player sends them.</summary>
public static class EmailUtils
{
    /// <summary>Escaped. Windows opens no links above 2000 letters.</summary>
    private const int LongestBody = 1800;

    private static IPlatform Platform => World.Current.Services.Platform;

    /// <returns>False when the machine has no mail program.</returns>
    public static bool SendEmailByDefaultApp(string pSubject, string pBody, string pEmailTo, IReadOnlyCollection<string>? pCCTo)
    {
        var copies = pCCTo is { Count: > 0 } ? $"&cc={string.Join(';', pCCTo)}" : "";
        return Platform.OpenLink($"mailto:{pEmailTo}?subject={EscapeURL(pSubject)}&body={EscapeURL(Shorten(pBody))}{copies}");
    }

    public static string EscapeURL(string text) => Uri.EscapeDataString(text);

    public static string CreateEmailReportSubject() =>
        "VARROW_CRASH_" + TimeHelper.GetLocalTime().ToString("MM'_'dd'_'yyyy_HH'_'mm'_'ss.fff", CultureInfo.InvariantCulture);

    public static string CreateEmailFeedbackSubject() => $"VARROW FEEDBACK Version: {Platform.Version}";

    /// <summary>
    /// The system lines stand before the message, so when Shorten cuts a long body, the end of the
    /// message goes first.
    /// </summary>
    public static string CreateEmailReportContent(string message, string userId) => $"""



        -------- PLEASE DO NOT MODIFY THIS ----------
        OS: {Platform.SystemName}
        Version: {Platform.Version}
        UserId: {userId}
        ---------------------------------------
        {message}


        """;

    private static string Shorten(string text)
    {
        // Counts escaped letters but cuts the unescaped text: "a" counts 1, a blank becomes %20
        // and counts 3, so 1800 blanks are cut to 600. Going by whole runes keeps a surrogate pair
        // from being split.
        var (length, escaped) = (0, 0);
        foreach (var letter in text.EnumerateRunes())
        {
            escaped += EscapeURL(letter.ToString()).Length;
            if (escaped > LongestBody) break;
            length += letter.Utf16SequenceLength;
        }
        return text[..length];
    }
}
