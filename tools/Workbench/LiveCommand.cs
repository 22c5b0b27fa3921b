using System.Diagnostics;
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Somebody lives with the game for weeks, and tells each day how it went.</summary>
internal static class LiveCommand
{
    public static int Run(int days, string player, int seed)
    {
        if (Habit.Find(player) is not { } habit)
        {
            Console.Error.WriteLine($"There is no player \"{player}\": {string.Join(", ", Habit.All.Select(known => known.Name))}.");
            return 1;
        }
        using var life = new Life(GameProgram.OpenContent(), habit, seed);
        var report = new LifeReport(life);
        var time = Stopwatch.StartNew();
        Console.WriteLine(LifeReport.Head);
        while (life.Days < days)
        {
            life.LiveDay();
            Console.WriteLine(report.Line());
            life.Sleep();
        }
        Console.WriteLine(report.Summary());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time.Elapsed.TotalSeconds:0} seconds"));
        return 0;
    }
}
