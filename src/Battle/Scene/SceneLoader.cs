/*
 * Starts loading or unloading a scene and follows the operation in a routine that reports progress
 * frame by frame and calls back at the end. The public methods lead to LoadScene or UnloadScene,
 * which either answer at once through Finish, when there is nothing to do, or start
 * IEProcessOperation and return the running operation. The loader is a component and its world's
 * singleton, claimed on creation and given up on destruction.
 */
using System.Collections;

namespace Varrow.Battle;

/// <summary>
/// Loads and unloads scenes. None is reported finished before a second has passed, so that no loading picture flickers.
/// </summary>
public sealed class SceneLoader : Component
{
    public const string SCENE_HOME = "Home";
    public const string SCENE_GAME = "Game";
    private const float ShortestLoad = 1;

    private static SceneList Scenes => World.Current.Scenes;

    /// <summary>The loader of a loaded scene; null when there is none.</summary>
    public static SceneLoader? Instance
    {
        get
        {
            // The pattern turns down null as well as a destroyed loader. The world is then
            // searched, and the result is stored even when it is null.
            if (World.Current.FindSingleton<SceneLoader>() is { IsDestroyed: false } known) return known;
            var found = World.Current.Find<SceneLoader>();
            World.Current.SetSingleton(found);
            return found;
        }
    }

    protected override void OnCreate() => World.ClaimSingleton(this);

    protected override void OnDestroy() => World.LeaveSingleton(this);

    public static bool IsSceneLoaded(string pSceneName) => Scenes.IsLoaded(pSceneName);

    public SceneLoad? LoadHome(bool pAutoActive, Action<float>? pOnProgress = null, Action? pOnComplted = null) =>
        LoadScene(SCENE_HOME, false, pAutoActive, pOnProgress, pOnComplted);

    public SceneLoad? LoadGame(bool pAutoActive, Action<float>? pOnProgress = null, Action? pOnComplted = null) =>
        LoadScene(SCENE_GAME, true, pAutoActive, pOnProgress, pOnComplted);

    public SceneLoad? UnloadGame(Action<float>? pOnProgress = null, Action? pOnComplted = null) =>
        UnloadScene(SCENE_GAME, pOnProgress, pOnComplted);

    /// <summary>Null when the scene is loaded already; the callbacks come inside the call then.</summary>
    /// <param name="pAutoActive">It is completed once the scene stands. Otherwise the caller allows the activation.</param>
    public SceneLoad? LoadScene(string pScene, bool pAdditive, bool pAutoActive, Action<float>? pOnProgress, Action? pOnComplted)
    {
        if (IsSceneLoaded(pScene)) return Finish(pOnProgress, pOnComplted);
        var load = Scenes.Load(pScene, pAdditive);
        // Held back before the routine starts, so that the scene cannot activate until the routine
        // or the caller allows it.
        load.AllowActivation = false;
        StartRoutine(IEProcessOperation(load, pAutoActive, pOnProgress, pOnComplted));
        return load;
    }

    public SceneLoad? UnloadScene(string pScene, Action<float>? pOnProgress, Action? pOnComplted)
    {
        // A scene that is not loaded counts as unloaded: progress 1 and completion are reported
        // inside this call, without the least duration, and null is returned.
        if (!IsSceneLoaded(pScene)) return Finish(pOnProgress, pOnComplted);
        var unload = Scenes.Unload(pScene);
        StartRoutine(IEProcessOperation(unload, false, pOnProgress, pOnComplted));
        return unload;
    }

    private IEnumerator IEProcessOperation(SceneLoad load, bool autoActive, Action<float>? onProgress, Action? onCompleted)
    {
        var start = World.Clock.UnscaledTime;
        var progress = 0f;
        onProgress?.Invoke(0);
        // Progress can end the loop too, because a load whose activation is held back need not
        // become done.
        while (!load.IsDone && progress < 1)
        {
            // Scaled so that ReadyProgress is reported as 1, and clamped because the raw progress
            // may go beyond it.
            progress = Math.Clamp(load.Progress / SceneLoad.ReadyProgress, 0, 1);
            onProgress?.Invoke(progress);
            yield return null;
        }
        // Without autoActive the completion callback means that the operation is ready, not that
        // it is done.
        if (autoActive)
        {
            load.AllowActivation = true;
            while (!load.IsDone) yield return null;
        }
        // Unscaled time keeps this independent of the game's speed. After 0.3 seconds of loading
        // 0.7 are waited; after 1.4 the rest is negative and nothing is added.
        var rest = ShortestLoad - (float)(World.Clock.UnscaledTime - start);
        if (rest > 0) yield return Wait.RealSeconds(rest);
        onCompleted?.Invoke();
    }

    private static SceneLoad? Finish(Action<float>? onProgress, Action? onCompleted)
    {
        onProgress?.Invoke(1);
        onCompleted?.Invoke();
        return null;
    }
}
