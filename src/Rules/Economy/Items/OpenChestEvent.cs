namespace Varrow.Rules;

/// <summary>A chest gives its rewards.</summary>
public sealed class OpenChestEvent(int pId) : GameEvent
{
    public readonly int id = pId;
}
