/*
 * Keeps the run's shared services on one component that survives scene loads. newInstance makes it
 * on first demand; OnCreate then registers it as the world's singleton and builds the managers,
 * and the static event methods find it through that registration. Each Update passes unscaled time
 * to the time manager, then the countdowns, then the registered handlers.
 */
using System.Collections;

namespace Varrow.Foundation;

/// <summary>The one object that lives for the whole run: the clock, the event bus and the saved countdowns.</summary>
public sealed partial class TGame : Component, IUpdate
{
    private readonly List<IUpdateHander> mUpdateHandlers = [];
    /// <summary>
    /// The three managers are null until OnCreate has run, so addListener relies on newInstance
    /// returning a component that is already set up.
    /// </summary>
    private TimeManager mTimeManager = null!;
    private EventDispatcher mEventDispatcher = null!;
    private TimerTaskManager mTimerTaskManager = null!;

    /// <summary>Makes the object when there is none.</summary>
    public static TGame newInstance()
    {
        if (getInstance() is { } found) return found;
        var world = World.Current;
        var made = world.Create("TGame");
        world.Scenes.KeepAcrossLoads(made);
        return made.Add<TGame>();
    }

    /// <summary>Null before <see cref="newInstance"/>.</summary>
    public static TGame? getInstance() => World.Current.FindSingleton<TGame>();

    /// <summary>
    /// With no instance the event is dropped; raising, unlike addListener, does not create the
    /// object.
    /// </summary>
    public static void raiseEvent(GameEvent pEvent) => getInstance()?.mEventDispatcher.raise(pEvent);

    /// <summary>Also before the game has started: what a scene holds listens from its creation on.</summary>
    public static void addListener<T>(EventDispatcher.EventDelegate<T> pListener, Component? pOwner = null) where T : GameEvent =>
        newInstance().mEventDispatcher.addListener(pListener, pOwner);

    public static void removeListener<T>(EventDispatcher.EventDelegate<T> pListener) where T : GameEvent =>
        getInstance()?.mEventDispatcher.removeListener(pListener);

    public TimeManager getTimeManager() => mTimeManager;
    public TimerTaskManager getTimerTaskManager() => mTimerTaskManager;

    /// <summary>
    /// A handler added twice is called twice per update.
    /// </summary>
    public void registerUpdateHandler(IUpdateHander pHandler) => mUpdateHandlers.Add(pHandler);

    public Routine startCoroutine(IEnumerator pRoutine) => StartRoutine(pRoutine);

    protected override void OnCreate()
    {
        World.SetSingleton(this);
        mTimeManager = new TimeManager(this);
        mEventDispatcher = new EventDispatcher();
        mTimerTaskManager = new TimerTaskManager(this);
        World.Life.Noticed += OnNotice;
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;
        mEventDispatcher.clearAll();
        World.SetSingleton<TGame>(null);
    }

    public void Update(float delta)
    {
        // The delta passed in is ignored, so handlers and managers count unscaled seconds.
        var seconds = World.Clock.UnscaledDelta;
        mTimeManager.update(seconds);
        mTimerTaskManager.update(seconds);
        // Runs from the last registered to the first; a handler registered during the loop lands
        // behind the index and waits for the next update.
        for (var i = mUpdateHandlers.Count - 1; i >= 0; i--) mUpdateHandlers[i].onManagedUpdated(seconds);
    }

    private void OnNotice(AppNotice notice)
    {
        if (notice is AppNotice.FocusGained or AppNotice.FocusLost) mTimeManager.onApplicationFocus(notice == AppNotice.FocusGained);
        if (notice == AppNotice.Resumed) mTimerTaskManager.updateSoon();
    }
}
