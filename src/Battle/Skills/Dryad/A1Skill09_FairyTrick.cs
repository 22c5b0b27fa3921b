namespace Varrow.Battle;

/// <summary>The patients of the healing fairies dodge some blows.</summary>
public sealed class A1Skill09_FairyTrick : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget, float pSeconds)
    {
        var chance = GetAttributeValue(IDs.ATT_COMMON_DODGE_CHANCE);
        if (isEnable() && chance > 0) pTarget.addEffect(this, ID.EFFECT_EVASION, pSeconds, chance);
    }
}
