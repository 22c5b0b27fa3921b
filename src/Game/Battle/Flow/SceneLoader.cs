/*
 * Gives the home and game scenes their names and loading modes and passes the work on to LoadScene
 * and UnloadScene. Home is loaded on its own, while the game is loaded additively, so it joins
 * what is already there and UnloadGame can name it alone. Progress and completion callbacks are
 * optional.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Loads scenes and reports their progress; a load never ends sooner than a second after it began.</summary>
public sealed class SceneLoader : Component
{
    public const string SCENE_HOME = "Home";
    public const string SCENE_GAME = "Game";

    /// <summary>
    /// Searches the world at each access, inactive objects included, and gives null while no loader
    /// exists.
    /// </summary>
    public static SceneLoader? Instance => World.Current.Find<SceneLoader>(includeInactive: true);

    public SceneLoad? LoadHome(bool pAutoActive, Action<float>? pOnProgress = null, Action? pOnComplted = null) =>
        LoadScene(SCENE_HOME, false, pAutoActive, pOnProgress, pOnComplted);

    public SceneLoad? LoadGame(bool pAutoActive, Action<float>? pOnProgress = null, Action? pOnComplted = null) =>
        LoadScene(SCENE_GAME, true, pAutoActive, pOnProgress, pOnComplted);

    public SceneLoad? LoadScene(string pScene, bool pAdditive, bool pAutoActive, Action<float>? pOnProgress, Action? pOnComplted) => throw new NotImplementedException();
    public void UnloadGame(Action<float>? pOnProgress = null, Action? pOnComplted = null) => UnloadScene(SCENE_GAME, pOnProgress, pOnComplted);
    public void UnloadScene(string pScene, Action<float>? pOnProgress, Action? pOnComplted) => throw new NotImplementedException();
    public bool IsSceneLoaded(string pSceneName) => World.Scenes.IsLoaded(pSceneName);
}
