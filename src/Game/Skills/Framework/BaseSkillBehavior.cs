namespace Varrow.Game;

/// <summary>A skill that is cast with an animation, whose event brings the effect.</summary>
public abstract class BaseSkillBehavior : SkillBehavior
{
    private readonly Action<string, string> mOnEvent;

    protected BaseSkillBehavior() => mOnEvent = onSkillEvent;

    protected virtual string getSkillAnimation() => mCharacter.getAnimationController().getAnimConfig().get(AnimCfg.ANIM_SKILL);

    /// <summary>The moment of the animation at which the skill acts.</summary>
    protected abstract void onCast();

    protected override float onSkillActived()
    {
        var animation = getSkillAnimation();
        var seconds = mAnimController.getAnimationSecondDuration(animation);
        if (seconds <= 0)
        {
            LogOnce(animation);
            return 0;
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

    /// <summary>Without its animation a skill would hold its unit for ever: the unit fights on instead.</summary>
    private void LogOnce(string animation)
    {
        if (isAnimationMissed) return;
        isAnimationMissed = true;
        mCharacter.World.Log.Warning($"{mCharacter.Object.Name} cannot cast {GetType().Name}: it has no animation \"{animation}\".");
    }

    private bool isAnimationMissed;
}
