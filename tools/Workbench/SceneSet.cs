using Varrow.Engine;

namespace Varrow.Workbench;

/// <summary>
/// The named scenes of one area: derive from this in a file of your own, and add a line for each in the constructor.
/// </summary>
public abstract class SceneSet
{
    private readonly List<(string Name, Action<World> Build)> scenes = [];

    /// <param name="build">Runs before the first frame, inside the new world.</param>
    protected void Add(string name, Action<World> build) => scenes.Add((name, build));

    /// <summary>Every scene of every set, by name.</summary>
    public static SortedDictionary<string, Action<World>> FindAll()
    {
        var found = new SortedDictionary<string, Action<World>>(StringComparer.Ordinal);
        foreach (var type in typeof(SceneSet).Assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(SceneSet))) continue;
            foreach (var (name, build) in ((SceneSet)Activator.CreateInstance(type)!).scenes) found.Add(name, build);
        }
        return found;
    }
}
