using System.Collections;

namespace Varrow.Battle;

/// <summary>
/// An effect that a component carries: a container that is shown while it plays and can hide itself after its life time.
/// It prepares itself when it is first used.
/// </summary>
public partial class CustomFX
{
    public Action? onHidden;

    /// <summary>Renderers whose place in the drawing order the effect sets.</summary>
    protected IRenderer[]? mRenderers;
    protected Wait? mWaitForDeactive;
    protected float mLifeTime;
    protected bool mInitialized;

    private readonly SceneObject mContainer;
    private Routine? mDeactiveCoroutine;
    private bool mEnable;

    public CustomFX(SceneObject pContainer) => mContainer = pContainer;

    /// <summary>There is something to play.</summary>
    public bool available { get; protected set; }

    public SceneObject container => mContainer;

    public bool enabled
    {
        get => mEnable;
        set
        {
            mEnable = value;
            if (mContainer.Exists()) mContainer.SetActive(value);
        }
    }

    protected World World => mContainer.World;

    public virtual void Initialize() => mInitialized = true;

    public virtual float GetLifeTime()
    {
        InitializeOnce();
        return mLifeTime;
    }

    public virtual void Play(bool autoDeactive)
    {
        if (autoDeactive) AutoDeactive(0);
    }

    public virtual void Stop() { }
    public virtual void Clear() { }

    public virtual void SetSortingOrder(int value)
    {
        InitializeOnce();
        foreach (var renderer in mRenderers ?? []) renderer.Order = value;
    }

    /// <summary>Hides the effect later, in scaled seconds; 0 is its life time. A pending hiding is replaced.</summary>
    public void AutoDeactive(float customTime)
    {
        InitializeOnce();
        mDeactiveCoroutine?.Stop();
        var wait = customTime != 0 ? Wait.Seconds(customTime) : mWaitForDeactive ??= Wait.Seconds(mLifeTime);
        mDeactiveCoroutine = World.Routines.Start(HideAfter(wait));
    }

    protected void InitializeOnce()
    {
        if (!mInitialized) Initialize();
    }

    private IEnumerator HideAfter(Wait wait)
    {
        yield return wait;
        mDeactiveCoroutine = null;
        if (!mContainer.Exists()) yield break;
        Clear();
        Stop();
        enabled = false;
        onHidden?.Invoke();
    }
}
