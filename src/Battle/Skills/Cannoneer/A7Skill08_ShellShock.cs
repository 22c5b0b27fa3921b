namespace Varrow.Battle;

/// <summary>Blows and plain shots may stun; shells that explode and balls that go on do not.</summary>
public sealed class A7Skill08_ShellShock : BasePassiveSkillBehavior
{
    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        pInfo.AddStun(GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE), getSkillDuration());
        return false;
    }
}
