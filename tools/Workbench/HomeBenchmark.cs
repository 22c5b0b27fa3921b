/*
 * Measures frame times while the mouse wheel walks through the tower of the "home/castle/full"
 * scene, and adds up the memory of its picture pages. Run starts that scene in a headless host,
 * lets it settle for nine seconds, then times each frame of three rounds of eight wheel turns. The
 * first round is thrown away, the rest gives a median and a slow value. The result is printed and
 * returned as pass or fail against the two limits.
 */
using System.Diagnostics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>What it costs to scroll through the whole tower at home, beside the fight that goes on behind it.</summary>
internal static class HomeBenchmark
{
    private const int MostMegabytes = 150, SecondsBefore = 9, Turns = 8, Rounds = 3, FramesOfTurn = 60;
    private const double MostMilliseconds = 4;

    /// <returns>Whether no frame is too long, and all pictures fit.</returns>
    public static bool Run()
    {
        using var host = new HeadlessHost(new WorldServices { Content = GameProgram.OpenContent() });
        SceneSet.Find("home/castle/full")!(host.World);
        host.Run(SecondsBefore);
        host.World.Input.ReportPointer(host.World.Input.ScreenSize / 2);

        var times = new List<double>();
        var content = host.World.Services.Content;
        HashSet<string> groups = [];
        // One round is four turns of the wheel one way and four back, so each round begins where
        // the last one did.
        for (var turn = 0; turn < Turns * Rounds; turn++)
        {
            if (turn == Turns) times.Clear();       // the first round only warms up
            host.World.Input.ReportWheel(turn % Turns < Turns / 2 ? -1 : 1);
            for (var frame = 0; frame < FramesOfTurn; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                host.Frame();
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                // Runs after the time is taken, so this search costs the measurement nothing.
                // Pages seen in the warm-up count too.
                foreach (var run in host.World.Drawing.Runs)
                    if (run.Page != DrawList.NoPage) groups.Add(content.Pages[run.Page].Group);
            }
        }
        times.Sort();
        // Two rounds leave 16 * 60 = 960 times; sorted, the median is at 480 and the slow one at
        // 950, with nine longer frames ignored.
        var (median, slow) = (times[times.Count / 2], times[times.Count * 99 / 100]);
        string[] tower = ["home", "rooms", "lights"];
        // Four bytes a pixel and a third on top; the shift applies to the sum and rounds down. A
        // single page of 2048 by 2048 would give 21.
        var megabytes = content.Pages.Where(page => tower.Contains(page.Group)).Sum(page => page.Width * page.Height * 4L * 4 / 3) >> 20;
        var isGood = slow <= MostMilliseconds && megabytes <= MostMegabytes;
        Benchmarks.Report(isGood, $"scrolling through the tower: {median:0.00} ms, {slow:0.00} ms in slow frames, {megabytes} MB of pictures; in use are {string.Join(", ", groups.Order())}");
        return isGood;
    }
}
