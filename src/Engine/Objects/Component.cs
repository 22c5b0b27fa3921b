namespace Varrow.Engine;

/// <summary>
/// Behaviour of a scene object. Hooks run in this order: created (once), enabled, started (once, before the first
/// frame call), disabled, destroyed. Frame calls are asked for with the interfaces of <see cref="IUpdate"/> and its kin.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    public SceneObject Object { get; internal set; } = null!;
    public World World => Object.World;

    /// <summary>The component's own switch; a component runs while its object is active in the scene too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (IsCreated) Object.Switch(this);
        }
    }

    public bool IsRunning { get; internal set; }
    public bool IsDestroyed { get; internal set; }

    internal bool IsCreated { get; set; }
    internal bool IsStarted { get; set; }
    internal int Serial { get; set; }

    /// <summary>Hangs on its object from now on, while a template may still be at work. For links between components only.</summary>
    protected internal virtual void OnAttach() { }

    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }

    /// <summary>Starts a routine that ends when this component's object is deactivated or destroyed.</summary>
    public Routine StartRoutine(System.Collections.IEnumerator body) => World.Routines.Start(body, this);
    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>Sets what decides about touches.</summary>
    private protected void SetForTouches<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) World.NoteTouchChange(Object.Parent);
    }

    public T? Get<T>() where T : class => Object.Get<T>();
}
