using System.Globalization;

namespace Varrow.Foundation;

/// <summary>Texts of countdowns, bounds of weeks and months, and the dates of the game server.</summary>
public static partial class TimeHelper
{
    /// <summary>The server's clock is ahead of UTC by this.</summary>
    private static readonly TimeSpan ServerOffset = TimeSpan.FromHours(7);

    // A 12-hour clock needs its AM or PM: without it 12:30 would be read as half past midnight.
    private static readonly string[] ServerFormats =
        ["MM/dd/yyyy HH:mm:ss", "MM/dd/yyyy hh:mm:ss tt", "MM/dd/yyyy hh:mm:ss tt zzz", "MM/dd/yyyy HH:mm"];

    /// <summary>01:02:05, 01:05 or 05. Whole days are dropped: use <see cref="FormatDayHHMMss"/> from 24 hours on.</summary>
    public static string FormatHHMMss(double seconds, bool showFull)
    {
        if (seconds <= 0) return showFull ? "00:00:00" : "";
        var time = SpanOf(seconds);
        if (showFull || time.Hours > 0) return time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        return time.ToString(time.Minutes > 0 ? @"mm\:ss" : "ss", CultureInfo.InvariantCulture);
    }

    /// <summary>2 days 01:02:05. Whole days alone end with a space, unless only days are shown.</summary>
    public static string FormatDayHHMMss(float seconds, bool showFull, bool showOnlyDay)
    {
        if (seconds <= 0) return "";
        var time = SpanOf(seconds);
        var days = time.Days == 0 ? "" : $"{time.Days} {(time.Days == 1 ? "day" : "days")}";
        if (showOnlyDay && time.Days > 0) return days;
        if (!showFull && time.Days == 0) return time.ToString(time.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
        if (days.Length > 0) days += " ";
        return time is { Hours: 0, Minutes: 0, Seconds: 0 } ? days : days + time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
    }

    /// <summary>1d2h: the parts that are not 0.</summary>
    public static string FormatDHMs(float seconds)
    {
        if (seconds <= 0) return "";
        var time = SpanOf(seconds);
        return Part(time.Days, "d") + Part(time.Hours, "h") + Part(time.Minutes, "m") + Part(time.Seconds, "s");
    }

    /// <summary>1h0m5s, 5m3s or 3s. Whole days are dropped.</summary>
    public static string FormatHMs(float seconds, bool showFull)
    {
        if (seconds <= 0) return "";
        var time = SpanOf(seconds);
        if (showFull || time.Hours > 0) return $"{time.Hours}h{time.Minutes}m{time.Seconds}s";
        return $"{Part(time.Minutes, "m")}{time.Seconds}s";
    }

    /// <summary>Midnight at the start of a weekday, 1 Monday to 7 Sunday. A Sunday belongs to the week that starts the day after.</summary>
    public static DateTime GetStartTimeOfWeekDay(DateTime pDate, int pDay)
    {
        if (pDay is < 1 or > 7) pDay = 7;
        return pDate.Date.AddDays(pDay - (int)pDate.DayOfWeek);
    }

    public static DateTime GetEndTimeOfWeekDay(DateTime pDate, int pDay) => GetStartTimeOfWeekDay(pDate, pDay).AddDays(1);
    public static DateTime GetStartTimeOfMonth(DateTime pDate) => pDate.Date.AddDays(1 - pDate.Day);
    public static DateTime GetEndTimeOfMonth(DateTime pDate) => GetStartTimeOfMonth(pDate).AddMonths(1);

    /// <summary>What the player's clock shows now, if nobody has turned it since the game started.</summary>
    public static DateTime GetLocalTime() => TimeZoneInfo.ConvertTimeFromUtc(TGame.newInstance().getTimeManager().getNow(), TimeZoneInfo.Local);

    public static DateTime ConvertToServerTime(DateTime pUtc) => pUtc + ServerOffset;

    /// <summary>What the player's clock shows at a moment of the server's clock.</summary>
    public static DateTime ConvertToLocalTime(DateTime pServerTime) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(pServerTime - ServerOffset, DateTimeKind.Utc), TimeZoneInfo.Local);

    /// <summary>Reads a date text of the server as its clock shows it; the smallest date when it is none.</summary>
    public static bool TryParse(string? pServerTime, out DateTime pTime)
    {
        var isDate = DateTimeOffset.TryParseExact(pServerTime, ServerFormats, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var read);
        pTime = isDate ? read.DateTime : DateTime.MinValue;
        return isDate;
    }

    private static TimeSpan SpanOf(double seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * TimeUtils.MILLISECONDS_PER_SECOND));
    private static string Part(int value, string unit) => value > 0 ? $"{value}{unit}" : "";
}
