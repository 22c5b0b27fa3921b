namespace Varrow.Desktop;

/// <summary>Says why there is no game: on the console, and in a window where nobody reads one.</summary>
internal static class Explanation
{
    /// <param name="language">As the player has chosen it; null when that cannot be read.</param>
    public static void Show(LaunchOptions options, Localization.ID text, string detail, string? language)
    {
        var platform = new DesktopPlatform();
        var content = GameProgram.OpenContent();
        // Nothing of this may reach the saved game: another one may be running on it.
        using var world = new World(new WorldServices { RealTime = new MachineTime(), Platform = platform, Content = content });
        Terminal.Complain(GameStart.Explain(world, text, detail, language));
        if (!options.HasPlayerToTell) return;
        using var speakers = new Speakers(world);
        using var window = new GameWindow(GameProgram.Title, refused: reason => ShowWithoutWindow(options, world, reason));
        using var pages = new TexturePages(content);
        using var renderer = new Renderer(pages);
        using var game = new GameThread(world);
        new GameLoop(window, renderer, pages, speakers, world, game).Run(() => platform.HasQuit);
    }

    /// <summary>The desktop itself shows what no window of the game can.</summary>
    /// <param name="reason">For the log.</param>
    public static void ShowWithoutWindow(LaunchOptions options, World world, string reason)
    {
        using var scope = world.Enter();
        var text = Localization.Get(LastWords.IsAboutScreen(reason) ? Localization.ID.NO_SCREEN : Localization.ID.NO_OPENGL);
        world.Services.Log.Error($"{text}\n{reason}");
        if (options.HasPlayerToTell) MessageBox.Show(GameProgram.Title, text);
    }
}
