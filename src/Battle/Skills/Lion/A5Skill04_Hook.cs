namespace Varrow.Battle;

/// <summary>Every blow of the lion may stun.</summary>
public sealed class A5Skill04_Hook : LastingSkillBehavior
{
    /// <summary>The chance is the lion's, the seconds go with each of his blows.</summary>
    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        pInfo.AddAttribuleValue(ID.ATK_ATT_STUN_DURATION, getSkillDuration());
        return false;
    }

    public void addEffect() => mCharacter.addEffect(this, ID.EFFECT_STUN_CHANCE, UntilRemoved, GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE));

    protected override void takeHold() => addEffect();
}
