/*
 * Fades a cover image over the screen and switches a separate loading layer on and off. The start
 * methods all go through Fade, which keeps a single tween in move, so a new fade replaces the
 * running one. Transiting is true while either the cover or the loading layer is active.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Covers the whole screen between two worlds and while a battle loads.</summary>
public sealed class TransitionFXController : Component
{
    private const float CloseSeconds = 0.45f, OpenSeconds = 0.6f;

    private Tween? move;

    /// <summary>The cover, as large as the canvas.</summary>
    public Image mImgFadeBg { get; set; } = null!;
    public SceneObject mLoadingLayer { get; set; } = null!;

    public static TransitionFXController? Instance => World.Current.FindSingleton<TransitionFXController>();

    public bool Transiting => mImgFadeBg.IsActive() || mLoadingLayer.IsActive;

    protected override void OnCreate()
    {
        World.SetSingleton(this);
        mImgFadeBg.SetActive(false);
        mLoadingLayer.SetActive(false);
    }

    protected override void OnDestroy()
    {
        // Gives the place up only if it is still its own, so a controller registered later is not
        // removed.
        if (Instance == this) World.SetSingleton<TransitionFXController>(null);
    }

    public void startNewWorldFX(Action? pOnFinish) => Fade(0, 1, CloseSeconds, pOnFinish);
    public void startResetFX(Action? pOnFinish) => Fade(0, 1, CloseSeconds, pOnFinish);
    public void startOpenGameFX(Action? pOnFinish) => Fade(1, 0, OpenSeconds, pOnFinish);

    public void ShowLoadingBg() => mLoadingLayer.SetActive(true);
    public void HideLoadingBg() => mLoadingLayer.SetActive(false);

    public void StopFX()
    {
        move?.Cancel();
        mImgFadeBg.SetActive(false);
    }

    public void resetVariables() { }

    private void Fade(float from, float to, float seconds, Action? onFinish)
    {
        // Two running tweens would both write the cover's alpha.
        move?.Cancel();
        mImgFadeBg.SetActive(true);
        mImgFadeBg.Alpha = from;
        move = World.Tweens.Value(from, to, seconds, alpha => mImgFadeBg.Alpha = alpha, Object).Unscaled().OnComplete(() =>
        {
            // StopFX comes first, so that a fade started by onFinish is not cancelled and hidden
            // at once.
            StopFX();
            onFinish?.Invoke();
        });
    }
}
