namespace Varrow.Game;

/// <summary>The interface, and what starts the game.</summary>
internal static class HomeScene
{
    /// <summary>The panels lie over the battle's own part of the screen, and below the cover.</summary>
    private const int InterfaceOrder = 100, CoverOrder = 1000;

    public static void Build()
    {
        var world = World.Current;
        TransitionFXController.Template.Create(Kit.Screen("Cover", CoverOrder));
        SystemPanel.Template.Create(Kit.Screen("System"));
        world.Create("GamePhysicHandler").Add<GamePhysicHandler>();
        world.Create("UIFXManager").Add<UIFXManager>();
        var screen = Kit.Screen("Interface", InterfaceOrder);
        MainPanel.Template.Create(screen);
        UIControlHUD.Template.Create(screen);
        TutorialsManager.Template.Create(Kit.Screen("Lessons", TutorialsManager.BlockOrder));
        if (DevSetting.CheatGeneral) CheatPanel.Template.Create(Kit.Screen("Cheats", CheatPanel.Order));
        var start = world.Create("Start");
        start.Add<SceneLoader>();
        start.Add<GameBattleInit>();
        start.Add<GameInitializer>();
    }
}
