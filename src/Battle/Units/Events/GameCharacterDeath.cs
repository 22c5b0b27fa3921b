namespace Varrow.Battle;

/// <summary>Never raised for the king.</summary>
public sealed class GameCharacterDeath(GameCharacterController character) : GameEvent
{
    public readonly GameCharacterController character = character;
}
