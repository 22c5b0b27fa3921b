/*
 * Holds constant factors between units of time, the larger ones built from the smaller. Months
 * count 30 days, so these values suit durations and not calendar dates.
 */
namespace Varrow.Foundation;

public static class TimeUtils
{
    public const int MONTHS_PER_YEAR = 12;
    public const int DAYS_PER_WEEK = 7;
    public const int DAYS_PER_MONTH = 30;
    public const int HOURS_PER_DAY = 24;
    public const int MINUTES_PER_HOUR = 60;

    public const int MILLISECONDS_PER_SECOND = 1000;
    public const int MICROSECONDS_PER_SECOND = 1000000;
    /// <summary>
    /// Long, because three seconds in nanoseconds already exceed the range of int.
    /// </summary>
    public const long NANOSECONDS_PER_SECOND = 1000000000;
    public const long MICROSECONDS_PER_MILLISECOND = 1000;
    public const long NANOSECONDS_PER_MICROSECOND = 1000;
    public const long NANOSECONDS_PER_MILLISECOND = 1000000;

    /// <summary>
    /// Float keeps about seven digits, so multiplying a long count by these factors loses its last
    /// digits.
    /// </summary>
    public const float SECONDS_PER_NANOSECOND = 1e-9f;
    public const float MICROSECONDS_PER_NANOSECOND = 1e-3f;
    public const float MILLISECONDS_PER_NANOSECOND = 1e-6f;
    public const float SECONDS_PER_MICROSECOND = 1e-6f;
    public const float MILLISECONDS_PER_MICROSECOND = 1e-3f;
    public const float SECONDS_PER_MILLISECOND = 1e-3f;

    public const int SECONDS_PER_MINUTE = 60;
    public const int SECONDS_PER_HOUR = 60 * SECONDS_PER_MINUTE;
    public const int SECONDS_PER_DAY = HOURS_PER_DAY * SECONDS_PER_HOUR;
    public const int SECONDS_PER_WEEK = DAYS_PER_WEEK * SECONDS_PER_DAY;
    /// <summary>
    /// 30 * 86,400 = 2,592,000. In milliseconds that is 2,592,000,000, too much for int, so widen
    /// to long before multiplying.
    /// </summary>
    public const int SECONDS_PER_MONTH = DAYS_PER_MONTH * SECONDS_PER_DAY;

    /// <summary>Twelve months of thirty days.</summary>
    public const int SECONDS_PER_YEAR = MONTHS_PER_YEAR * SECONDS_PER_MONTH;
}
