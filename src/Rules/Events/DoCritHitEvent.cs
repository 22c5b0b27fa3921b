namespace Varrow.Rules;

/// <summary>One of the player's units landed a critical hit.</summary>
public sealed class DoCritHitEvent(int id) : GameEvent
{
    public readonly int id = id;
}
