/*
 * Passes draw order and a white fill on to a unit's renderers. Both fadePhase and resetCharacter
 * stop running routines before they write a phase, so that an older fade cannot overwrite the new
 * value. The fade itself goes through fillPhase once a frame. The shadow is held apart: it has a
 * fixed order and takes no part in the fill.
 */
using System.Collections;

namespace Varrow.Battle;

/// <summary>Sorts a unit's pictures and floods them with white.</summary>
public sealed class GameCharacterRenderController : Component
{
    /// <summary>
    /// Behind figures at heights up to 10: ZOrderController.calcZOrder gives -10000 there.
    /// </summary>
    private const int ShadowOrder = -10001;

    private float mCurrentFillPhase;

    public IRenderer? shadowRender { get; set; }
    public IRenderer[] otherRenderers { get; set; } = [];

    /// <summary>0 the unit's own colours, 1 all white.</summary>
    public void fillPhase(float pValue)
    {
        mCurrentFillPhase = pValue;
        foreach (var renderer in otherRenderers)
        {
            if (renderer is SkeletonBase skeleton) skeleton.FillPhase = mCurrentFillPhase;
            else if (renderer is SpriteRenderer sprite) sprite.FillPhase = mCurrentFillPhase;
        }
    }

    public void resetCharacter()
    {
        StopRoutines();
        fillPhase(0);
    }

    /// <summary>Routines end with this, and a flash that stops half-way would stay.</summary>
    protected override void OnDisable() => resetCharacter();

    public void fadePhase(float pFromValue, float pToValue, float pDuration)
    {
        StopRoutines();
        fillPhase(pFromValue);
        StartRoutine(fade(pFromValue, pToValue, pDuration));
    }

    public void setZOrder(int pZOrder)
    {
        foreach (var renderer in otherRenderers) renderer.Order = pZOrder;
        if (shadowRender != null) shadowRender.Order = ShadowOrder;
    }

    private IEnumerator fade(float from, float to, float duration)
    {
        for (var seconds = 0f; seconds < duration;)
        {
            yield return Wait.EndOfFrame;
            seconds = Math.Min(seconds + World.Clock.Delta, duration);
            // Fading from 1 to 0 in 0.5 seconds, 0.1 seconds give 0.8. The cap on seconds makes
            // the last step land on the target; a duration of 0 skips the loop and leaves the
            // starting phase.
            fillPhase(from + seconds * (to - from) / duration);
        }
    }
}
