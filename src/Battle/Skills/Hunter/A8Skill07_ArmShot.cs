namespace Varrow.Battle;

/// <summary>Who is hit by an aimed arrow strikes with less force.</summary>
public sealed class A8Skill07_ArmShot : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (isEnable()) pTarget.addEffect(this, ID.EFFECT_BUFF_DAMAGE, getSkillDuration(), -GetAttributeValue(IDs.ATT_SKILL_ENEMY_DAMAGE_DOWN));
    }
}
