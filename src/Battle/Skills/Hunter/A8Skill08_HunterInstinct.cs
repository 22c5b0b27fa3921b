namespace Varrow.Battle;

/// <summary>The more is at work on a target, good or bad, the more his shots hurt it.</summary>
public sealed class A8Skill08_HunterInstinct : BasePassiveSkillBehavior
{
    public override void onCalcReleaseDamage(AttackTactics pAttackTactics, bool pCrit, ref BigNumberAlpha pDamage)
    {
        var effects = pAttackTactics.target.getDurationEffectManager().getEffectList().Count;
        pDamage = LogicGeneral.calcPercentage(pDamage, 100 + GetAttributeValue(IDs.ATT_SKILL_DAMAGE_ENEMY_DEBUFFED_INCREASE) * effects);
    }
}
