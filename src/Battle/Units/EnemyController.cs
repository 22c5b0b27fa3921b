/*
 * Specialises a unit as an enemy: resetting also selects the enemy animations, and its death
 * raises an event with its record's id.
 */
namespace Varrow.Battle;

public class EnemyController : GameCharacterController
{
    public override GameCharacterController resetCharacter()
    {
        base.resetCharacter();
        getAnimationController().setAnimCfg(AnimCfg.ENEMY_CONFIG);
        return this;
    }

    public override void onKilled(GameCharacterController? pKiller) => TGame.raiseEvent(new EnemyKilledEvent(getData().getId()));
}
