namespace Varrow.Rules;

/// <summary>The seasonal events. One of them counts at a time: the first that runs when it is chosen, or is still to come.</summary>
public sealed class EventCalendar
{
    /// <summary>Seconds to an event of which nothing is known.</summary>
    public const double FarAway = 300000;

    internal const string ValueType = "event_datetime";

    /// <summary>What the keys of the server's entries contain.</summary>
    private static readonly (string Name, int Event)[] Names =
    [
        ("event_new_year", IDs.EVENT_NEW_YEAR), ("event_valentine", IDs.EVENT_VALENTINE), ("event_easter", IDs.EVENT_EASTER),
        ("event_halloween", IDs.EVENT_HALLOWEEN), ("event_christmas", IDs.EVENT_CHRISTMAS),
    ];

    private List<EventDate> mEventDates = [];
    private EventDate? mHighlightEvent;

    public static string NameOf(int eventId) => Array.Find(Names, name => name.Event == eventId).Name;

    /// <summary>A date that cannot be read is the earliest there is. A server may leave anything out.</summary>
    public void Fill(IEnumerable<ConfigDefinition> configs)
    {
        var dates = new List<EventDate>();
        foreach (var config in configs)
        {
            if (config is not { key: { } key, valueType: ValueType }) continue;
            var name = Array.Find(Names, name => key.Contains(name.Name, StringComparison.Ordinal));
            if (name.Event == IDs.EVENT_NONE) continue;
            TimeHelper.TryParse(config.value1, out var start);
            TimeHelper.TryParse(config.value2, out var end);
            dates.Add(new EventDate(name.Event, start, end));
        }
        mEventDates = [.. dates.OrderBy(static date => date.start)];
    }

    /// <summary>Chooses the event that counts from now on.</summary>
    public void Highlight(DateTime now) => mHighlightEvent = mEventDates.Find(date => date.start < now && now < date.end || date.start > now) ?? mHighlightEvent;

    /// <summary>Chooses again once the event that counted is over. The last one stays.</summary>
    public void Follow(DateTime now)
    {
        if (mHighlightEvent?.end < now) Highlight(now);
    }

    /// <summary>The event that runs, one of the EVENT_ ids.</summary>
    public int GetCurrentEvent(DateTime now) => mHighlightEvent is { } date && date.start < now && now <= date.end ? date.eventId : IDs.EVENT_NONE;

    /// <summary>Seconds to its end; 0 when nothing is known of it.</summary>
    public double GetCountdownOfEvent(int eventId, DateTime now) => Find(eventId, now) is { } date ? (date.end - now).TotalSeconds : 0;

    /// <summary>Seconds to its start, below 0 once it runs.</summary>
    public double GetCountdownToNextEvent(int eventId, DateTime now) => Find(eventId, now) is { } date ? (date.start - now).TotalSeconds : FarAway;

    private EventDate? Find(int eventId, DateTime now) =>
        mHighlightEvent == null || mHighlightEvent.eventId == eventId ? mHighlightEvent : mEventDates.Find(date => date.eventId == eventId && date.start > now);
}
