/*
 * Gives a charmed unit a damage buff, if this skill is enabled, for the seconds that
 * A3Skill02_Charm passes in.
 */
namespace Varrow.Battle;

/// <summary>The charmed strike harder.</summary>
public sealed class A3Skill06_PowerOfLove : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget, float pSeconds)
    {
        if (isEnable()) pTarget.addEffect(this, ID.EFFECT_BUFF_DAMAGE, pSeconds, GetAttributeValue(IDs.ATT_SKILL_CHARMED_ATTACK_BUFF));
    }
}
