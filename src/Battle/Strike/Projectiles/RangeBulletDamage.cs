/*
 * Passes the carried hit to the struck unit, then shows the effect; striking the ground does no
 * damage.
 */
namespace Varrow.Battle;

/// <summary>The bullet delivers the hit it carries.</summary>
public sealed class RangeBulletDamage(AttackInfo pAttackInfo) : RangeBulletAction(pAttackInfo)
{
    public override void onHitTarget(ProjectileBulletController pBullet, GameCharacterController pTarget)
    {
        pTarget.getHit(attackInfo!.Value, false);
        pBullet.showHitFx(pTarget, false);
    }
}
