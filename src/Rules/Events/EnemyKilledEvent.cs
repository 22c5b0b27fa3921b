/*
 * Carries the id that goes with the killed enemy.
 */
namespace Varrow.Rules;

public sealed class EnemyKilledEvent(int id) : GameEvent
{
    public readonly int id = id;
}
