/*
 * Runs simulated players against the real interface from the command line. Play lets a MousePlayer
 * finish a number of journeys and prints the log, and Film does similar play while saving
 * pictures. Fuzz clicks blindly through ClickFuzz, on an empty store or on a copy of a saved game.
 * The methods return an exit code, which is 1 only when Fuzz catches a failure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Plays the interface: with care, or without looking.</summary>
internal static class InterfaceCommand
{
    /// <summary>
    /// The limit is per journey and in the player's time: three journeys may take 43200 seconds.
    /// </summary>
    private const float MostSeconds = 4 * 3600, SecondsToRead = 2;

    /// <summary>With the mouse alone, from the first start on, and tells in the end how the journeys went.</summary>
    public static int Play(int journeys, int seed, float strikes)
    {
        using var game = new Playthrough(GameProgram.OpenContent(), seed, hasLessons: true) { ChoosesKings = false };
        var log = new JourneyLog(game);
        var player = new MousePlayer(game) { StrikesPerSecond = strikes, HomeFromStage = JourneyLog.Goal, Errand = new Errands(game).Choose, Story = Console.WriteLine };
        var time = Stopwatch.StartNew();
        // Ends at whichever comes first, the wanted journeys or the time limit, and the log is
        // written in both cases.
        player.PlayUntil(_ => log.Finished >= journeys, journeys * MostSeconds);
        Console.WriteLine(log.Write());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time.Elapsed.TotalSeconds:0} seconds of this machine"));
        return 0;
    }

    /// <summary>The same, with a picture of each step of a lesson, and one of every so many seconds.</summary>
    public static int Film(string folder, int minutes, int seed, float strikes, float pause)
    {
        var content = GameProgram.OpenContent();
        // The usings end in reverse order: the renderer goes before the pages it draws from, and
        // the window goes last.
        using var window = new GameWindow("Workbench");
        using var pages = new TexturePages(content);
        using var renderer = new Renderer(pages);
        using var game = new Playthrough(content, seed, hasLessons: true) { ChoosesKings = false };
        game.World.Input.ScreenSize = new Vector2(960, 540);
        Directory.CreateDirectory(folder);
        var player = new MousePlayer(game) { StrikesPerSecond = strikes, SecondsToRead = SecondsToRead, LessonRead = Shoot, Story = Console.WriteLine };
        for (var next = pause; player.Seconds < minutes * 60;)
        {
            player.Look();
            if (player.Seconds < next) continue;
            // Adds to the plan, not to the present time, so the pictures keep their rhythm. If one
            // look goes from 5 to 25 with a pause of 10, the next looks each take a picture until
            // the plan has caught up.
            next += pause;
            Shoot();
        }
        return 0;

        void Shoot()
        {
            // Drawing is on for this one frame only, so the play between pictures does not pay for
            // it. The frame also moves the game on by one step, and its drawing is what gets
            // saved.
            game.World.IsDrawn = true;
            game.Frame(Mouse.Step);
            game.World.IsDrawn = false;
            Screenshot.Save(renderer, game.World.Drawing, game.World.Input.ScreenSize, Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{game.World.Clock.UnscaledTime:0000}.png")));
        }
    }

    /// <param name="folder">With a saved game to begin with, which stays as it is.</param>
    public static int Fuzz(int clicks, int seed, string? folder)
    {
        // The game is played on a copy, since ClickFuzz is handed the store and may save to it.
        // Without a folder, KeptGame keeps all in memory.
        var copy = folder == null ? null : Directory.CreateTempSubdirectory();
        try
        {
            if (copy != null) File.Copy(Path.Combine(folder!, KeptGame.FileName), Path.Combine(copy.FullName, KeptGame.FileName));
            using var kept = new KeptGame(copy?.FullName, TimeSpan.Zero);
            Fuzz(clicks, seed, kept);
            return 0;
        }
        catch (Exception e) when (e is InvalidOperationException or IOException)
        {
            Console.Error.WriteLine(e);
            return 1;
        }
        finally { copy?.Delete(recursive: true); }
    }

    private static void Fuzz(int clicks, int seed, KeptGame kept)
    {
        // Only splits the work for progress lines; the same ClickFuzz goes on. 12000 clicks run as
        // 5000, 5000 and 2000.
        const int part = 5000;
        var time = Stopwatch.StartNew();
        using var fuzz = new ClickFuzz(GameProgram.OpenContent(), seed, kept.Store, kept.Time);
        for (var done = 0; done < clicks; done += part)
        {
            fuzz.Run(Math.Min(part, clicks - done));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Math.Min(clicks, done + part),7} clicks, {time.Elapsed.TotalSeconds:0} s; {string.Join(", ", fuzz.Seen.Select(screen => $"{screen.Key} {screen.Value}"))}"));
        }
    }
}
