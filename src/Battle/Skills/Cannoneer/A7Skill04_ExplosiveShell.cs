/*
 * Turns some ranged attacks into shells that hit an area. onReleaseDamage makes the roll, shoots
 * and returns true if a shell was fired; dealEffect follows when that shell hits the ground.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Some shots are shells that hit everybody around.</summary>
public sealed class A7Skill04_ExplosiveShell : BasePassiveSkillBehavior
{
    private readonly List<GameCharacterController> mTargetList = [];
    private readonly RangeBulletAction mShell;

    public A7Skill04_ExplosiveShell() => mShell = new RangeBulletAction(null) { hitGroundAction = dealEffect };

    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        // Melee attacks are sorted out before the roll. The chance is in percent, so 20 means one
        // attack in five on average.
        if (pAttackTactics.weapon.isMelee() || !MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_EXPLOSIVE_ATTACK_CHANCE), 100)) return false;
        mCharacter.ShootShell(mShell);
        return true;
    }

    public void dealEffect(ProjectileBulletController pBullet)
    {
        var crater = pBullet.Object.Position.AsVector2();
        var reach = GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS);
        mCharacter.TakeOpponents(mTargetList, withTower: true);
        // The damage is read at the impact and not taken from the pInfo of the shot, so changes to
        // the attack during the flight count.
        foreach (var target in mTargetList)
            if (mCharacter.CanHit(target) && target.IsWithin(crater, reach)) mCharacter.HitWithSkill(target, mCharacter.getMainDamage());
    }
}
