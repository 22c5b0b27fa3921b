namespace Varrow.Battle;

/// <summary>A blow from near that was dodged or blocked may come back with all its strength.</summary>
public sealed class A6Skill06_Riposte : BasePassiveSkillBehavior
{
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        if (!pBlocked || pInfo.fromSkill || pInfo.weapon?.isMelee() != true || pInfo.killer is not { } attacker || mCharacter.getHealthController().isOutOfHp()) return;
        if (MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_EVADE_COUNTER_CHANCE), 100)) mCharacter.HitWithSkill(attacker, pInfo.damage);
    }
}
