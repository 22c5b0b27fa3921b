/*
 * Gives the owner two timed effects, evasion and attack speed, with one shared duration.
 */
namespace Varrow.Battle;

/// <summary>For a while the duelist dodges and strikes faster.</summary>
public sealed class A6Skill01_EnGrade : BaseSkillBehavior
{
    protected override string getSkillAnimation() => "skill1";
    public override bool hasTarget() => true;

    protected override void onCast()
    {
        var seconds = getSkillDuration();
        mCharacter.addEffect(this, ID.EFFECT_EVASION, seconds, GetAttributeValue(IDs.ATT_COMMON_DODGE_CHANCE));
        // Negated because a positive value of this effect slows: 20 is passed as -20.
        mCharacter.addEffect(this, ID.EFFECT_ATTACK_SPEED, seconds, -GetAttributeValue(IDs.ATT_COMMON_ATTACK_SPEED_PERCENTAGE));
    }
}
