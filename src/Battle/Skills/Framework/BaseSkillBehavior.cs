namespace Varrow.Battle;

/// <summary>A skill that is cast with an animation, whose event brings the effect.</summary>
public abstract class BaseSkillBehavior : SkillBehavior
{
    private readonly Action<string, string> mOnEvent;
    private bool hasWarned;

    protected BaseSkillBehavior() => mOnEvent = onSkillEvent;

    protected virtual string getSkillAnimation() => mCharacter.getAnimationController().getAnimConfig().get(AnimCfg.ANIM_SKILL);

    /// <summary>The moment of the animation at which the skill acts.</summary>
    protected abstract void onCast();

    /// <summary>A share of one hit of the main weapon.</summary>
    protected BigNumberAlpha calcDamage(int percentageId = IDs.ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE) =>
        LogicGeneral.calcPercentage(mCharacter.getMainDamage(), GetAttributeValue(percentageId));

    protected override float onSkillActived()
    {
        var animation = getSkillAnimation();
        var seconds = mAnimController.getAnimationSecondDuration(animation);
        if (seconds <= 0)
        {
            warnOnce(animation);
            return 0;       // a cast without an end would hold the unit for ever
        }
        mCharacter.setToCastingSkill();
        mCharacter.setSecondsDelayToFinishAnimation(seconds);
        mAnimController.playAnimation(animation, false, 1, "", 0, mOnEvent);
        return seconds;
    }

    protected sealed override void onSkillCastEventHandle(string pAnimation, string pEvent)
    {
        if (pAnimation == getSkillAnimation() && mAnimController.getAnimConfig().isConfig(AnimCfg.ANIM_SKILL, pEvent)) onCast();
    }

    private void warnOnce(string animation)
    {
        if (hasWarned) return;
        hasWarned = true;
        mCharacter.World.Log.Warning($"{mCharacter.Object.Name} cannot cast {GetType().Name}: it has no animation \"{animation}\".");
    }
}
