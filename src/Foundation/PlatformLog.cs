namespace Varrow.Foundation;

/// <summary>The running game's log, written whatever the developer's log switch says.</summary>
public static class PlatformLog
{
    public static void Info(string text) => Find()?.Info(text);
    public static void Warning(string text) => Find()?.Warning(text);
    public static void Error(string text) => Find()?.Error(text);

    /// <summary>Plain values are also used where no game runs.</summary>
    private static Log? Find() => World.IsRunningHere ? World.Current.Log : null;
}
