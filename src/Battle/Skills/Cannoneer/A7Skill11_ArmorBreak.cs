namespace Varrow.Battle;

/// <summary>Grape shot dents armour for a while.</summary>
public sealed class A7Skill11_ArmorBreak : BasePassiveSkillBehavior
{
    /// <summary>The value in the sheet is negative.</summary>
    public void dealEffect(GameCharacterController pTarget)
    {
        if (isEnable()) pTarget.addEffect(this, ID.EFFECT_ARMOR, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_ARMOR_REDUCTION));
    }
}
