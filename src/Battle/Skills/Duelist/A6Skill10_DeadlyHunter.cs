/*
 * Raises the owner's critical damage against a target that has a bleed effect.
 */
namespace Varrow.Battle;

/// <summary>Critical hits are worse for those who bleed.</summary>
public sealed class A6Skill10_DeadlyHunter : BasePassiveSkillBehavior
{
    public override void onCalcReleaseDamage(AttackTactics pAttackTactics, bool pCrit, ref BigNumberAlpha pDamage)
    {
        // Only zero counts as not bleeding, so a bleed value of either sign qualifies.
        if (pCrit && pAttackTactics.target.getDurationEffectManager().getEffectValue(ID.EFFECT_HP_BLEED_QUANTITY) != 0)
            pDamage = LogicGeneral.calcBuffValue(pDamage, GetAttributeValue(IDs.ATT_SKILL_CRITICAL_DAMAGE_BLEEDING));
    }
}
