namespace Varrow.Rules;

/// <summary>The only client of the game server: its clock, its calendar of events, the player's login and gift codes.</summary>
public sealed partial class ServerManager
{
    private readonly EventCalendar calendar = new();
    private DateTime? mStartServerTime;
    private TimeSpan mReceived;
    private bool syncedTime, syncedConfiguration;
    private PlayerDefinition? mPlayer;
    private Action? initialized;

    private static ServerManager Current => World.Current.Singleton(static () => new ServerManager());

    /// <summary>Clock and calendar have come. Whoever asks later looks at <see cref="Synced"/> first.</summary>
    public static Action? onInitialized { get => Current.initialized; set => Current.initialized = value; }

    public static bool SyncedTime => Current.syncedTime;
    public static bool SyncedConfiguration => Current.syncedConfiguration;
    public static bool Synced => SyncedTime && SyncedConfiguration;

    /// <summary>The server knows the player.</summary>
    public static bool Authorized => Current.mPlayer != null;
    public static PlayerDefinition? player => Current.mPlayer;

    /// <summary>Asks for what has not come yet.</summary>
    public static void Init()
    {
        if (!SyncedTime) GetDate(null);
        if (!SyncedConfiguration) GetConfigurations(null);
    }

    /// <summary>The time on the server, which goes on while the game is paused or the machine sleeps. Null while a real one has not told it.</summary>
    public static DateTime? GetCurrentTime()
    {
        if (DevSetting.Server is DevSetting.ServerType.None or DevSetting.ServerType.Localhost) return TimeHelper.GetLocalTime();
        var current = Current;
        if (current.mStartServerTime is { } start) return start + (World.Current.Services.RealTime.SinceStart - current.mReceived);
        GetDate(null);
        return null;
    }

    public static bool IsChristmas() => HasEvent(IDs.EVENT_CHRISTMAS);

    public static bool HasEvent() => GetCurrentEvent() != IDs.EVENT_NONE;
    public static bool HasEvent(int eventId) => eventId != IDs.EVENT_NONE && GetCurrentEvent() == eventId;

    /// <summary>The seasonal event that runs now, one of the EVENT_ ids.</summary>
    public static int GetCurrentEvent() => SyncedConfiguration && GetCurrentTime() is { } now ? CalendarOf(now).GetCurrentEvent(now) : IDs.EVENT_NONE;

    /// <summary>Seconds to the end of an event.</summary>
    public static double GetCountdownOfEvent(int eventId) => GetCurrentTime() is { } now ? CalendarOf(now).GetCountdownOfEvent(eventId, now) : 0;

    /// <summary>Seconds to the start of an event.</summary>
    public static double GetCountdownToNextEvent(int eventId) =>
        GetCurrentTime() is { } now ? CalendarOf(now).GetCountdownToNextEvent(eventId, now) : EventCalendar.FarAway;

    /// <summary>A game that is left open for days meets one season after the other.</summary>
    private static EventCalendar CalendarOf(DateTime now)
    {
        Current.calendar.Follow(now);
        return Current.calendar;
    }

    private void TellIfInitialized()
    {
        if (syncedTime && syncedConfiguration) initialized?.Invoke();
    }
}
