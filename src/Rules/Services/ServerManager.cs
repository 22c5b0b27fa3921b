namespace Varrow.Rules;

/// <summary>The game's server. There is none to reach yet, and it knows no calendar.</summary>
public static class ServerManager
{
    public static void Init() { }
    public static void Login(string pGameServiceId, string pEmail, string pDisplayName, Action? pOnFinished) { }

    /// <summary>The server's clock; null while it is unknown.</summary>
    public static DateTime? GetCurrentTime() => TGame.newInstance().getTimeManager().getNow();

    /// <summary>The seasonal event that runs now, one of the EVENT_ ids.</summary>
    public static int GetCurrentEvent() => IDs.EVENT_NONE;
}
