namespace Varrow.Battle;

/// <summary>A blocked or dodged blow may be answered at once.</summary>
public sealed class A4Skill11_BlockCounter : BasePassiveSkillBehavior
{
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        if (!pBlocked || pInfo.killer is not { } attacker || mCharacter.getHealthController().isOutOfHp()) return;
        if (MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_BLOCK_COUNTER_CHANCE), 100)) mCharacter.HitWithSkill(attacker, mCharacter.getMainDamage());
    }
}
