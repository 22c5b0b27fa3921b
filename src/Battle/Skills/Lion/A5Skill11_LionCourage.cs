namespace Varrow.Battle;

/// <summary>A deadly hit may leave the lion standing.</summary>
public sealed class A5Skill11_LionCourage : BasePassiveSkillBehavior
{
    private const int HealedPercentage = 10;

    /// <summary>Asked before the hit kills. Hits on the dead are told as well.</summary>
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        var health = mCharacter.getHealthController();
        if (health.isOutOfHp() && mCharacter.getCharacterState().isAlive() && MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_AVOID_DEATH_CHANCE), 100))
            health.healPercentage(HealedPercentage);
    }
}
