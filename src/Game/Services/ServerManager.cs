namespace Varrow.Game;

/// <summary>Knows no calendar yet.</summary>
public static class ServerManager
{
    /// <summary>The seasonal event that runs now, one of the EVENT_ ids.</summary>
    public static int GetCurrentEvent() => IDs.EVENT_NONE;
}
