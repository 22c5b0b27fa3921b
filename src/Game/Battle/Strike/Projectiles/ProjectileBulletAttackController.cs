/*
 * Attacks with bullets in place of direct hits. A bullet is first obtained by its index and then
 * passed to one of the fireBullet overloads. These run from the short form, which fills in this
 * unit as the shooter, to the longest, where the caller also gives the start point, speed and
 * gravity.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Shoots the unit's bullets.</summary>
public class ProjectileBulletAttackController : AttackController
{
    /// <summary>The first is the unit's normal bullet.</summary>
    public Template[] bulletPrefabs { get; set; } = [];

    public override void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics) => throw new NotImplementedException();

    public ProjectileBulletController obtainBullet(int pBulletIndex) => throw new NotImplementedException();
    /// <summary>
    /// Index 0 stands for the normal bullet, so bulletPrefabs, which starts out empty, needs its
    /// first entry before this is called.
    /// </summary>
    public ProjectileBulletController obtainDefaultBullet() => obtainBullet(0);

    /// <summary>
    /// Passes mCharacter as the shooter, so setInfo must have run. Use the next overload when the
    /// bullet belongs to another unit.
    /// </summary>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pTarget, RangeBulletAction pAction, bool pUseSkill, bool pCrit, float pScale) =>
        fireBullet(pBullet, mCharacter, pTarget, pAction, pUseSkill, pCrit, pScale);

    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, GameCharacterController pTarget, RangeBulletAction pBulletAction, bool pUseSkill, bool pCrit, float pScale) =>
        throw new NotImplementedException();

    /// <summary>
    /// Aims at a place and not at a unit, so pIntendTarget may be null.
    /// </summary>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, Vector3 pTargetPosition, Vector2 pTargetVelocity, float pTargetY,
        GameCharacterController? pIntendTarget, RangeBulletAction pBulletAction, bool pUseSkill, bool pCrit, float pScale) => throw new NotImplementedException();

    /// <param name="pBulletSpeed">The unit's own below 0.</param>
    /// <param name="pGravity">The unit's own below 0.</param>
    public void fireBullet(ProjectileBulletController pBullet, GameCharacterController pOwer, Vector3 pTriggerPosition, Vector3 pTargetPosition, Vector2 pTargetVelocity, float pTargetY,
        GameCharacterController? pIntendTarget, RangeBulletAction pBulletAction, bool pUseSkill, bool pCrit, float pScale, float pBulletSpeed, float pGravity) => throw new NotImplementedException();
}
