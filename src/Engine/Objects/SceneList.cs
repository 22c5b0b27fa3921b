/*
 * Queues requests to load or unload scenes and carries them out in Step, unloads first. Load and
 * Unload return a SceneLoad at once, whose progress Step fills in. A load that replaces buries the
 * loaded scenes before its builder runs; an additive one leaves them and Active as they were.
 * Lasting is not entered in loaded, so neither kind removes it.
 */
namespace Varrow.Engine;

/// <summary>Loads and unloads scenes at the beginning of a frame.</summary>
public sealed class SceneList
{
    private readonly World world;
    private readonly Dictionary<string, Action> builders = [];
    private readonly List<Scene> loaded = [];
    private readonly List<SceneLoad> loads = [];
    private readonly List<SceneLoad> unloads = [];

    internal SceneList(World world)
    {
        this.world = world;
        Lasting = new Scene("");
        Active = Lasting;
    }

    /// <summary>Home of objects that survive scene loads.</summary>
    public Scene Lasting { get; }

    /// <summary>Where new root objects go.</summary>
    public Scene Active { get; private set; }

    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Says what a scene consists of.</summary>
    public void Register(string name, Action build) => builders[name] = build;

    public bool IsLoaded(string name) => loaded.Exists(scene => scene.Name == name);

    public SceneLoad Load(string name, bool additive = false)
    {
        // An unknown name fails here, at the caller, and not later within Step.
        if (!builders.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\".");
        var load = new SceneLoad(name, additive);
        loads.Add(load);
        return load;
    }

    /// <summary>Done when the scene is gone.</summary>
    public SceneLoad Unload(string name)
    {
        var unload = new SceneLoad(name, isAdditive: true);
        unloads.Add(unload);
        return unload;
    }

    public void KeepAcrossLoads(SceneObject item)
    {
        // Scenes list only roots, so a child leaves its parent first.
        if (item.Parent != null) item.SetParent(null);
        item.MoveToScene(Lasting);
    }

    internal void Step()
    {
        for (var i = 0; i < unloads.Count; i++)         // what goes may unload more
        {
            var unload = unloads[i];
            // A name that is not loaded finds null and still counts as done. A load waiting in the
            // same Step comes later, so this does not cancel it.
            Remove(loaded.Find(scene => scene.Name == unload.Name));
            (unload.Progress, unload.IsDone) = (1, true);
        }
        unloads.Clear();
        for (var i = 0; i < loads.Count; i++)
        {
            var load = loads[i];
            load.Progress = SceneLoad.ReadyProgress;
            // A load held back stays queued at 0.9 without blocking those behind it.
            if (!load.AllowActivation) continue;
            // Stepping i back keeps the next load from being skipped: with 0 removed, the former 1
            // is now at 0. Loads requested by a builder are appended and reached in this same
            // loop.
            loads.RemoveAt(i--);
            Activate(load);
        }
    }

    private void Activate(SceneLoad load)
    {
        if (!load.IsAdditive)
            foreach (var old in loaded.ToArray()) Remove(old);
        var scene = new Scene(load.Name);
        loaded.Add(scene);
        if (!load.IsAdditive) Active = scene;
        var before = Active;
        // New roots go to Active, so it points to the new scene while building. With A active,
        // adding B makes B active for the builder only, then A again.
        Active = scene;
        // A builder that throws is logged; its scene stays loaded with what was made so far, and
        // the load still ends as done.
        try { builders[load.Name](); }
        catch (Exception e) { world.Log.Exception(e, load.Name); }
        finally { Active = before; }
        load.Progress = 1;
        load.IsDone = true;
    }

    private void Remove(Scene? scene)
    {
        if (scene == null) return;
        foreach (var root in scene.RootList.ToArray()) root.Bury();
        loaded.Remove(scene);
        if (Active == scene) Active = loaded.Count > 0 ? loaded[0] : Lasting;
    }
}
