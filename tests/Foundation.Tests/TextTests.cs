/*
 * Checks how durations, dates, large numbers and letter case are turned into text or read from it.
 * Each test feeds fixed values to static helpers and compares exact results, so a changed space or
 * a rounded digit fails. No state is shared and the tests need no order.
 */
namespace Varrow.Foundation.Tests;

public class TextTests
{
    private const float OfAll = 90061;      // a day, an hour, a minute and a second

    /// <summary>
    /// The flag of FormatHHMMss keeps empty leading units: 0 with true gives 00:00:00, while 5 with
    /// false gives just 05. Whole days drop out there, so 86405 shows as 00:00:05. In
    /// FormatDayHHMMss the last flag decides whether the space after the days stays when no time
    /// follows.
    /// </summary>
    [Fact]
    public void Durations()
    {
        (string Shown, string Expected)[] texts =
        [
            (TimeHelper.FormatHHMMss(3725, false), "01:02:05"),
            (TimeHelper.FormatHHMMss(65, false), "01:05"),
            (TimeHelper.FormatHHMMss(5, false), "05"),
            (TimeHelper.FormatHHMMss(0, true), "00:00:00"),
            (TimeHelper.FormatHHMMss(86405, true), "00:00:05"),
            (TimeHelper.FormatDayHHMMss(OfAll, false, false), "1 day 01:01:01"),
            (TimeHelper.FormatDayHHMMss(172800, false, false), "2 days "),
            (TimeHelper.FormatDayHHMMss(172800, false, true), "2 days"),
            (TimeHelper.FormatDayHHMMss(65, false, true), "01:05"),
            (TimeHelper.FormatDHMs(OfAll), "1d1h1m1s"),
            (TimeHelper.FormatHMs(3605, false), "1h0m5s"),
            (TimeHelper.FormatHMs(65, false), "1m5s"),
        ];
        Assert.All(texts, text => Assert.Equal(text.Expected, text.Shown));
    }

    /// <summary>
    /// Both 24-hour and AM/PM times are read, 12:30 AM being hour 0. An offset is accepted but does
    /// not shift the hour, and a date that begins with the year is refused.
    /// </summary>
    [Theory]
    [InlineData("12/25/2023 20:30:00", 20)]
    [InlineData("12/25/2023 12:30:00", 12)]
    [InlineData("12/25/2023 12:30:00 AM", 0)]
    [InlineData("12/25/2023 08:30:00 PM", 20)]
    [InlineData("12/25/2023 08:30:00 PM +07:00", 20)]
    [InlineData("2023-12-25 20:30:00", null)]
    public void Server_dates(string text, int? hour)
    {
        Assert.Equal(hour != null, TimeHelper.TryParse(text, out var time));
        // After a refusal the out value is the default date.
        Assert.Equal(hour == null ? default : new DateTime(2023, 12, 25, hour.Value, 30, 0), time);
    }

    [Fact]
    public void Weeks_start_on_Monday_and_Sunday_looks_ahead()
    {
        var sunday = new DateTime(2026, 3, 1, 15, 0, 0);
        Assert.Equal(new DateTime(2026, 3, 2), TimeHelper.GetStartTimeOfWeekDay(sunday, 1));
        // Asked on a Sunday for day 7, the helper gives the next Sunday, not the same day.
        Assert.Equal(new DateTime(2026, 3, 8), TimeHelper.GetStartTimeOfWeekDay(sunday, 7));
        // The end of a day is the midnight after it: on Wednesday 4 March, Tuesday's end is that
        // day at 00:00, already past.
        Assert.Equal(new DateTime(2026, 3, 4), TimeHelper.GetEndTimeOfWeekDay(sunday.AddDays(3), 2));
        Assert.Equal(new DateTime(2027, 1, 1), TimeHelper.GetEndTimeOfMonth(new DateTime(2026, 12, 31)));
    }

    /// <summary>
    /// The second argument counts all digits shown, not decimals, and the rest is cut without
    /// rounding: 999999 stays 999K instead of becoming 1.00M. Below a thousand the fraction is
    /// dropped.
    /// </summary>
    [Theory]
    [InlineData(1234567, 3, "1.23M")]
    [InlineData(1000000, 3, "1.00M")]
    [InlineData(12345, 3, "12.3K")]
    [InlineData(999999, 3, "999K")]
    [InlineData(-5000, 1, "-5K")]
    [InlineData(-5000, 3, "-5.00K")]
    [InlineData(0.5, 3, "0")]
    [InlineData(999.4, 3, "999")]
    [InlineData(1e16, 3, "10.0AA")]
    public void Short_numbers_are_cut(float value, int digits, string expected) => Assert.Equal(expected, Utils.formatUnit(value, digits));

    [Fact]
    public void Short_numbers_from_digits()
    {
        Assert.Equal("0", Utils.formatUnit("", 3));
        Assert.Equal("999", Utils.formatUnit("999.75", 3));
        // This is 10 to the power 93, far above the largest float of about 3.4e38, so the text has
        // to be handled digit by digit.
        Assert.Equal("1.00AAA", Utils.formatUnit("1" + new string('0', 93), 3));
    }

    [Fact]
    public void Letter_case()
    {
        Assert.Equal("The king. He marches.", "THE KING. HE MARCHES.".ToSentenceCase());
        Assert.Equal("The King", "the king".ToCapitalizeEachWord());
    }
}
