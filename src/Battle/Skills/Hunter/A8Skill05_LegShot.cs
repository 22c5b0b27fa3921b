/*
 * Run by A8Skill03_TakeAim on a hit; it slows attack and movement for the same duration, with the
 * sign the attributes already carry.
 */
namespace Varrow.Battle;

/// <summary>Who is hit by an aimed arrow limps.</summary>
public sealed class A8Skill05_LegShot : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (!isEnable()) return;
        pTarget.addEffect(this, ID.EFFECT_ATTACK_SPEED, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_SLOW_ATTACK_SPEED));
        pTarget.addEffect(this, ID.EFFECT_MOVE_SPEED, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_SLOW_MOVE_SPEED));
    }
}
