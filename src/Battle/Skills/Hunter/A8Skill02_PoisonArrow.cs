namespace Varrow.Battle;

/// <summary>An arrow whose poison hurts every second. "Skill damage" makes only the arrow itself stronger.</summary>
public sealed class A8Skill02_PoisonArrow : HunterArrow
{
    protected override int kind => 1;
    protected override string getSkillAnimation() => "skill2";

    protected override void addEffects(GameCharacterController pTarget, BigNumberAlpha pDamage)
    {
        mCharacter.Drain(pTarget, this, ID.EFFECT_HP_POISON_QUANTITY, getSkillDuration(), pDamage);
        var skills = mCharacter.getSkillController()!;
        skills.getSkill<A8Skill06_AcidicPoison>()?.dealEffect(pTarget);
        skills.getSkill<A8Skill04_ParalyzingPoison>()?.dealEffect(pTarget);
    }
}
