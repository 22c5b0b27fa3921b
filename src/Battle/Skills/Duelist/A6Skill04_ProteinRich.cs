namespace Varrow.Battle;

/// <summary>After a snack the duelist strikes harder.</summary>
public sealed class A6Skill04_ProteinRich : BasePassiveSkillBehavior
{
    public void dealEffect()
    {
        if (isEnable()) mCharacter.addEffect(this, ID.EFFECT_BUFF_DAMAGE, getSkillDuration(), GetAttributeValue(IDs.ATT_COMMON_ATTACK_BUFF_PERCENTAGE));
    }
}
