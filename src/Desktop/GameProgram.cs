/*
 * Claims the player's folder, opens the log inside it, builds the game's parts and plays until the
 * loop is told to end. The public Run holds the claim around the private Run, which holds the log
 * around Play, so each layer can still report what goes wrong in the one within. Play creates the
 * parts in order of dependence, and its using variables take them down in reverse. Failures become
 * exit codes: a folder that is taken or unusable is explained to the player, later ones go to the
 * log.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>Puts the game together with the machine it runs on.</summary>
internal static class GameProgram
{
    public const string Title = "Varrow";

    /// <summary>The packed content lies next to the program.</summary>
    public static ContentPack OpenContent() => ContentPack.Open(Path.Combine(AppContext.BaseDirectory, "content"));

    /// <returns>The exit code: 0 when all went well.</returns>
    public static int Run(LaunchOptions options)
    {
        try
        {
            using var folder = UserFolder.Claim(options.DataFolder);
            return folder == null ? Explain(options, Localization.ID.ALREADY_RUNNING) : Run(options, folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return Explain(options, Localization.ID.START_FAILED, e.Message); }
    }

    private static int Explain(LaunchOptions options, Localization.ID text, string detail = "")
    {
        // The folder is not claimed here, so its path is worked out anew and the store is opened
        // only to read the language for the message.
        Explanation.Show(options, text, detail, new FileStore(UserFolder.PathOf(options.DataFolder, "save")).GetString(Localization.LanguageSetting));
        return 1;
    }

    private static int Run(LaunchOptions options, UserFolder folder)
    {
        using var log = new LogFile(folder.File("log.txt"), folder.File("log.last.txt"));
        try
        {
            var code = Play(options, folder, log);
            // Play has disposed its window, world and game thread by now, so their last errors
            // count. A test that returned 0 but logged an error ends with 1; in ordinary play
            // logged errors leave the code alone.
            return options.TestSeconds != null && log.HasErrors ? 1 : code;      // closing may report some too
        }
        catch (Exception e)
        {
            log.Log.Error(e.ToString());
            return 1;
        }
    }

    private static int Play(LaunchOptions options, UserFolder folder, LogFile log)
    {
        var platform = new DesktopPlatform();
        log.Log.Info($"{Title} {platform.Version} on {platform.SystemName}");
        LargeBlocks.GiveBackAtOnce();
        var content = OpenContent();
        var store = new FileStore(folder.File("save"), log.Log);
        using var world = new World(new WorldServices
        {
            Log = log.Log,
            Seed = Environment.TickCount,
            RealTime = new MachineTime(),
            Platform = platform,
            Content = content,
            Store = store,
            Documents = new DocumentFolder(options.DataFolder ?? Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.DoNotVerify)),
            Web = options.Server == null ? new NoWeb() : new HttpWeb(),
        });
        using var speakers = new Speakers(world);
        using var window = new GameWindow(Title, WindowPlace.Load(folder.File("window.json")), reason => Explanation.ShowWithoutWindow(options, world, reason));
        log.Log.Info($"Graphics card: {window.GraphicsCard}");
        WindowIcon.Show(content, "program_icon");
        using var pages = new TexturePages(content) { IsInHurry = true };
        using var renderer = new Renderer(pages);
        // Being declared after the world, window and renderer, the thread is disposed, and so
        // joined, before them. Moved further up, it could still be making a frame in a world
        // already taken down.
        using var game = new GameThread(world);
        platform.WindowThread = game;
        // Logging out, pressing Ctrl+C or closing the terminal ends the game as its close button does.
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);

        GameStart.Begin(world, options.Server, options.HasCheats);
        if (store.DamagedPath is { } damaged) GameStart.TellLoss(world, damaged);
        // Without a test, TestSeconds is null and the comparison is false, so only HasQuit ends
        // the loop. With 5 it also ends at the first check where the clock shows 5 seconds or
        // more.
        new GameLoop(window, renderer, pages, speakers, world, game).Run(() => platform.HasQuit || options.TestSeconds <= world.Clock.UnscaledTime);
        KeepSettings();
        if (options.TestSeconds == null) return 0;
        Terminal.Print(string.Create(CultureInfo.InvariantCulture, $"{world.Clock.Frame} frames in {world.Clock.UnscaledTime:0.0} s"));
        return Screenshot.Save(renderer, world.Drawing, window.PixelSize, options.Picture) ? 0 : 1;

        void KeepSettings()
        {
            // Runs while the window is still open, since its place is read from it. A failure is
            // logged as a warning, not an error, so it does not turn a test's exit code into 1.
            try
            {
                store.Flush();
                window.Place.Save(folder.File("window.json"));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { log.Log.Warning($"The settings cannot be saved: {e.Message}"); }
        }

        void Quit(PosixSignalContext signal)
        {
            // Without this the system's default handling would end the process as soon as the
            // handler returns, before the settings are kept and the parts disposed.
            signal.Cancel = true;
            platform.Quit();
        }
    }
}
