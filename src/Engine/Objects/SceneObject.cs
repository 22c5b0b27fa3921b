using System.Diagnostics.CodeAnalysis;

namespace Varrow.Engine;

/// <summary>A named thing in the scene: a place in the tree, a placement, and components.</summary>
public sealed partial class SceneObject
{
    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private bool isActive = true;

    internal SceneObject(World world, string name, Scene scene, Template? template, int id)
    {
        World = world;
        Name = name;
        Scene = scene;
        Template = template;
        Id = id;
    }

    public World World { get; }
    public string Name { get; set; }
    public int Id { get; }
    public Scene Scene { get; private set; }

    /// <summary>What this object was made of; a pool grows by using it again.</summary>
    public Template? Template { get; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    internal List<SceneObject> ChildList => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Changes whenever a pool gives the object out or takes it back; what was bound to an earlier life lapses.</summary>
    public int Life { get; private set; }
    public void BeginNewLife() => Life++;

    /// <summary>The object's own switch.</summary>
    public bool IsActive => isActive;

    /// <summary>Whether the object and all its ancestors are switched on.</summary>
    public bool IsActiveInScene { get; private set; }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            if (Rect != null) World.NoteTouchChange(this);
            Parent?.OnChildrenChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    private List<SceneObject> Siblings => Parent?.children ?? Scene.RootList;

    /// <summary>Raised when children come, go, change order or are switched; layouts listen.</summary>
    public event Action? ChildrenChanged;
    private void OnChildrenChanged() => ChildrenChanged?.Invoke();

    public void SetActive(bool value)
    {
        if (IsDestroyed)
        {
            World.Log.Warning($"{Name} is destroyed and cannot be switched.");
            return;
        }
        if (isActive == value) return;
        isActive = value;
        if (IsBuilt) RefreshActivity();
        Parent?.OnChildrenChanged();
    }

    /// <summary>Hangs the object below another one (or at the scene's root), last among its new siblings.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = true)
    {
        if (parent == Parent || parent == this) return;
        for (var ancestor = parent; ancestor != null; ancestor = ancestor.Parent)
            if (ancestor == this) throw new InvalidOperationException($"{Name} cannot hang below itself.");
        var position = Position;
        var rotation = Rotation;
        var scale = Scale;
        Siblings.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = parent;
        if (parent != null && parent.Scene != Scene) MoveToScene(parent.Scene);
        Siblings.Add(this);
        MarkResized();
        if (keepWorldPlacement)
        {
            Position = position;
            Rotation = rotation;
            Scale = scale;
        }
        if (IsBuilt) RefreshActivity();
        if (Rect != null) World.NoteTouchChange(this);
        parent?.OnChildrenChanged();
    }

    internal void Attach(SceneObject? parent)
    {
        Parent = parent;
        Siblings.Add(this);
        parent?.OnChildrenChanged();
    }

    internal void MoveToScene(Scene scene)
    {
        if (Parent == null && Scene.RootList.Remove(this)) scene.RootList.Add(this);
        Scene = scene;
        foreach (var child in children) child.MoveToScene(scene);
    }

    /// <summary>Adds a component. Its creation hook runs inside the call, after <paramref name="set"/> has filled its fields.</summary>
    public T Add<T>(Action<T>? set = null) where T : Component, new()
    {
        var component = new T { Object = this, Serial = World.NextSerial() };
        components.Add(component);
        component.OnAttach();
        set?.Invoke(component);
        if (!IsBuilt) return component;      // a template is still at work: hooks run when all of it stands
        Create(component);
        Switch(component);
        return component;
    }

    public void Remove(Component component)
    {
        if (component.IsDestroyed || !components.Remove(component)) return;
        World.Phases.Disable(component);
        Destroy(component);
    }

    public override string ToString() => $"{Name}#{Id}";
}

public static class Existence
{
    /// <summary>Whether the object is there: neither null, nor destroyed, nor marked to go.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? item) => item is { IsDestroyed: false, IsLeaving: false };

    public static bool Exists([NotNullWhen(true)] this Component? item) => item is { IsDestroyed: false } && item.Object.Exists();
}
