/*
 * Runs the benchmarks in turn and gives 0 if all keep their promises, else 1.
 */
namespace Varrow.Workbench;

internal static class Benchmarks
{
    public static int Run()
    {
        var isGood = true;
        // The &= calls its right side even after a failure, so all benchmarks report. The
        // braceless using disposes the sprites before the next begins.
        using (var sprites = new SpriteBenchmark())
            foreach (var count in (ReadOnlySpan<int>)[1000, 5000, 20000]) isGood &= sprites.Run(count);
        isGood &= FrameBenchmark.Run();
        isGood &= BattleArtBenchmark.Run();
        isGood &= HomeBenchmark.Run();
        isGood &= StartBenchmark.Run();
        return isGood ? 0 : 1;
    }

    /// <summary>Prints a result, and marks one that breaks its promise.</summary>
    public static void Report(bool isGood, FormattableString result) => Console.WriteLine(FormattableString.Invariant(result) + (isGood ? "" : "  TOO MUCH"));
}
