/*
 * Reports an enemy's death as an EnemyKilledEvent with the enemy's id; the killer is not passed
 * on.
 */
namespace Varrow.Game;

public class EnemyController : GameCharacterController
{
    public override void onKilled(GameCharacterController? pKiller) => TGame.raiseEvent(new EnemyKilledEvent(getData().getId()));
}
