namespace Varrow.Engine;

/// <summary>
/// One running game: its objects, clocks and services, moved frame by frame. Many can live in one process;
/// code that runs inside one finds it through <see cref="Current"/>.
/// </summary>
public sealed partial class World : IDisposable
{
    /// <summary>No frame counts for more than this, so that nothing leaps after a hitch.</summary>
    public const float LongestStep = 0.1f;

    [ThreadStatic] private static World? current;

    private readonly List<SceneObject> leaving = [];
    private readonly List<SceneObject> burying = [];
    private readonly Queue<Action> posted = [];
    private int serials;
    private int ids;

    public World(WorldServices services)
    {
        Services = services;
        Log = services.Log;
        Random = new RandomSource(services.Seed);
        Clock = new Clock();
        Phases = new Phases(this);
        Scenes = new SceneList(this);
        Routines = new RoutineRunner(this);
        Delayed = new DelayedCalls(this);
        Tweens = new TweenRunner(this);
        Input = new InputState();
        Cameras = new CameraList(Input);
        Drawing = new DrawList();
        Life = new AppLife(this);
    }

    public static World Current => current ?? throw new InvalidOperationException("No game runs on this thread.");
    public static bool IsRunningHere => current != null;

    public WorldServices Services { get; }
    public Log Log { get; }
    public RandomSource Random { get; }
    public Clock Clock { get; }
    public SceneList Scenes { get; }
    public RoutineRunner Routines { get; }
    public DelayedCalls Delayed { get; }
    public TweenRunner Tweens { get; }
    public InputState Input { get; }
    public CameraList Cameras { get; }

    /// <summary>What the painters fill. A host that draws one frame while the next is made sets two lists in turn.</summary>
    public DrawList Drawing { get; set; }
    public SoundList Sounds { get; } = new();
    public AppLife Life { get; }
    internal Phases Phases { get; }

    /// <summary>Grows with everything that may put something else under a pointer that stands still.</summary>
    internal int TouchVersion { get; private set; }

    /// <summary>Something of the interface came, went or moved. What lies on a canvas that is never touched does not count.</summary>
    internal void NoteTouchChange(SceneObject? item)
    {
        for (var at = item; at != null; at = at.Parent)
            if (at.Rect?.Canvas is { CatchesTouches: false }) return;
        TouchVersion++;
    }

    /// <summary>Off for games that nobody watches: nothing is painted then, and no skeleton poses its bones.</summary>
    public bool IsDrawn { get; set; } = true;

    /// <summary>Raised before the updates of each frame, after input was read: the interface delivers clicks here.</summary>
    public event Action? InputRead;

    /// <summary>Makes this the current game of the thread until the scope ends.</summary>
    public Scope Enter() => new(this);

    public readonly struct Scope : IDisposable
    {
        private readonly World? before;

        internal Scope(World world)
        {
            before = current;
            current = world;
        }

        public void Dispose() => current = before;
    }

    /// <summary>Runs an action at the beginning of the next frame. The only way in from other threads.</summary>
    public void Post(Action action)
    {
        lock (posted) posted.Enqueue(action);
    }

    public void Frame(float seconds)
    {
        using var scope = Enter();
        Clock.Begin(Math.Clamp(seconds, 0, LongestStep));

        Input.BeginFrame();
        Raise(InputRead);
        RunPosted();
        Scenes.Step();
        Phases.Start();
        while (Clock.TakeFixedStep())
        {
            Phases.FixedStep();
            Phases.Start();
        }
        Clock.EndFixedSteps();
        Phases.Animate();
        Phases.Start();
        Phases.Update();
        Phases.Start();
        Tweens.Step();
        Phases.Start();
        Routines.Step();
        Phases.Start();
        Phases.LateUpdate();
        Phases.Follow();
        Delayed.Step();
        Phases.Start();
        Routines.StepEndOfFrame();
        if (IsDrawn) Draw();
        BuryLeaving();
        Sounds.Finish(Clock.UnscaledDelta);
        Input.EndFrame();
    }

    private void Draw()
    {
        Drawing.Begin(Cameras, Input.ScreenSize);
        Phases.Paint();
        Drawing.Finish();
    }

    /// <summary>An empty object.</summary>
    public SceneObject Create(string name, SceneObject? parent = null) => Build(null, parent, name);

    internal SceneObject Build(Template? template, SceneObject? parent, string name)
    {
        var item = new SceneObject(this, name, parent?.Scene ?? Scenes.Active, template, ++ids);
        item.Attach(parent);
        template?.Fill(item);
        if (parent is not { IsBuilt: false }) item.Wake();      // parts of what is still being built wait for the whole
        return item;
    }

    /// <summary>The first running component of a type in the loaded scenes; with inactive ones if asked.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Scenes.Lasting.Roots)
            if (root.GetBelow<T>(includeInactive) is { } found) return found;
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.Roots)
                if (root.GetBelow<T>(includeInactive) is { } found) return found;
        return null;
    }

    internal int NextSerial() => ++serials;

    /// <summary>Calls a hook; what it throws is reported and the frame goes on.</summary>
    internal void Guard(Component component, Action<Component> hook)
    {
        try { hook(component); }
        catch (Exception e) { Log.Exception(e, component); }
    }

    internal void Bury(SceneObject item) => leaving.Add(item);

    private void BuryLeaving()
    {
        // Destruction hooks may destroy more: that goes in the same frame.
        while (leaving.Count > 0)
        {
            burying.AddRange(leaving);
            leaving.Clear();
            foreach (var item in burying) item.Bury();
            burying.Clear();
        }
    }

    private void RunPosted()
    {
        while (true)
        {
            Action action;
            lock (posted)
            {
                if (!posted.TryDequeue(out action!)) return;
            }
            Raise(action);
        }
    }

    private void Raise(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(); }
            catch (Exception e) { Log.Exception(e, handler.Target ?? this); }
        }
    }

    /// <summary>Destroys everything, so that every destruction hook has run.</summary>
    public void Dispose()
    {
        using var scope = Enter();
        foreach (var scene in Scenes.Loaded.Append(Scenes.Lasting).ToArray())
            foreach (var root in scene.Roots.ToArray()) root.Bury();
        BuryLeaving();
    }
}
