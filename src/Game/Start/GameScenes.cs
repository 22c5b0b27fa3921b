/*
 * Ties scene names to the methods that build them, so that a load by name, such as GameStart's,
 * finds its builder.
 */
namespace Varrow.Game;

/// <summary>What the game's scenes consist of.</summary>
public static class GameScenes
{
    public const string Splash = "Splash";

    public static void Register(World world)
    {
        world.Scenes.Register(Splash, SplashScene.Build);
        world.Scenes.Register(SceneLoader.SCENE_HOME, HomeScene.Build);
        world.Scenes.Register(SceneLoader.SCENE_GAME, () => BattleScene.Build(root => BattlePanel.Build(root).mGameTimer));
    }
}
