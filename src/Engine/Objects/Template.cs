using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// Something that can be built any number of times. The build function makes the children, adds the components and sets
/// their fields; no hook runs before it has returned. Name, type, size and flags can be read without building.
/// </summary>
public class Template(string name, Action<SceneObject> build)
{
    public string Name { get; } = name;

    /// <summary>The component by which callers know the object; none for plain ones.</summary>
    public virtual Type? MainType => null;

    /// <summary>The size of an interface element's rectangle; null for things of the world.</summary>
    public Vector2? Size { get; init; }

    /// <summary>Panels and pooled objects are built switched off.</summary>
    public bool StartsInactive { get; init; }

    public SceneObject Create(SceneObject? parent = null, string? objectName = null) =>
        World.Current.Build(this, parent, objectName ?? Name);

    internal void Fill(SceneObject item)
    {
        if (Size is { } size) item.MakeRect().SizeDelta = size;
        if (StartsInactive) item.SetActive(false);
        build(item);
    }
}

/// <summary>A template whose objects carry a main component.</summary>
public class Template<T>(string name, Action<SceneObject, T>? build = null)
    : Template(name, item => { var main = item.Add<T>(); build?.Invoke(item, main); }) where T : Component, new()
{
    public override Type MainType => typeof(T);

    public new T Create(SceneObject? parent = null, string? objectName = null) => base.Create(parent, objectName).Get<T>()!;
}
