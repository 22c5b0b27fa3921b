namespace Varrow.Engine;

// From the first hook to the last.
public sealed partial class SceneObject
{
    private bool isWaking, isCondemned;

    public bool IsDestroyed { get; private set; }

    /// <summary>Marked to go at the end of the frame, or below something that is; it gets no more calls.</summary>
    public bool IsLeaving => isCondemned || Parent is { IsLeaving: true };

    internal bool IsBuilt { get; private set; }

    /// <summary>Marks the object to go: at the end of this frame, or after some seconds of scaled time.</summary>
    public void Destroy(float afterSeconds = 0)
    {
        if (IsDestroyed || isCondemned) return;
        if (afterSeconds > 0)
        {
            World.Delayed.After(afterSeconds, () => Destroy(), owner: this);
            return;
        }
        Condemn();
        World.Bury(this);
    }

    /// <summary>Runs creation hooks, parents first, when a template has set every field. Only then is anything enabled.</summary>
    internal void Wake()
    {
        if (IsBuilt) return;
        IsBuilt = isWaking = true;
        ForAll(components, static component => component.Object.Create(component));
        ForAll(children, static child => child.Wake());
        isWaking = false;
        RefreshActivity();
    }

    private void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed) return;
        component.IsCreated = true;
        World.Guard(component, static c => c.OnCreate());
    }

    private void RefreshActivity()
    {
        var active = isActive && !isCondemned && (Parent == null || Parent.IsActiveInScene);
        if (active == IsActiveInScene || isWaking) return;
        IsActiveInScene = active;
        ForAll(components, static component => component.Object.Switch(component));
        ForAll(children, static child => { if (child.IsBuilt) child.RefreshActivity(); });
    }

    internal void Switch(Component component)
    {
        if (IsActiveInScene && component is { Enabled: true, IsCreated: true }) World.Phases.Enable(component);
        else World.Phases.Disable(component);
    }

    /// <summary>Hooks may add, remove or move what is listed: then all are called again, and only those left out have something to do.</summary>
    private static void ForAll<T>(List<T> items, Action<T> call) where T : class
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            call(item);
            if (i >= items.Count || items[i] != item) i = -1;
        }
    }

    private void Condemn()
    {
        isCondemned = true;
        RefreshActivity();
    }

    /// <summary>The end: destruction hooks, children after their parent, then everything reads as missing.</summary>
    internal void Bury()
    {
        if (IsDestroyed) return;
        Condemn();
        BuryTree();
        Parent?.OnChildrenChanged();
    }

    private void BuryTree()
    {
        while (components.FindLast(static component => !component.IsDestroyed) is { } last) Destroy(last);
        while (children.Count > 0) children[0].BuryTree();
        IsDestroyed = true;
        Life++;
        components.Clear();
        Siblings.Remove(this);
    }

    private void Destroy(Component component)
    {
        component.IsDestroyed = true;
        if (component.IsCreated) World.Guard(component, static c => c.OnDestroy());
    }
}
