using System.Diagnostics;
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Plays the game without a window and tells every minute how it goes.</summary>
internal static class PlayCommand
{
    private const float Step = 1 / 30f;

    /// <param name="folder">Where the game is saved in the end, to be played on in the window.</param>
    /// <param name="homeFrom">The stage from which the player goes home; 0: he never does.</param>
    public static int Run(int minutes, int seed, float taps, int homeFrom = 0, string? folder = null)
    {
        using var kept = new KeptGame(folder, TimeSpan.FromMinutes(minutes + 1));
        using var game = new Playthrough(GameProgram.OpenContent(), seed, kept.Store, kept.Time);
        game.World.Log.Written += (level, text) =>
        {
            if (level != LogLevel.Info) Console.Error.WriteLine($"{level}: {text}");
        };
        var player = new Player(game) { TapsPerSecond = taps, HomeFromStage = homeFrom };
        var report = new PlayReport(game.Begin(), player);
        Classroom.Graduate();
        Console.WriteLine(PlayReport.Head);
        var watch = Stopwatch.StartNew();
        for (var minute = 1; minute <= minutes; minute++)
        {
            for (var frame = 0; frame < 60 / Step; frame++)
            {
                game.Frame(Step);
                player.Play(Step);
                report.Note(Step);
            }
            Console.WriteLine(report.Line(minute));
        }
        watch.Stop();
        Console.WriteLine(report.Summary());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{minutes * 60 / watch.Elapsed.TotalSeconds:0} times real time"));
        return 0;
    }
}
