/*
 * Builds the home scene's objects in a fixed order: cover and system panel on canvases of their
 * own, then the managers and the main panel, and last the object whose components start the game.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The interface, and what starts the game.</summary>
internal static class HomeScene
{
    private const int CoverOrder = 1000;

    public static void Build()
    {
        var world = World.Current;
        TransitionFXController.Template.Create(GameScenes.Canvas("Cover", CoverOrder));
        SystemPanel.Template.Create(GameScenes.Canvas("System"));
        world.Create("GamePhysicHandler").Add<GamePhysicHandler>();
        world.Create("UIFXManager").Add<UIFXManager>();
        world.Create("MainPanel").Add<MainPanel>();
        var start = world.Create("Start");
        start.Add<SceneLoader>();
        start.Add<GameBattleInit>();
        start.Add<GameInitializer>();
    }
}
