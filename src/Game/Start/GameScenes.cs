using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What the game's scenes consist of.</summary>
public static class GameScenes
{
    public const string Splash = "Splash";

    public static void Register(World world)
    {
        world.Scenes.Register(Splash, SplashScene.Build);
        world.Scenes.Register(SceneLoader.SCENE_HOME, HomeScene.Build);
        world.Scenes.Register(SceneLoader.SCENE_GAME, BattleScene.Build);
    }

    /// <summary>A canvas that fills the window.</summary>
    internal static SceneObject Canvas(string name, int order = 0, SceneObject? parent = null)
    {
        var canvas = World.Current.Create(name, parent).Add<Canvas>(c => (c.Order, c.HasOwnOrder) = (order, true)).Object;
        canvas.Add<CanvasScaler>();
        return canvas;
    }
}
