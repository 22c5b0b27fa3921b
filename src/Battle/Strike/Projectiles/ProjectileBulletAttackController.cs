/*
 * Turns an attack into a direct hit or a shot. init makes one pool per entry of bulletPrefabs, so
 * these have to be set before it runs. releaseDamage then hits the target itself or takes a bullet
 * from the first pool and sends it down the fireBullet overloads. These add in turn the aim point,
 * the muzzle and the flight values, and the last one computes the path and releases the bullet.
 * Other callers can obtain a bullet and enter at any overload.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Shoots the unit's bullets; close by it strikes at once.</summary>
public class ProjectileBulletAttackController : AttackController
{
    /// <summary>Places nobody exactly where it aims.</summary>
    private const float Scatter = 0.1f;
    private const float BehindOwner = 0.0001f;
    private const float UsualFlight = -1, UnitsOwn = -1;

    /// <summary>
    /// In the order bulletPrefabs had at init; an index outside it throws, so normal shots need at
    /// least one entry.
    /// </summary>
    private Pool<ProjectileBulletController>[] mBulletPools = [];

    /// <summary>The first is the unit's normal bullet.</summary>
    public Template<ProjectileBulletController>[] bulletPrefabs { get; set; } = [];

    public override void init(GameManager pGameManager, AnimationController pAnimationController)
    {
        base.init(pGameManager, pAnimationController);
        var pools = pGameManager.getPoolsManager();
        mBulletPools = Array.ConvertAll(bulletPrefabs, template => pools.createProjectileBulletPool(template, pools.battleView));
    }

    public override void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics)
    {
        // Without tactics there is no target: nothing is hit and no bullet leaves the pool.
        if (pAttackTactics == null) return;
        if (pAttackTactics.weapon.isMelee()) pAttackTactics.target.getHit(pInfo, false);
        else
        {
            // carry puts the hit into the bullet's own action object, so the shot needs no new
            // one.
            var bullet = obtainDefaultBullet();
            fireBullet(bullet, pAttackTactics.target, bullet.carry(pInfo));
        }
    }

    public ProjectileBulletController obtainBullet(int pBulletIndex) => mBulletPools[pBulletIndex].obtain();
    public ProjectileBulletController obtainDefaultBullet() => obtainBullet(0);

    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pTarget, RangeBulletAction pAction,
        bool pUseSkill = false, bool pCrit = false, float pScale = UsualFlight) =>
        fireBullet(pBullet, mCharacter, pTarget, pAction, pUseSkill, pCrit, pScale);

    /// <summary>At a unit, wherever it walks.</summary>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, GameCharacterController pTarget,
        RangeBulletAction pBulletAction, bool pUseSkill, bool pCrit, float pScale)
    {
        // The aim is the middle of the touch area, but the ground height passed on is the unit's
        // own Y, and there the bullet looks for hits.
        var aim = new Vector3(pTarget.getTouchRect().Center, 0) + new Vector3(MathUtils.random(-Scatter, Scatter), MathUtils.random(-Scatter, Scatter), 0);
        fireBullet(pBullet, pOwer, aim, pTarget.getMovementController().getVelocity(), pTarget.Object.Position.Y, pTarget, pBulletAction, pUseSkill, pCrit, pScale);
    }

    /// <summary>At a place that may move.</summary>
    /// <param name="pTargetY">The height of the ground there.</param>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, Vector3 pTargetPosition, Vector2 pTargetVelocity, float pTargetY,
        GameCharacterController? pIntendTarget, RangeBulletAction pBulletAction, bool pUseSkill = false, bool pCrit = false, float pScale = UsualFlight)
    {
        var muzzle = pOwer.getAttackTriggerPoint() with { Z = pOwer.Object.Position.Z - BehindOwner };
        // Has to follow obtaining the bullet, which clears this offset, and precede release, which
        // places the picture by it.
        pBullet.setFigureStart(pOwer.sidestep);
        fireBullet(pBullet, pOwer, muzzle, pTargetPosition, pTargetVelocity, pTargetY, pIntendTarget, pBulletAction, pUseSkill, pCrit, pScale);
    }

    /// <param name="pScale">Scales the time of flight; 0 or less for the usual.</param>
    /// <param name="pBulletSpeed">The unit's own below 0.</param>
    /// <param name="pGravity">The unit's own below 0.</param>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, Vector3 pTriggerPosition, Vector3 pTargetPosition, Vector2 pTargetVelocity, float pTargetY,
        GameCharacterController? pIntendTarget, RangeBulletAction pBulletAction, bool pUseSkill = false, bool pCrit = false, float pScale = UsualFlight,
        float pBulletSpeed = UnitsOwn, float pGravity = UnitsOwn)
    {
        // Speed and gravity come from the owner passed in, who need not be this controller's unit.
        var data = pOwer.getAttackController().getData()!;
        if (pBulletSpeed < 0) pBulletSpeed = pUseSkill ? data.getSkillBulletSpeed() : data.getBulletSpeed();
        if (pGravity < 0) pGravity = pUseSkill ? data.getSkillBulletGravity() : data.getBulletGravity();
        // Zero differs for the two: a speed of 0 becomes the constant, while a gravity of 0 is
        // kept and gives a straight flight.
        if (pBulletSpeed <= 0) pBulletSpeed = Constants.BULLET_SPEED;
        if (pGravity < 0) pGravity = Constants.GRAVITY;
        // seconds becomes the shot's moveTime, before which the bullet cannot strike the ground.
        LogicGeneral.predictiveAim(pTriggerPosition, pBulletSpeed, pTargetPosition, new Vector3(pTargetVelocity, 0), pGravity, out var velocity, out var seconds, pScale);

        pBullet.setSortingOrder(ZOrderController.calcZOrder(pIntendTarget?.getFigurePosition().Y ?? pTargetY));
        // hit is a copy of a struct, hence the write back. The flags are only added: a hit already
        // critical stays so when pCrit is false.
        if (pBulletAction.attackInfo is { } hit)
        {
            hit.crit |= pCrit;
            hit.fromSkill |= pUseSkill;
            pBulletAction.attackInfo = hit;
        }
        pBullet.release(pOwer, new RangeBulletInfo(pTriggerPosition, velocity, pGravity, seconds, pTargetY), pIntendTarget, pBulletAction);
    }
}
