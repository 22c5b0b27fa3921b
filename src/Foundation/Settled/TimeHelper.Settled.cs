/*
 * Formats seconds as clock text or as words. SpanOf supplies the hours, minutes and seconds, and
 * for positive input showFull keeps hours that are zero.
 */
using System.Globalization;

namespace Varrow.Foundation;

public static partial class TimeHelper
{
    public static string FormatHHMMssMs(float seconds, bool showFull)
    {
        if (seconds <= 0) return showFull ? "00:00:00:000" : "";
        var time = SpanOf(seconds);
        if (showFull || time.Hours > 0) return time.ToString(@"hh\:mm\:ss\:fff", CultureInfo.InvariantCulture);
        // Without showFull, 65.5 seconds gives "01:05:500" and 5.5 gives "05:500".
        return time.ToString(time.Minutes > 0 ? @"mm\:ss\:fff" : @"ss\:fff", CultureInfo.InvariantCulture);
    }

    /// <summary>1 Hour 5 Minutes 3 Seconds.</summary>
    public static string FormatHMsFull(float seconds, bool showFull)
    {
        if (seconds <= 0) return "";
        var time = SpanOf(seconds);
        // With showFull, 65 seconds gives "0 Hour 1 Minute 5 Seconds"; without it the text starts
        // at the minute.
        var hours = showFull && time.Hours == 0 ? "0 Hour" : Named(time.Hours, "Hour");
        return string.Join(' ', new[] { hours, Named(time.Minutes, "Minute"), Named(time.Seconds, "Second") }.Where(part => part.Length > 0));
    }

    private static string Named(int value, string unit) => value > 0 ? $"{value} {unit}{(value == 1 ? "" : "s")}" : "";
}
