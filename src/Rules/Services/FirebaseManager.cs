namespace Varrow.Rules;

/// <summary>Counts what happens, and keeps a copy of the game in the cloud. The desktop has neither: nothing is sent.</summary>
public static class FirebaseManager
{
    /// <summary>The save text that was downloaded.</summary>
    public static string? cloudGameData => null;

    public static bool CanRestore() => false;

    /// <returns>0: not sent.</returns>
    public static int LogEvent(string pEventName, bool needLogin = false) => 0;
}
