/*
 * Answers a hit with main damage, by chance, unless it came from a skill or took his last hit
 * points.
 */
namespace Varrow.Battle;

/// <summary>A blow from near may be answered at once.</summary>
public sealed class A5Skill06_CounterPunch : BasePassiveSkillBehavior
{
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        // Without a weapon the comparison gives null, which counts as not melee.
        if (pInfo.fromSkill || pInfo.weapon?.isMelee() != true || pInfo.killer is not { } attacker || mCharacter.getHealthController().isOutOfHp()) return;
        if (MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_COUNTER_CHANCE), 100)) mCharacter.HitWithSkill(attacker, mCharacter.getMainDamage());
    }
}
