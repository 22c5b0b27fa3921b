namespace Varrow.Battle;

/// <summary>Heavy balls may set on fire whom they hit.</summary>
public sealed class A7Skill10_BurningOil : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (isEnable() && MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_BURN_CHANCE), 100))
            mCharacter.Drain(pTarget, this, ID.EFFECT_HP_BURN_QUANTITY, getSkillDuration(), mCharacter.getMainDamage());
    }
}
