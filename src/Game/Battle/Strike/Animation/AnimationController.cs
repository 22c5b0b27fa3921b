using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Turns what a unit does into animations, and passes their events on.</summary>
public sealed class AnimationController : Component
{
    public AnimationController init(Skeleton? pAnimation) => this;
    public AnimationController setCharacterStateController(GameCharacterController pCharacter) => this;
    public AnimationController setAnimCfg(AnimCfg? pCfg) => this;
    public AnimCfg getAnimConfig() => AnimCfg.BASE_CONFIG;

    /// <summary>Where the next run, retreat or victory begins, in seconds.</summary>
    public void setAnimationStartTime(float pSeconds) { }
    public AnimationController setSideTimeScale(float pValue) => this;

    public void playAnimation(int pAnimationId, bool pLoop, float pTimeScale = 1, int pNextAnimationId = AnimCfg.ANIM_NONE, float pStartTimeInSeconds = 0,
        Action<string, string>? pListener = null, int pTrack = 0) => throw new NotImplementedException();

    /// <param name="pListener">Told the animation's name and the event's; it replaces the standing handlers until the next play.</param>
    public void playAnimation(string? pAnimationName, bool pLoop, float pTimeScale = 1, string? pNextAnimationName = null, float pStartTimeInSeconds = 0,
        Action<string, string>? pListener = null, int pTrack = 0) => throw new NotImplementedException();

    public void addAnimation(string? pAnimationName, bool pLoop) => throw new NotImplementedException();
    public void clearAnimationState() => throw new NotImplementedException();
    public Skeleton? getAnimation() => throw new NotImplementedException();
    public AnimationData? getAnimation(string pAnimationName) => throw new NotImplementedException();
    public float getAnimationSecondDuration(int pAnimationId) => throw new NotImplementedException();
    public float getAnimationSecondDuration(string? pAnimationName) => throw new NotImplementedException();
    public string getCurrentAnimationName() => throw new NotImplementedException();

    /// <summary>Plays the unit's hit reaction; its length, 0 for none.</summary>
    public float onGetHit() => throw new NotImplementedException();

    /// <summary>A short red tint.</summary>
    public void blink() => throw new NotImplementedException();
    public void resetGame() { }
    public void addAnimationEvent(Action<string, string> pAnimationEventHandle) => throw new NotImplementedException();
    public void removeAnimationEvent(Action<string, string> pAnimationEventHandle) => throw new NotImplementedException();

    /// <summary>Where attacks and bullets start.</summary>
    public Vector3 getAttackTriggerPoint(GameCharacterController pOwer) => throw new NotImplementedException();
    public Vector3 getSkillFxPosition() => throw new NotImplementedException();
    public void enable(bool pValue) => throw new NotImplementedException();
    public void onManagedUpdate(float pSecondsElapsed) { }
}
