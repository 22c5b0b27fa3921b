namespace Varrow.Battle;

/// <summary>Every shot may stun, an aimed one more often.</summary>
public sealed class A2Skill06_HeadShot : BasePassiveSkillBehavior
{
    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        addStun(ref pInfo, IDs.ATT_SKILL_STUN_CHANCE);
        return false;
    }

    /// <summary>For an aimed shot.</summary>
    public void dealEffect(ref AttackInfo pInfo)
    {
        if (isEnable()) addStun(ref pInfo, IDs.ATT_SKILL_AIMED_SHOOT_STUN_CHANCE);
    }

    private void addStun(ref AttackInfo hit, int chanceId) => hit.AddStun(GetAttributeValue(chanceId), getSkillDuration());
}
