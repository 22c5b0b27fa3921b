namespace Varrow.Battle;

/// <summary>A quick bite when hit points are low.</summary>
public sealed class A6Skill02_SnackTime : BaseSkillBehavior
{
    protected override string getSkillAnimation() => "skill2";

    /// <summary>Below the percentage of hit points that a bite also heals.</summary>
    public override bool hasTarget() => mCharacter.getHealthController().getHpPercentage() < GetAttributeValue(IDs.ATT_SKILL_HEALING_TARGET_HP_PERCENTAGE);

    protected override void onCast()
    {
        var percentage = GetAttributeValue(IDs.ATT_SKILL_HEALING_TARGET_HP_PERCENTAGE);
        if (percentage <= 0) return;
        mCharacter.getHealthController().healPercentage(percentage);
        mCharacter.getSkillController()!.getSkill<A6Skill04_ProteinRich>()?.dealEffect();
    }
}
