/*
 * Runs one long automatic game hour by hour and prints after each how far it got and how much
 * memory and how many objects remain. Numbers that keep climbing from row to row hint at something
 * that is not let go.
 */
using System.Diagnostics;
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Plays for hours as no player would, and watches the memory.</summary>
internal static class EnduranceCommand
{
    public static int Run(int hours, int seed)
    {
        using var endurance = new Endurance(GameProgram.OpenContent(), seed);
        var time = Stopwatch.StartNew();
        Console.WriteLine("hour  waves  highest stage  memory, MB  objects");
        for (var hour = 1; hour <= hours; hour++)
        {
            endurance.Run(3600);
            // Asks for a collection first, so that garbage waiting to be collected does not pass
            // for growth.
            var memory = GC.GetTotalMemory(true) / 1e6;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{hour,4}{endurance.Waves,7}{endurance.HighestStage,15}{memory,12:0.0}{endurance.Game.CountObjects(),9}"));
        }
        Console.WriteLine(endurance.Summary());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{hours * 3600 / time.Elapsed.TotalSeconds:0} times real time"));
        return 0;
    }
}
