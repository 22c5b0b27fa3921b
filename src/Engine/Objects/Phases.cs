/*
 * Keeps one PhaseList per frame interface, and hands each running component to the lists whose
 * interface it implements. Enable and Disable are exact counterparts: both return early by
 * IsRunning, set it before any hook runs, and change the lists before calling the hook. Components
 * that have not started also wait in waitingForStart, which Start empties. Start has to run ahead
 * of the phase methods, or a component gets a frame call before its OnStart.
 */
namespace Varrow.Engine;

/// <summary>Turns components on and off, and calls them phase by phase.</summary>
internal sealed class Phases
{
    private readonly World world;
    private readonly List<Component> waitingForStart = [];
    private readonly List<Component> starting = [];
    private readonly PhaseList<IFixedUpdate> fixedSteps;
    private readonly PhaseList<IAnimated> animated;
    private readonly PhaseList<IUpdate> updates;
    private readonly PhaseList<ILateUpdate> lateUpdates;
    private readonly PhaseList<IFollower> followers;
    private readonly PhaseList<IPainter> painters;

    public Phases(World world)
    {
        this.world = world;
        // The lambdas hold the clock, not its value, so every pass reads the Delta of its own
        // frame.
        var clock = world.Clock;
        fixedSteps = new(world, item => item.FixedUpdate(Clock.FixedStep));
        animated = new(world, item => item.Animate(clock.Delta));
        updates = new(world, item => item.Update(clock.Delta));
        lateUpdates = new(world, item => item.LateUpdate(clock.Delta));
        followers = new(world, item => item.Follow());
        painters = new(world, item => item.Paint(world.Drawing));
    }

    public void Enable(Component component)
    {
        if (component.IsRunning || component.IsDestroyed) return;
        component.IsRunning = true;
        if (component is Graphic or UiComponent) world.NoteTouchChange(component.Object);
        if (!component.IsStarted) waitingForStart.Add(component);
        // Each list ignores a component that lacks its interface, and a new entry is first called
        // when that list next runs.
        fixedSteps.Join(component);
        animated.Join(component);
        updates.Join(component);
        lateUpdates.Join(component);
        followers.Join(component);
        painters.Join(component);
        // Last, so that an OnEnable that switches its own component off finds everything in place
        // for Disable to undo.
        world.Guard(component, static c => c.OnEnable());
    }

    public void Disable(Component component)
    {
        if (!component.IsRunning) return;
        component.IsRunning = false;
        if (component is Graphic or UiComponent) world.NoteTouchChange(component.Object);
        waitingForStart.Remove(component);
        fixedSteps.Leave(component);
        animated.Leave(component);
        updates.Leave(component);
        lateUpdates.Leave(component);
        followers.Leave(component);
        painters.Leave(component);
        world.Guard(component, static c => c.OnDisable());
        // Comes after the hook, so routines that OnDisable itself started are stopped as well.
        world.Routines.StopAll(component);
    }

    /// <summary>First-run hooks, in order of creation; those that become due meanwhile too.</summary>
    public void Start()
    {
        while (waitingForStart.Count > 0)
        {
            // Works on a copy, because an OnStart may enable components and so add to
            // waitingForStart; the outer loop then takes those as a further batch.
            starting.AddRange(waitingForStart);
            waitingForStart.Clear();
            starting.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
            foreach (var component in starting)
            {
                // Switched off by one of the others: it starts when it runs again.
                if (!component.IsRunning || component.IsStarted) continue;
                // Set before the hook: a component that goes off and on again inside OnStart is
                // not queued a second time.
                component.IsStarted = true;
                world.Guard(component, static c => c.OnStart());
            }
            starting.Clear();
        }
    }

    public void FixedStep() => fixedSteps.Run();
    public void Animate() => animated.Run();
    public void Update() => updates.Run();
    public void LateUpdate() => lateUpdates.Run();
    public void Follow() => followers.Run();
    public void Paint() => painters.Run();
}
