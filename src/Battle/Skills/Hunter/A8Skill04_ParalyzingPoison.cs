/*
 * Run by A8Skill02_PoisonArrow on a hit; once enabled, it rolls the stun chance as a percentage
 * out of 100.
 */
namespace Varrow.Battle;

/// <summary>The poison arrow may also stun.</summary>
public sealed class A8Skill04_ParalyzingPoison : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (isEnable() && MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE), 100)) pTarget.addEffect(this, ID.EFFECT_STUN, getSkillDuration(), 1);
    }
}
