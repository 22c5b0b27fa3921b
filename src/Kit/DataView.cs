using System.Collections;

namespace Varrow.Ui;

/// <summary>
/// The shape of panels, rows and other parts of a screen. <see cref="Build"/> makes the widgets once; <see cref="ShowData"/>
/// writes what is seen: each time the view comes up, when its caller hands over other data, and when a watched event comes.
/// </summary>
public abstract class DataView : Component
{
    private Action? everySecond;
    private bool isOutdated;

    /// <summary>False while a caller still has to say what is shown.</summary>
    protected virtual bool HasData => true;

    /// <summary>Shows the data anew. A view that is not seen does so when it comes up.</summary>
    public void Refresh()
    {
        isOutdated = false;
        if (IsRunning && HasData) ShowData();
    }

    /// <summary>Builds the view; for those who make it without a template.</summary>
    internal void Make() => Build();

    /// <summary>Makes the widgets and wires their clicks. No hook has run yet.</summary>
    protected virtual void Build() { }

    /// <summary>The only place that writes what is seen.</summary>
    protected virtual void ShowData() { }

    /// <summary>In <see cref="Build"/>: while the view is seen, such an event shows the data anew, once in a frame however many come.</summary>
    protected void Watch<T>() where T : GameEvent => Watch<T>(_ => RefreshSoon());

    /// <summary>The same for an event that changes only a part of what is seen, or does so only sometimes.</summary>
    protected void Watch<T>(Action<T> react) where T : GameEvent => TGame.addListener<T>(e => { if (IsRunning) react(e); }, this);

    /// <summary>In <see cref="Build"/>: what has to be written anew each second while the view is seen, such as the time that is left.</summary>
    protected void EverySecond(Action show) => everySecond += show;

    protected override void OnEnable()
    {
        Refresh();
        if (everySecond != null) StartRoutine(Tick(everySecond));
    }

    private static IEnumerator Tick(Action show)
    {
        while (true)
        {
            show();
            yield return Wait.RealSeconds(1);
        }
    }

    private void RefreshSoon()
    {
        if (isOutdated) return;
        isOutdated = true;
        World.Delayed.After(0, () => { if (isOutdated) Refresh(); }, owner: Object);
    }
}
