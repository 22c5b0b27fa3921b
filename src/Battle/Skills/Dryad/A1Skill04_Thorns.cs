/*
 * Gives the wearer of the living armour a reflection worth a percentage of the damage passed in.
 */
namespace Varrow.Battle;

/// <summary>The living armour throws some damage back.</summary>
public sealed class A1Skill04_Thorns : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget, float pSeconds, BigNumberAlpha pDamage)
    {
        // The amount is added only if the effect that comes back is of the reflecting kind.
        if (isEnable() && pSeconds > 0 && pTarget.addEffect(this, ID.EFFECT_REFLECT_QUANTITY, pSeconds, 1) is EffectReflectDamageQuantity thorns)
            thorns.addEffect(LogicGeneral.calcPercentage(pDamage, GetAttributeValue(IDs.ATT_SKILL_REFLECT_DAMAGE_ATTACK_PERCENTAGE)));
    }
}
