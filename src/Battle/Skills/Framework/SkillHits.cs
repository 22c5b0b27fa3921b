using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Varrow.Battle;

/// <summary>What skills share when they hurt others.</summary>
public static class SkillHits
{
    /// <summary>A hit that comes from a skill; the target may still evade or block it.</summary>
    public static AttackInfo CreateSkillHit(this GameCharacterController caster, BigNumberAlpha damage) => new() { killer = caster, damage = damage, fromSkill = true };

    public static void HitWithSkill(this GameCharacterController caster, GameCharacterController target, BigNumberAlpha damage) =>
        target.getHit(caster.CreateSkillHit(damage), false);

    /// <summary>Poison, fire or a wound, which hurts every second.</summary>
    /// <param name="effect">One of the effects that drain hit points by a quantity.</param>
    public static void Drain(this GameCharacterController caster, GameCharacterController target, SkillBehavior skill, int effect, float seconds, BigNumberAlpha damage)
    {
        if (target.addEffect(skill, effect, seconds, ID.HP_DRAIN) is EffectHpQuantity draining) draining.addEffect(caster, damage);
    }

    /// <summary>The damage of one normal blow of the main weapon, with its chance of a critical hit.</summary>
    public static BigNumberAlpha CalcBlow(this GameCharacterController caster) =>
        caster.getAttackController().getMainAttackData() is { } weapon ? caster.getAttackController().calcReleaseDamage(weapon, true, false).damage : BigNumberAlpha.Zero;

    /// <summary>
    /// Copies the living opponents, since a hit can change their army; the opposing tower alone when there are none.
    /// </summary>
    public static void TakeOpponents(this GameCharacterController caster, List<GameCharacterController> into, bool withTower = false)
    {
        into.Clear();
        into.AddRange(caster.getOpponentArmy());
        if (into.Count == 0 && withTower && caster.getOpponentTower() is { } tower) into.Add(tower);
    }

    /// <summary>Only those who stand in a cone before the caster.</summary>
    /// <param name="cone">Its reach, and its angle in degrees.</param>
    public static void TakeOpponentsInCone(this GameCharacterController caster, List<GameCharacterController> into, Vector2 cone)
    {
        caster.TakeOpponents(into);
        var place = caster.Object.Position.AsVector2();
        into.RemoveAll(target => !caster.CanHit(target) || !target.IsWithin(place, cone.X, -cone.Y / 2, cone.Y / 2, !caster.isFaceToLeft()));
    }

    public static bool CanHit(this GameCharacterController caster, [NotNullWhen(true)] GameCharacterController? target) => target?.canBeTarget(caster.getCharacterType()) == true;

    /// <summary>In the middle of a fight with somebody.</summary>
    public static bool IsFighting(this GameCharacterController caster) =>
        caster.getCharacterState().isState(CHARACTER_STATE.ATTACK) && caster.getAttackController().getCurrentEnemy() != null;

    /// <summary>Whether the one it fights stands within a reach of the caster, however near.</summary>
    public static bool CanHitEnemyWithin(this GameCharacterController caster, float reach)
    {
        var attack = caster.getAttackController();
        return attack.getCurrentEnemy() is { } enemy && caster.CanHit(enemy) && attack.isTargetInAttackRange(new Vector2(0, reach), enemy, true);
    }

    /// <summary>Whether the main weapon reaches a unit; none is too near.</summary>
    public static bool IsInReach(this AttackController attack, GameCharacterController target) =>
        attack.getWidestRangeWeapon() is { } weapon && attack.isTargetInAttackRange(weapon, target, true);

    /// <summary>Whether a unit stands in the ellipse of a reach: as wide as that to each side, half as high.</summary>
    public static bool IsWithin(this GameCharacterController target, Vector2 center, float reach) => target.IsWithin(center, reach, 0, 360, true);

    /// <summary>The same for a sector of it, whose angles count from the side the caster looks to.</summary>
    public static bool IsWithin(this GameCharacterController target, Vector2 center, float reach, float fromAngle, float toAngle, bool isToTheRight)
    {
        var size = LogicGeneral.getEllipseRange(reach);
        return MathUtils.intersectOrOverlapEllipseRectangle(center, size.X, size.Y, target.getCollisionRect(), fromAngle, toAngle, isToTheRight);
    }
}
