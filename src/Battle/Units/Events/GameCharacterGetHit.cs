namespace Varrow.Battle;

/// <summary>The unit took a hit and lives.</summary>
public sealed class GameCharacterGetHit(GameCharacterController character) : GameEvent
{
    public readonly GameCharacterController character = character;
}
