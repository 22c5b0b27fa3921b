namespace Varrow.Battle;

/// <summary>A boss has fallen whom the player had never beaten.</summary>
public sealed class NewRecordEvent(int stage) : GameEvent
{
    /// <summary>The way there is open for the first time.</summary>
    public readonly int stage = stage;
}
