/*
 * Gives a patient of A1Skill01_HealingFairy a shield worth a percentage of the attack passed in.
 */
namespace Varrow.Battle;

/// <summary>The healing fairies also shield their patients.</summary>
public sealed class A1Skill06_FairyBlessing : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget, float pSeconds, BigNumberAlpha pMaxAtk)
    {
        var percentage = GetAttributeValue(IDs.ATT_SKILL_SHIELD_ATTACK_PERCENTAGE);
        // An attack of 200 at 15 percent adds 30 to the shield; at 0 percent no effect is started.
        if (isEnable() && pSeconds > 0 && percentage > 0 && pTarget.addEffect(this, ID.EFFECT_SHIELD_QUANTITY, pSeconds, 1) is EffectShieldQuantity shield)
            shield.addEffect(LogicGeneral.calcPercentage(pMaxAtk, percentage));
    }
}
