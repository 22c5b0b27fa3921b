namespace Varrow.Rules;

/// <summary>Also raised when a pet is unlocked.</summary>
public sealed class PetRankUpEvent(int pId) : GameEvent
{
    public readonly int id = pId;
}
