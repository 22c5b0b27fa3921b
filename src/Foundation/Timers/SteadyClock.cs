namespace Varrow.Foundation;

/// <summary>
/// Time as it really passes, also while the game is closed. Within a run it follows the machine's steady counter and
/// hears nothing of changed clocks. Between runs it adds what the machine's UTC says has passed since it was last noted;
/// a clock that went back adds nothing. A machine with an empty battery may begin long ago: this clock never does.
/// </summary>
public sealed class SteadyClock
{
    /// <summary>Everything is counted from here, and before it nothing counts.</summary>
    public static readonly DateTime DayZero = new(2017, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private const string StoreKey = "steadyClock";

    private readonly IRealTime machine;
    private readonly IKeyValueStore store;
    private readonly TimeSpan counterAtStart;
    private readonly DateTime utcAtStart;
    private readonly DateTime nowAtStart;

    public SteadyClock(WorldServices services)
    {
        machine = services.RealTime;
        store = services.Store;
        counterAtStart = machine.SinceStart;
        utcAtStart = machine.Utc;
        nowAtStart = Continue(utcAtStart);
        Note();
    }

    /// <summary>For differences: close to UTC, and never earlier than before.</summary>
    public DateTime Now => nowAtStart + Running;

    /// <summary>For the calendar: what the machine had when the game started, and the time since.</summary>
    public DateTime Utc => utcAtStart + Running;

    /// <summary>Keeps the moment for the next run; it reaches the disk with the next save.</summary>
    public void Note() => store.SetString(StoreKey, $"{NumberText.Of(Now.Ticks)},{NumberText.Of(machine.Utc.Ticks)}");

    private TimeSpan Running => machine.SinceStart - counterAtStart;

    private DateTime Continue(DateTime utc)
    {
        var noted = (store.GetString(StoreKey) ?? "").Split(',');
        if (noted.Length != 2 || !NumberText.TryLong(noted[0], out var now) || !NumberText.TryLong(noted[1], out var machineThen)) return NotBeforeDayZero(utc);
        // Once the machine knows the time again, the years by which it was wrong have not passed.
        var wasSet = machineThen < DayZero.Ticks && utc >= DayZero;
        var ticks = now + Math.Max(0, utc.Ticks - (wasSet ? now : machineThen));
        return NotBeforeDayZero(ticks >= 0 && ticks < DateTime.MaxValue.Ticks / 2 ? new DateTime(ticks, DateTimeKind.Utc) : utc);
    }

    private static DateTime NotBeforeDayZero(DateTime time) => time < DayZero ? DayZero : time;
}
