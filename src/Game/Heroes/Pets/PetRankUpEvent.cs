namespace Varrow.Game;

/// <summary>Also raised when a pet is unlocked.</summary>
public sealed class PetRankUpEvent(int pId) : GameEvent
{
    public readonly int id = pId;
}
