namespace Varrow.Rules;

/// <summary>The game's server. There is none to reach yet, and it knows no calendar.</summary>
public static class ServerManager
{
    public static void Init() { }
    public static void Login(string pGameServiceId, string pEmail, string pDisplayName, Action? pOnFinished) { }

    /// <summary>The server's clock; null while it is unknown.</summary>
    public static DateTime? GetCurrentTime() => TGame.newInstance().getTimeManager().getNow();

    /// <summary>The time and the calendar are known; until then, those who wait for them listen.</summary>
    public static bool Synced => true;
    public static Action? onInitialized { get => null; set { } }

    /// <summary>The seasonal event that runs now, one of the EVENT_ ids.</summary>
    public static int GetCurrentEvent() => IDs.EVENT_NONE;

    /// <summary>Seconds until the event ends, also when it has not begun yet; 0 when none is known.</summary>
    public static double GetCountdownOfEvent(int pEventId) => 0;

    /// <summary>Seconds until the event begins, below 0 once it has.</summary>
    public static double GetCountdownToNextEvent(int pEventId) => 300000;
}
