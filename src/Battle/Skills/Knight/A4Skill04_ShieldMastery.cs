namespace Varrow.Battle;

/// <summary>The knight blocks more often, and more of each blow.</summary>
public sealed class A4Skill04_ShieldMastery : BasePassiveSkillBehavior
{
    public override float getEffectValue(int pId) => pId switch
    {
        ID.EFFECT_BLOCK_CHANCE => GetAttributeValue(IDs.ATT_SKILL_BLOCK_CHANCE),
        ID.EFFECT_BLOCK_DAMAGE_PERCENTAGE => GetAttributeValue(IDs.ATT_SKILL_BLOCK_AMOUNT_OWN_ATTACK_PERCENTAGE),
        _ => 0,
    };
}
