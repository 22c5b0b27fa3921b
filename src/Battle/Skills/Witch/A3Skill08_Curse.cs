namespace Varrow.Battle;

/// <summary>Whom the witch attacks strikes more weakly for a while.</summary>
public sealed class A3Skill08_Curse : BasePassiveSkillBehavior
{
    public override bool onAttack(AttackTactics pAttackTactics)
    {
        pAttackTactics.target.addEffect(this, ID.EFFECT_BUFF_DAMAGE, getSkillDuration(), -GetAttributeValue(IDs.ATT_SKILL_TARGET_ATTACK_DOWN));
        return false;
    }
}
