using System.Numerics;

namespace Varrow.Battle;

/// <summary>Turns what a unit does into animations, and passes their events on.</summary>
public sealed partial class AnimationController : Component
{
    private const string ReadyEvent = "runReady", EffectBone = "fxpoint", Stunned = "stunned";
    private const int OverlayTrack = 1, DazeTrack = 2;
    private const float BlinkSeconds = 0.15f;

    private static readonly Color BlinkColor = Color.Rgb(0xFF7060);

    private readonly List<Action<string, string>> mEventHandleList = [];
    private Skeleton? mAnimation;
    private int mTriggerBone = -1;
    private Action<string, string>? mCurrentAnimationEventListener;
    private AnimCfg mAnimConfig = AnimCfg.BASE_CONFIG;
    private float mAnimationStartSeconds;

    // Their product is the speed at which animations play.
    private float mSideTimeScale = 1;
    private float mSetUpTimeScale = 1;
    private float mBlinkSeconds;
    private GameCharacterController? mCharacter;

    public AnimationController init(Skeleton? pAnimation)
    {
        mAnimation = pAnimation;
        if (pAnimation == null) return this;
        mTriggerBone = pAnimation.Data?.FindBone(mAnimConfig.get(AnimCfg.TRIGGER_BONE)) ?? -1;
        pAnimation.Tracks.Signalled += onEventHandle;
        pAnimation.Tracks.Completed += onEventComplete;
        return this;
    }

    public AnimationController setCharacterStateController(GameCharacterController pCharacter)
    {
        mCharacter = pCharacter;
        pCharacter.getCharacterState().addStateChangeHandler(onCharacterStateChange);
        return this;
    }

    /// <summary>The names of another kind of unit; null for the usual ones.</summary>
    public AnimationController setAnimCfg(AnimCfg? pCfg)
    {
        mAnimConfig = pCfg ?? AnimCfg.BASE_CONFIG;
        return this;
    }

    public AnimCfg getAnimConfig() => mAnimConfig;

    /// <summary>Where the next run, retreat or victory begins, in seconds.</summary>
    public void setAnimationStartTime(float pSeconds) => mAnimationStartSeconds = pSeconds;

    public AnimationController setSideTimeScale(float pValue)
    {
        if (mSideTimeScale == pValue) return this;
        mSideTimeScale = pValue;
        applyTimeScale();
        return this;
    }

    /// <param name="pAnimationId">One of the ANIM_ numbers of <see cref="AnimCfg"/>.</param>
    public void playAnimation(int pAnimationId, bool pLoop, float pTimeScale = 1, int pNextAnimationId = AnimCfg.ANIM_NONE, float pStartTimeInSeconds = 0,
        Action<string, string>? pListener = null, int pTrack = 0) =>
        playAnimation(mAnimConfig.get(pAnimationId), pLoop, pTimeScale, mAnimConfig.get(pNextAnimationId), pStartTimeInSeconds, pListener, pTrack);

    /// <param name="pNextAnimationName">Follows as a loop.</param>
    /// <param name="pListener">Told the animation's name and the event's; it replaces the standing handlers until the next play.</param>
    public void playAnimation(string pAnimationName, bool pLoop, float pTimeScale = 1, string pNextAnimationName = "", float pStartTimeInSeconds = 0,
        Action<string, string>? pListener = null, int pTrack = 0)
    {
        mSetUpTimeScale = pTimeScale;
        mCurrentAnimationEventListener = pListener;
        if (mAnimation == null) return;
        applyTimeScale();
        if (getAnimation(pAnimationName) is { } animation)
        {
            var entry = mAnimation.Tracks.Set(pTrack, pAnimationName, pLoop);
            if (pStartTimeInSeconds > 0) entry.Time = pLoop && animation.Length > 0 ? pStartTimeInSeconds % animation.Length : pStartTimeInSeconds;
        }
        if (!pLoop && getAnimation(pNextAnimationName) != null) addAnimation(pNextAnimationName, true);
    }

    /// <summary>Follows what plays now.</summary>
    public void addAnimation(string pAnimationName, bool pLoop)
    {
        if (pAnimationName.Length > 0) mAnimation?.Tracks.Queue(0, pAnimationName, pLoop);
    }

    public Skeleton? getAnimation() => mAnimation;

    /// <summary>Null when the figure lacks it.</summary>
    public AnimationData? getAnimation(string pAnimationName) => mAnimation?.Data?.FindAnimation(pAnimationName);
    public float getAnimationSecondDuration(int pAnimationId) => getAnimationSecondDuration(mAnimConfig.get(pAnimationId));
    public float getAnimationSecondDuration(string pAnimationName) => getAnimation(pAnimationName)?.Length ?? 0;
    public string getCurrentAnimationName() => mAnimation?.CurrentAnimation ?? "";

    /// <summary>Plays the unit's hit reaction and answers its length; 0 when it has none.</summary>
    public float onGetHit()
    {
        var seconds = getAnimationSecondDuration(AnimCfg.ANIM_GET_HIT);
        if (seconds > 0) playAnimation(AnimCfg.ANIM_GET_HIT, false);
        return seconds;
    }

    /// <summary>A red tint that fades at once: in a melee somebody is always hit, and faces have to stay readable.</summary>
    public void blink()
    {
        if (mAnimation == null || !Object.IsActive || mBlinkSeconds > 0) return;
        mBlinkSeconds = BlinkSeconds;
        mAnimation.Tint = BlinkColor;
    }

    /// <summary>Sways with a blank face, whatever else it plays.</summary>
    public void setDazed(bool pDazed)
    {
        if (!pDazed) mAnimation?.Tracks.Clear(DazeTrack);
        else if (getAnimation(Stunned) != null) mAnimation!.Tracks.Set(DazeTrack, Stunned, true);
    }

    public void resetGame()
    {
        setDazed(false);
        mSetUpTimeScale = mSideTimeScale = 1;
        mCurrentAnimationEventListener = null;
        endBlink();
        if (mAnimation != null) mAnimation.TimeScale = GameProperties.getInstance().getGameSpeed();     // a pause may have stopped it
    }

    /// <summary>Handlers are told the animation's name and the event's.</summary>
    public void addAnimationEvent(Action<string, string> pAnimationEventHandle) => mEventHandleList.Add(pAnimationEventHandle);
    public void removeAnimationEvent(Action<string, string> pAnimationEventHandle) => mEventHandleList.Remove(pAnimationEventHandle);

    /// <summary>Where attacks and bullets start. Nobody poses a figure that is not drawn: there they start from its middle.</summary>
    public Vector3 getAttackTriggerPoint(GameCharacterController pOwer) =>
        new(mAnimation != null && mTriggerBone >= 0 && World.IsDrawn ? mAnimation.BonePosition(mTriggerBone) : pOwer.getFigureRect().Center, 0);

    /// <summary>Animations run at the speed of the battle, and stand while it stands.</summary>
    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (mAnimation == null) return;
        mAnimation.TimeScale = pSecondsElapsed > 0 ? GameProperties.getInstance().getGameSpeed() : 0;
        if (mBlinkSeconds <= 0) return;
        mBlinkSeconds -= World.Clock.Delta;
        if (mBlinkSeconds > 0) mAnimation.Tint = Color.Mix(Color.White, BlinkColor, mBlinkSeconds / BlinkSeconds);
        else endBlink();
    }

    private void onCharacterStateChange(int state)
    {
        switch (state)
        {
            case CHARACTER_STATE.IDLE or CHARACTER_STATE.ATTACK:
                playAnimation(AnimCfg.ANIM_IDLE, true);
                break;
            case CHARACTER_STATE.MOVE:
                playAnimation(AnimCfg.ANIM_RUN, true, pStartTimeInSeconds: takeStartTime());
                break;
            case CHARACTER_STATE.DIE:
                playAnimation(AnimCfg.ANIM_DIE, false);
                break;
            case CHARACTER_STATE.RETREAT:
                playAnimation(AnimCfg.ANIM_RETREAT, true, pStartTimeInSeconds: takeStartTime());
                break;
            case CHARACTER_STATE.WIN:
                playAnimation(AnimCfg.ANIM_VICTORY, false, 1, AnimCfg.ANIM_IDLE, mAnimationStartSeconds);
                break;
        }
    }

    private float takeStartTime()
    {
        var seconds = mAnimationStartSeconds;
        mAnimationStartSeconds = 0;
        return seconds;
    }

    private void onEventHandle(TrackEntry entry, string name)
    {
        if (name == ReadyEvent) mCharacter?.setSecondsDelayToFinishAnimation(0);
        var animation = getCurrentAnimationName();
        if (mCurrentAnimationEventListener != null)
        {
            mCurrentAnimationEventListener(animation, name);
            return;
        }
        for (var i = mEventHandleList.Count - 1; i >= 0; i--) mEventHandleList[i](animation, name);
    }

    /// <summary>What lies over the other animations plays once.</summary>
    private void onEventComplete(TrackEntry entry)
    {
        if (entry.Track == OverlayTrack) mAnimation!.Tracks.Clear(OverlayTrack);
    }

    private void applyTimeScale()
    {
        if (mAnimation != null) mAnimation.Tracks.TimeScale = mSetUpTimeScale * mSideTimeScale;
    }

    private void endBlink()
    {
        mBlinkSeconds = 0;
        if (mAnimation != null) mAnimation.Tint = Color.White;
    }
}
