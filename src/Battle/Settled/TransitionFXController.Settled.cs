/*
 * Covers the screen with a hole that closes in on a target, or with a layer that fades.
 * FocusToTargetTween drives mShrinking from 0 to 1, while FadeIn and FadeOut share Fade, which
 * drives the alpha of the fade layer. Both tweens run unscaled, so slowed or paused game time does
 * not hold them up.
 */
using System.Numerics;

namespace Varrow.Battle;

public sealed partial class TransitionFXController
{
    private const float ShrinkSeconds = 1.5f;

    /// <summary>The same with a hole that shrinks onto the target; until then nothing can be pressed.</summary>
    public void FocusToTargetTween(RectArea target, Alignment pointerAlign, bool circleOrSquare, Action? onDone)
    {
        Focus(target, pointerAlign, circleOrSquare);
        mImgHole.CatchesTouches = true;
        World.Tweens.Value(0, 1, ShrinkSeconds, t => mShrinking = t, mImgHole.Object).Unscaled().OnComplete(() =>
        {
            // Released before onDone runs, so that the callback can lock the touches again if it
            // needs to.
            mImgHole.CatchesTouches = false;
            onDone?.Invoke();
        });
        // An earlier run leaves mShrinking at 1. Resetting it and updating at once keeps that old
        // value from being shown until the tween first writes.
        mShrinking = 0;
        LateUpdate(0);
    }

    /// <summary>Hangs the cover on another canvas.</summary>
    public void SetCanvas(SceneObject parent)
    {
        // The world placement is not kept, so the cover follows its new parent and is then moved
        // to its origin.
        Object.SetParent(parent, keepWorldPlacement: false);
        Object.LocalPosition = Vector3.Zero;
    }

    public void FadeIn(float time, float delay, Action? onFinished) => Fade(0, 1, time, delay, onFinished);

    /// <summary>
    /// Leaves the layer active at alpha 0; DisableFadeLayer is what switches it off.
    /// </summary>
    public void FadeOut(float time, float delay, Action? onFinished) => Fade(1, 0, time, delay, onFinished);

    public void DisableFadeLayer() => mImgFadeBg.SetActive(false);

    private void Fade(float from, float to, float time, float delay, Action? onFinished)
    {
        // Without this, a fade still running would write the same alpha as the new one.
        World.Tweens.CancelAll(mImgFadeBg.Object);
        World.Tweens.Value(from, to, time, alpha => mImgFadeBg.Alpha = alpha, mImgFadeBg.Object).After(delay).Unscaled()
            .OnStart(() =>
            {
                mImgFadeBg.SetActive(true);
                mImgFadeBg.Alpha = from;
            })
            .OnComplete(() => onFinished?.Invoke());
    }
}
