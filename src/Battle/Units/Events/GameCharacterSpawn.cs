/*
 * Hands the listeners of this event the unit it concerns.
 */
namespace Varrow.Battle;

public sealed class GameCharacterSpawn(GameCharacterController character) : GameEvent
{
    public readonly GameCharacterController character = character;
}
