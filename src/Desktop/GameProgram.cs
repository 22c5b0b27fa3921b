using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Desktop;

/// <summary>Puts the game together with the machine it runs on.</summary>
internal static class GameProgram
{
    private const string Title = "Varrow";

    /// <summary>The packed content lies next to the program.</summary>
    public static ContentPack OpenContent()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "content");
        return File.Exists(Path.Combine(folder, ContentPack.ArtFile)) ? ContentPack.Open(folder) : new ContentPack();
    }

    public static int Run(LaunchOptions options)
    {
        var folder = UserFolder.Open(options.DataFolder);
        using var log = new LogFile(Path.Combine(folder, "log.txt"));
        var content = OpenContent();
        var platform = new DesktopPlatform();
        using var world = new World(new WorldServices
        {
            Log = log.Log,
            Seed = Environment.TickCount,
            RealTime = new MachineTime(),
            Platform = platform,
            Content = content,
            Store = new FileStore(Path.Combine(folder, "save"), log.Log),
        });
        using var speakers = new Speakers(world);
        using var window = new GameWindow(Title);
        using var pages = new TexturePages(content);
        using var renderer = new Renderer(pages);
        using var game = new GameThread(world);
        platform.WindowThread = game;
        var loop = new GameLoop(window, renderer, pages, speakers, world, game);
        GameStart.Begin(world);
        loop.Run(() => platform.HasQuit || options.TestSeconds <= world.Clock.UnscaledTime);
        if (options.TestSeconds == null) return 0;
        return Screenshot.Save(renderer, world.Drawing, window.PixelSize, options.Picture) && !log.HasErrors ? 0 : 1;
    }
}
