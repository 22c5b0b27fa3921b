namespace Varrow.Battle;

/// <summary>The holy sword also strengthens all allies for a while.</summary>
public sealed class A4Skill05_DivineBlessing : BasePassiveSkillBehavior
{
    public void dealEffect()
    {
        var seconds = getSkillDuration();
        var power = GetAttributeValue(IDs.ATT_SKILL_ALLIES_ATTACK);
        if (seconds <= 0 || power <= 0) return;
        foreach (var ally in mCharacter.getMySideArmy()) ally.addEffect(this, ID.EFFECT_BUFF_DAMAGE, seconds, power);
    }
}
