using System.Diagnostics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>How long a player waits between starting the game and seeing something.</summary>
internal static class StartBenchmark
{
    private const double MostSeconds = 2;

    public static bool Run()
    {
        var program = Path.ChangeExtension(typeof(GameProgram).Assembly.Location, ".dll");
        var data = Directory.CreateTempSubdirectory("varrow");
        var start = Stopwatch.GetTimestamp();
        // A test of no length ends with the first picture.
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "--test", "0", "--data", data.FullName]))!;
        game.WaitForExit();
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        data.Delete(recursive: true);
        var isGood = seconds <= MostSeconds && game.ExitCode == 0;
        Benchmarks.Report(isGood, $"start to first picture and clean end: {seconds:0.00} s{(game.ExitCode == 0 ? "" : ", but nothing was drawn")}");
        return isGood;
    }
}
