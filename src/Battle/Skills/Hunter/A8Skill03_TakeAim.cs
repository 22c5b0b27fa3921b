/*
 * Gives HunterArrow its bullet kind and, before the hit lands, lets the arm, leg and purse
 * passives act on the victim; each checks for itself whether it is enabled.
 */
namespace Varrow.Battle;

/// <summary>One arrow, aimed with care.</summary>
public sealed class A8Skill03_TakeAim : HunterArrow
{
    protected override int kind => 2;
    protected override string getSkillAnimation() => "skill3";

    protected override void addEffects(GameCharacterController pTarget, BigNumberAlpha pDamage)
    {
        var skills = mCharacter.getSkillController()!;
        skills.getSkill<A8Skill07_ArmShot>()?.dealEffect(pTarget);
        skills.getSkill<A8Skill05_LegShot>()?.dealEffect(pTarget);
        skills.getSkill<A8Skill09_PurseShot>()?.dealEffect(pTarget);
    }
}
