namespace Varrow.Battle;

/// <summary>Who sleeps under the fairy dust has less armour.</summary>
public sealed class A1Skill07_FaerieFire : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget, float pSeconds)
    {
        if (isEnable()) pTarget.addEffect(this, ID.EFFECT_ARMOR, pSeconds, -GetAttributeValue(IDs.ATT_SKILL_ARMOR_REDUCTION));
    }
}
