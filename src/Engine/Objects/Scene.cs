namespace Varrow.Engine;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Roots => RootList;
}

/// <summary>A scene on its way. It waits at 0.9 until its activation is allowed.</summary>
public sealed class SceneLoad(string name, bool isAdditive)
{
    public const float ReadyProgress = 0.9f;

    public string Name { get; } = name;
    public bool IsAdditive { get; } = isAdditive;
    public float Progress { get; internal set; }
    public bool AllowActivation { get; set; } = true;
    public bool IsDone { get; internal set; }
}
