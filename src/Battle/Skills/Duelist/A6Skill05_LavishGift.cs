namespace Varrow.Battle;

/// <summary>Makes the gifts that the duelist calls larger.</summary>
public sealed class A6Skill05_LavishGift : BasePassiveSkillBehavior
{
    /// <summary>Percent of the wave's gold.</summary>
    public float getGoldBonus() => isEnable() ? GetAttributeValue(IDs.ATT_SKILL_GOLD_GIFT_BONUS) : 0;
}
