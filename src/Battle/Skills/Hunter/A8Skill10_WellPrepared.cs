namespace Varrow.Battle;

/// <summary>The hunter's special arrows are ready sooner.</summary>
public sealed class A8Skill10_WellPrepared : BasePassiveSkillBehavior
{
    private const float ShortestCooldown = 0.001f;

    /// <summary>What is left of a cooldown, in seconds.</summary>
    public float dealEffect(float pCooldown)
    {
        if (!isEnable()) return pCooldown;
        var seconds = LogicGeneral.calcPercentage(pCooldown, 100 - GetAttributeValue(IDs.ATT_COMMON_COOL_DOWN));
        return seconds > 0 ? seconds : ShortestCooldown;
    }
}
