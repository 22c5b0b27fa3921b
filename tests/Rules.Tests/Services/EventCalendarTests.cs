/*
 * Checks how EventCalendar chooses one event from a list of dated rows and counts down to its
 * start and end. Fill takes the rows, Highlight settles on an event for the time the game was
 * started, and the getters then compare that choice with the time they are given. The tests
 * therefore call them in this order and pass all times in.
 */
using System.Globalization;

namespace Varrow.Rules.Tests;

public class EventCalendarTests
{
    private const int Christmas = IDs.EVENT_CHRISTMAS, NewYear = IDs.EVENT_NEW_YEAR;

    /// <summary>
    /// The rows are not in order of time, and only the first two can count: the others have a month
    /// 13, a key that names no known event, and a wrong valueType.
    /// </summary>
    private static readonly ConfigDefinition[] Winter =
    [
        Date("event_new_year_x", "12/28/2026 00:00:00", "01/05/2027 00:00:00"),
        Date("my_event_christmas", "12/20/2026 00:00", "12/31/2026 00:00"),
        Date("event_halloween", "10/20/2026 00:00", "13/31/2026 00:00"),
        Date("event_of_nothing", "01/01/2026 00:00", "12/31/2026 00:00"),
        Date("event_easter", "01/01/2026 00:00", "12/31/2026 00:00") with { valueType = "text" },
    ];

    private static ConfigDefinition Date(string key, string start, string end) => new() { key = key, value1 = start, value2 = end, valueType = "event_datetime" };
    private static DateTime At(string time) => DateTime.Parse(time, CultureInfo.InvariantCulture);

    /// <summary>Which event runs, when the game was started at one time and is looked at later.</summary>
    [Theory]
    [InlineData("2026-12-29", "2026-12-29", Christmas)]         // the earlier one, although both run
    [InlineData("2026-12-29", "2026-12-31", Christmas)]         // its end belongs to it
    [InlineData("2026-12-29", "2026-12-31 00:00:01", 0)]        // nothing takes its place before the next start
    [InlineData("2026-12-31", "2026-12-31 00:00:01", NewYear)]
    [InlineData("2026-12-19 22:00", "2026-12-19 23:59", 0)]
    [InlineData("2026-12-19 22:00", "2026-12-20 00:01", Christmas)]
    [InlineData("2026-12-20", "2026-12-20 00:01", NewYear - NewYear)]   // begins this very second: the next one is waited for
    [InlineData("2027-02-01", "2027-02-01", 0)]
    public void One_event_counts_in_a_run(string started, string now, int running)
    {
        var calendar = new EventCalendar();
        calendar.Fill(Winter);
        calendar.Highlight(At(started));
        Assert.Equal(running, calendar.GetCurrentEvent(At(now)));
    }

    [Fact]
    public void Countdowns_know_what_runs_and_what_is_still_to_come()
    {
        var calendar = new EventCalendar();
        calendar.Fill(Winter);
        // Before Highlight nothing is chosen, so even an event whose dates include this day has no
        // countdown.
        Assert.Equal((0, EventCalendar.FarAway), Times(Christmas, "2026-12-29"));
        calendar.Highlight(At("2026-12-19 22:00"));
        // From 22:00 on the 19th it is 2 hours to the start on the 20th, and 11 days more to the
        // end on the 31st.
        Assert.Equal((11 * 86400 + 7200, 7200), Times(Christmas, "2026-12-19 22:00"));
        Assert.Equal((16 * 86400 + 7200, 8 * 86400 + 7200), Times(NewYear, "2026-12-19 22:00"));
        // New Year is open on the 29th, but Christmas was chosen at the start of the run, so there
        // is no time left to show.
        Assert.Equal((0, EventCalendar.FarAway), Times(NewYear, "2026-12-29"));
        Assert.Equal((0, EventCalendar.FarAway), Times(IDs.EVENT_VALENTINE, "2026-12-29"));

        (double, double) Times(int id, string now) => (calendar.GetCountdownOfEvent(id, At(now)), calendar.GetCountdownToNextEvent(id, At(now)));
    }
}
