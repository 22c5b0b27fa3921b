namespace Varrow.Foundation;

public static class TimeExtension
{
    /// <summary>Whole seconds since the first of January 1970.</summary>
    public static long ConvertToTimestamp(this DateTime value) => (long)(value - DateTime.UnixEpoch).TotalSeconds;
}
