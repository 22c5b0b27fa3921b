namespace Varrow.Workbench;

/// <summary>
/// The named scenes of one area: derive from this in a file of your own, and add a line for each in the constructor.
/// </summary>
public abstract class SceneSet
{
    private readonly List<(string Name, Action<World> Build)> scenes = [];
    private readonly List<(string Name, Action<World, string> Build)> wide = [];

    /// <param name="build">Runs before the first frame, inside the new world.</param>
    protected void Add(string name, Action<World> build) => scenes.Add((name, build));

    /// <summary>A scene for whatever follows its name after a colon: "strip" is asked for as "strip:knight/run".</summary>
    protected void AddFor(string name, Action<World, string> build) => wide.Add((name, build));

    /// <summary>The names that want something after a colon.</summary>
    public static IEnumerable<string> FindWide() => Sets().SelectMany(set => set.wide).Select(scene => scene.Name + ":...");

    /// <summary>The scene of that name, or null.</summary>
    public static Action<World>? Find(string name)
    {
        if (FindAll().TryGetValue(name, out var build)) return build;
        var colon = name.IndexOf(':');
        if (colon < 0) return null;
        foreach (var set in Sets())
            foreach (var (start, buildFor) in set.wide)
                if (start == name[..colon]) return world => buildFor(world, name[(colon + 1)..]);
        return null;
    }

    /// <summary>Every scene of every set, by name.</summary>
    public static SortedDictionary<string, Action<World>> FindAll()
    {
        var found = new SortedDictionary<string, Action<World>>(StringComparer.Ordinal);
        foreach (var set in Sets())
            foreach (var (name, build) in set.scenes) found.Add(name, build);
        return found;
    }

    private static IEnumerable<SceneSet> Sets() =>
        from type in typeof(SceneSet).Assembly.GetTypes()
        where !type.IsAbstract && type.IsSubclassOf(typeof(SceneSet))
        select (SceneSet)Activator.CreateInstance(type)!;
}
