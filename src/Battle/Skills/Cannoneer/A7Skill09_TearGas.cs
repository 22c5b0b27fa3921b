/*
 * Adds a slowdown to targets that A7Skill03_SmokeBomb has just weakened.
 */
namespace Varrow.Battle;

/// <summary>The smoke may also slow those who stand in it.</summary>
public sealed class A7Skill09_TearGas : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        // One roll in percent decides for both effects, so a target is slowed in attack and
        // movement or not at all.
        if (!isEnable() || !MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_SLOW_CHANCE), 100)) return;
        pTarget.addEffect(this, ID.EFFECT_ATTACK_SPEED, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_SLOW_ATTACK_SPEED));
        pTarget.addEffect(this, ID.EFFECT_MOVE_SPEED, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_SLOW_MOVE_SPEED));
    }
}
