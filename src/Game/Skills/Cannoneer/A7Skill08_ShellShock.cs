namespace Varrow.Game;

/// <summary>Blows and plain shots may stun; shells that explode and balls that go on do not.</summary>
public sealed class A7Skill08_ShellShock : BasePassiveSkillBehavior
{
    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        pInfo.AddAttribuleValue(ID.ATK_ATT_STUN_CHANCE, GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE))
            .AddAttribuleValue(ID.ATK_ATT_STUN_DURATION, getSkillDuration());
        return false;
    }
}
