/*
 * Runs an effect through the animator found on its container. Initialize looks the animator up
 * once, and the other members call InitializeOnce before they use it. Both Play methods go through
 * Begin, which enables and rebinds the animator; one then sets the trigger, the other may ask for
 * automatic deactivation.
 */
namespace Varrow.Battle;

/// <summary>Plays an animator, whose states follow its integer "trigger".</summary>
public sealed class CustomUAnimationFX(SceneObject pContainer) : CustomFX(pContainer)
{
    private const string Trigger = "trigger";

    private Animator? mAnimator;
    private int mTriggerValue;

    public int triggerValue
    {
        get => mTriggerValue;
        set
        {
            if (mTriggerValue == value) return;
            mTriggerValue = value;
            InitializeOnce();
            mAnimator?.SetInteger(Trigger, value);
            // Life time and wait both come from the state's length, so they are measured again
            // after a trigger change.
            MeasureLifeTime();
        }
    }

    public override void Initialize()
    {
        if (mInitialized) return;
        mInitialized = true;
        mAnimator = container.Get<Animator>();
        // Without an animator the effect is unavailable, and both Play methods end at Begin.
        available = mAnimator != null;
        MeasureLifeTime();
        var renderers = new List<IRenderer>();
        container.GetAllBelow(renderers, includeInactive: true);
        mRenderers = [.. renderers];
    }

    public override float GetLifeTime()
    {
        InitializeOnce();
        // Read anew on each call, as the state may have changed; without an animator the last
        // known value is returned.
        if (mAnimator != null) mLifeTime = mAnimator.StateLength;
        return mLifeTime;
    }

    public void Play(int triggerValue)
    {
        if (!Begin()) return;
        this.triggerValue = triggerValue;
    }

    public override void Play(bool autoDeactive)
    {
        if (Begin() && autoDeactive) AutoDeactive(0);
    }

    public override void Stop() => enabled = false;

    public int GetCurrentTriggerValue()
    {
        InitializeOnce();
        // Asks the animator itself, not mTriggerValue; 0 also stands for no animator.
        return mAnimator?.GetInteger(Trigger) ?? 0;
    }

    private bool Begin()
    {
        InitializeOnce();
        if (mAnimator == null) return false;
        enabled = true;
        mAnimator.Enabled = true;
        mAnimator.Rebind();
        return true;
    }

    private void MeasureLifeTime()
    {
        if (mAnimator != null) mWaitForDeactive = Wait.Seconds(mLifeTime = mAnimator.StateLength);
    }
}
