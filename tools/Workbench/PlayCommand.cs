using System.Diagnostics;
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>Plays the game without a window and tells every minute how it goes.</summary>
internal static class PlayCommand
{
    private const float Step = 1 / 30f;

    public static int Run(int minutes, int seed, float taps)
    {
        using var game = new Playthrough(GameProgram.OpenContent(), seed);
        game.World.Log.Written += (level, text) =>
        {
            if (level != Engine.LogLevel.Info) Console.Error.WriteLine($"{level}: {text}");
        };
        var player = new Player(game) { TapsPerSecond = taps };
        var report = new PlayReport(game.Begin(), player);
        Console.WriteLine(PlayReport.Head);
        var time = Stopwatch.StartNew();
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
        time.Stop();
        Console.WriteLine(report.Summary());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{minutes * 60 / time.Elapsed.TotalSeconds:0} times real time"));
        return 0;
    }
}
