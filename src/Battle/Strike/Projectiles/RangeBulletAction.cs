namespace Varrow.Battle;

/// <summary>What a bullet does where it strikes. Skills put callbacks of their own in place of the two.</summary>
public class RangeBulletAction
{
    public Action<ProjectileBulletController, GameCharacterController> hitTargetAction;
    public Action<ProjectileBulletController> hitGroundAction;
    public AttackInfo? attackInfo;

    public RangeBulletAction(AttackInfo? pAttackInfo)
    {
        attackInfo = pAttackInfo;
        hitTargetAction = onHitTarget;
        hitGroundAction = onHitGround;
    }

    public virtual void onHitTarget(ProjectileBulletController pBullet, GameCharacterController pTarget) { }
    public virtual void onHitGround(ProjectileBulletController pBullet) { }
    public virtual List<GameCharacterController> getTargetList(GameCharacterController pHero) => pHero.getOpponentArmy();
}
