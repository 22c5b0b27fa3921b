using System.Diagnostics;
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Somebody lives with the game for weeks, and tells each day how it went.</summary>
internal static class LiveCommand
{
    /// <param name="folder">Where the game is saved in the end, to be played on in the window. A game that is there already is lived on.</param>
    public static int Run(int days, string player, string king, int seed, string? folder)
    {
        if (Habit.Find(player) is not { } habit)
        {
            Console.Error.WriteLine($"There is no player \"{player}\": {string.Join(", ", Habit.All.Select(known => known.Name))}.");
            return 1;
        }
        if (Habit.Kings.IndexOf(king) is var leader && leader < 0)
        {
            Console.Error.WriteLine($"There is no king \"{king}\": {string.Join(", ", Habit.Kings)}.");
            return 1;
        }
        using var kept = new KeptGame(folder, Life.TimeOf(days, habit));
        using var life = new Life(GameProgram.OpenContent(), habit with { King = leader }, seed, kept.Store, kept.Time);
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
