namespace Varrow.Foundation;

/// <summary>Hangs an effect on its object when it is first needed, and switches it.</summary>
public sealed class FXAttacher : Component
{
    public Template? effectTemplate;

    private SceneObject? mObj;
    private Animator? mAnimator;

    public SceneObject? Obj => mObj.Exists() ? mObj : mObj = effectTemplate?.Create(Object);
    public Animator? Animator => mAnimator.Exists() ? mAnimator : mAnimator = Obj?.Get<Animator>();

    /// <param name="asFirtSibling">Behind the others.</param>
    public void Active(bool pActive, bool asFirtSibling = false)
    {
        if (Obj is not { } effect)
        {
            PlatformLog.Warning($"There is no fx in {Object.Name}");
            return;
        }
        effect.SetActive(pActive);
        if (asFirtSibling) effect.MoveToBack();
    }
}
