namespace Varrow.Game;

/// <summary>Hands over what happens to a service that counts it. The desktop has none: nothing is sent.</summary>
public static class FirebaseManager
{
    /// <returns>0: not sent.</returns>
    public static int LogEvent(string pEventName, bool needLogin = false) => 0;
}
