/*
 * Started by A4Skill06_ProtectLadies, which sets how long the regeneration lasts; the attribute
 * here sets its strength.
 */
namespace Varrow.Battle;

/// <summary>Protecting a lady heals the knight.</summary>
public sealed class A4Skill08_Gallantry : BasePassiveSkillBehavior
{
    public void dealEffect(float pSeconds)
    {
        if (isEnable()) mCharacter.addEffect(this, ID.EFFECT_HP_REGEN_PERCENTAGE, pSeconds, GetAttributeValue(IDs.ATT_SKILL_REGEN_TARGET_HP_PERCENTAGE));
    }
}
