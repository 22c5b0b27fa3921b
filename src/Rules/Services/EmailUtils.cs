using System.Globalization;

namespace Varrow.Rules;

/// <summary>Prepares mails to the game's makers. The player's mail program shows them; the player sends them.</summary>
public static class EmailUtils
{
    /// <summary>Longer links are not opened everywhere.</summary>
    private const int LongestMessage = 1200;

    private static IPlatform Platform => World.Current.Services.Platform;

    public static void SendEmailByDefaultApp(string pSubject, string pBody, string pEmailTo, IReadOnlyCollection<string>? pCCTo)
    {
        var copies = pCCTo is { Count: > 0 } ? $"&cc={string.Join(';', pCCTo)}" : "";
        Platform.OpenLink($"mailto:{pEmailTo}?subject={EscapeURL(pSubject)}&body={EscapeURL(pBody)}{copies}");
    }

    public static string EscapeURL(string text) => Uri.EscapeDataString(text);

    public static string CreateEmailReportSubject()
    {
        var now = TimeZoneInfo.ConvertTimeFromUtc(World.Current.Services.RealTime.Utc, TimeZoneInfo.Local);
        return "VARROW_CRASH_" + now.ToString("MM'_'dd'_'yyyy_HH'_'mm'_'ss.fff", CultureInfo.InvariantCulture);
    }

    public static string CreateEmailFeedbackSubject() => $"VARROW FEEDBACK Version: {Platform.Version}";

    public static string CreateEmailReportContent(string message, string userId) => $"""



        -------- PLEASE DO NOT MODIFY THIS ----------
        OS: {Platform.SystemName}
        Version: {Platform.Version}
        UserId: {userId}
        ---------------------------------------
        {message[..Math.Min(message.Length, LongestMessage)]}


        """;
}
