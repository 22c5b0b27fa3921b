/*
 * Plays the thunder over one target and lets the events of the animation do the rest.
 * victimFxStart calls back to Tap1Controller.dealUltiDamage and flashes the target; victimFxEnd
 * restores its look. startFx notes the target's Object.Life, and events are ignored once that
 * number differs or the target is dead.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Thunder from the sky. Its animation says when it hurts.</summary>
public sealed class Tap1FxUlti : InGameFx
{
    private const float Seconds = 1.3f, FlashSeconds = 0.5f;
    private const int BehindTarget = 15;

    /// <summary>Larger than any tap.</summary>
    private const float Size = 1.7f;

    private readonly Action<TrackEntry, string> mEventHandle;
    private Tap1Controller mTap1Controller = null!;
    private GameCharacterController mTarget = null!;
    private int mTargetLife;

    public Tap1FxUlti() => mEventHandle = onEventHandle;

    public Skeleton fxAnimation { get; set; } = null!;

    /// <summary>Whoever dies of the blow loses a borrowed shape with it.</summary>
    private GameCharacterRenderController? Look => mTarget.getGameCharacterInfo().renderersManager;

    public void startFx(Tap1Controller pController, GameCharacterController pEnemy)
    {
        (mTap1Controller, mTarget, mTargetLife) = (pController, pEnemy, pEnemy.Object.Life);
        // The effect is pooled and starts many times; without taking the handler off first, each
        // start would add one more and the damage would be dealt repeatedly.
        fxAnimation.Tracks.Signalled -= mEventHandle;
        fxAnimation.Tracks.Signalled += mEventHandle;
        fxAnimation.Tracks.Set(0, "animation", false);
        Object.Position = pEnemy.getFigurePosition();
        Object.LocalScale = new Vector2(Size);
        updateZOrder(pEnemy.getCurrentZOrder() - BehindTarget);
        free(Seconds);
    }

    public void onEventHandle(TrackEntry pEntry, string pEvent)
    {
        if (mTarget.Object.Life != mTargetLife || !mTarget.getCharacterState().isAlive()) return;
        switch (pEvent)
        {
            case "victimFxStart":
                mTap1Controller.dealUltiDamage(mTarget);
                // Look is read after the damage, as the blow may have changed the renderer.
                Look?.fadePhase(1, 0, FlashSeconds);
                break;
            case "victimFxEnd":
                Look?.resetCharacter();
                break;
        }
    }
}
