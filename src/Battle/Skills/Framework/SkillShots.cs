using System.Numerics;

namespace Varrow.Battle;

/// <summary>What skills share when they shoot something that flies.</summary>
public static class SkillShots
{
    /// <summary>Where somebody aims who has no target: the end of his reach, on the side he looks to.</summary>
    public static Vector3 GetPointAhead(this GameCharacterController caster)
    {
        var reach = caster.getAttackController().getWidestRangeWeapon()?.getMaxAttackRange() ?? 0;
        return caster.Object.Position + new Vector3(caster.isFaceToLeft() ? -reach : reach, 0, 0);
    }

    /// <summary>Shoots at a unit or, without one, ahead.</summary>
    /// <param name="kind">Which of the caster's bullets.</param>
    public static void ShootAt(this GameCharacterController caster, GameCharacterController? target, int kind, RangeBulletAction action)
    {
        if (caster.getAttackController() is not ProjectileBulletAttackController weapon) return;
        if (target != null) weapon.fireBullet(weapon.obtainBullet(kind), target, action, pUseSkill: true);
        else weapon.Shoot(weapon.obtainBullet(kind), caster.GetPointAhead(), Vector2.Zero, action);
    }

    /// <summary>Shoots at the ground, over the heads of everybody.</summary>
    /// <param name="velocity">How the place moves until the bullet is there.</param>
    public static void ShootAtGround(this GameCharacterController caster, Vector3 place, Vector2 velocity, int kind, RangeBulletAction action)
    {
        if (caster.getAttackController() is ProjectileBulletAttackController weapon) weapon.Shoot(weapon.obtainBullet(kind).setIgnoreLiveTarget(true), place, velocity, action);
    }

    private static void Shoot(this ProjectileBulletAttackController weapon, ProjectileBulletController bullet, Vector3 place, Vector2 velocity, RangeBulletAction action) =>
        weapon.fireBullet(bullet, weapon.getCharacter(), place, velocity, place.Y, null, action, pUseSkill: true);
}
