namespace Varrow.Battle;

/// <summary>The duelist always dodges some blows.</summary>
public sealed class A6Skill07_FootWork : BasePassiveSkillBehavior
{
    public override float getEffectValue(int pId) => pId == ID.EFFECT_EVASION ? GetAttributeValue(IDs.ATT_COMMON_DODGE_CHANCE) : 0;
}
