using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The interface, and what starts the game.</summary>
internal static class HomeScene
{
    private const int CoverOrder = 1000;

    public static void Build()
    {
        var world = World.Current;
        new Template<TransitionFXController>("Transition", (item, transition) =>
        {
            var canvas = GameScenes.Canvas("Canvas", CoverOrder, item);
            transition.mLoadingLayer = Cover(canvas).Object;
            transition.mImgFadeBg = Cover(canvas);
        }).Create();
        world.Create("GamePhysicHandler").Add<GamePhysicHandler>();
        world.Create("MainPanel").Add<MainPanel>();
        var start = world.Create("Start");
        start.Add<SceneLoader>();
        start.Add<GameBattleInit>();
        start.Add<GameInitializer>();
    }

    /// <summary>Larger than the canvas, for windows of any shape.</summary>
    private static Image Cover(SceneObject canvas) => Kit.Area(canvas, Spot.Fill(-50), "Cover").Object.Add<Image>(cover => cover.Tint = KitColors.Ink);
}
