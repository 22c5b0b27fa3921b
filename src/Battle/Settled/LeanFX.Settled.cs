/*
 * Highlights pictures and scene objects along a curve over time, and switches the fade background
 * off.
 */
namespace Varrow.Battle;

public sealed partial class LeanFX
{
    /// <summary>
    /// The alpha is whatever mHightLightAnim yields at t, so the curve alone shapes the highlight.
    /// </summary>
    public void SingleHighLight(Image target, float time, Action? onFinished = null) =>
        Run(target.Object, time, t => target.Alpha = mHightLightAnim.At(t), onFinished);

    public void HighLightAnim(SceneObject target, Curve curve, Material material, float time, Action? onFinished) =>
        HighLightAnim(target, curve, material, time, null, onFinished);

    public void DisableFadeBG() => mFadeBg?.Object.SetActive(false);
}
