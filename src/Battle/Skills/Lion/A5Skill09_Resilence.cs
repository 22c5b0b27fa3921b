namespace Varrow.Battle;

/// <summary>The charge of his rage also heals the lion while he rages.</summary>
public sealed class A5Skill09_Resilence : BasePassiveSkillBehavior
{
    public void dealEffect(int pCharge, float pSeconds)
    {
        if (isEnable() && pCharge > 0) mCharacter.addEffect(this, ID.EFFECT_HP_REGEN_PERCENTAGE, pSeconds, GetAttributeValue(IDs.ATT_SKILL_REGEN_PER_CHARGE) * pCharge);
    }
}
