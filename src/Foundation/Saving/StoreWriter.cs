namespace Varrow.Foundation;

/// <summary>The saved game could not be written. It comes once, until a write has worked again.</summary>
/// <param name="reason">In the words of the machine.</param>
public sealed class SaveFailedEvent(string reason) : GameEvent
{
    public readonly string reason = reason;
}

/// <summary>Writes to the disk, which may be full or gone. The game goes on then, and tells the player.</summary>
public sealed class StoreWriter
{
    private bool hasFailed;

    private static StoreWriter Current => World.Current.Singleton(static () => new StoreWriter());

    /// <summary>False when nothing was written.</summary>
    public static bool Try(Action write)
    {
        var writer = Current;
        try
        {
            write();
            writer.hasFailed = false;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (writer.hasFailed) return false;
            writer.hasFailed = true;
            PlatformLog.Warning($"The game cannot be saved: {e.Message}");
            TGame.raiseEvent(new SaveFailedEvent(e.Message));
            return false;
        }
    }
}
