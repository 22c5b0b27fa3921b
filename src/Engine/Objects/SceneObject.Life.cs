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
        for (var i = 0; i < components.Count; i++) Create(components[i]);
        for (var i = 0; i < children.Count; i++) children[i].Wake();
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
        // Hooks may add, remove or switch components and children while these lists are walked.
        for (var i = 0; i < components.Count && IsActiveInScene == active; i++)
        {
            var component = components[i];
            if (!component.Enabled || !component.IsCreated) continue;
            if (active) World.Phases.Enable(component);
            else World.Phases.Disable(component);
        }
        for (var i = 0; i < children.Count && IsActiveInScene == active; i++)
            if (children[i].IsBuilt) children[i].RefreshActivity();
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
        // Hooks may add, remove or move components and children meanwhile.
        for (var i = components.Count - 1; i >= 0; i--)
            if (i < components.Count) Destroy(components[i]);
        while (children.Count > 0) children[0].BuryTree();
        IsDestroyed = true;
        Life++;
        components.Clear();
        Siblings.Remove(this);
    }

    private void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        if (component.IsCreated) World.Guard(component, static c => c.OnDestroy());
        component.IsDestroyed = true;
    }
}
