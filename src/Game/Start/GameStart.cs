namespace Varrow.Game;

/// <summary>Where the game begins: with the splash screen.</summary>
public static class GameStart
{
    public static void Begin(World world)
    {
        using var scope = world.Enter();
        world.SetSingleton<IUiSounds>(new UiSounds());
        GameScenes.Register(world);
        world.Scenes.Load(GameScenes.Splash);
    }
}
