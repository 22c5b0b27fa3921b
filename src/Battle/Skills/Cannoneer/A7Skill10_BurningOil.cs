namespace Varrow.Battle;

/// <summary>Heavy balls may set on fire whom they hit.</summary>
public sealed class A7Skill10_BurningOil : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (!isEnable() || !MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_BURN_CHANCE), 100)) return;
        if (pTarget.addEffect(this, ID.EFFECT_HP_BURN_QUANTITY, getSkillDuration(), ID.HP_DRAIN) is EffectHpQuantity fire)
            fire.addEffect(mCharacter, mCharacter.getMainDamage());
    }
}
