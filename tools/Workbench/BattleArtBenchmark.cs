using System.Diagnostics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>What the pictures of a fight ask of the graphics card, in each world.</summary>
internal static class BattleArtBenchmark
{
    private const double MostSeconds = 1;
    private const int MostMegabytes = 256, SecondsBefore = 9, SecondsOfFight = 9, Tries = 5;

    /// <summary>One of each world.</summary>
    private static readonly string[] Stages = ["25", "55", "100"];

    /// <returns>Whether all of it is there soon and fits.</returns>
    public static bool Run()
    {
        using var window = new GameWindow("Workbench");
        var isGood = true;
        foreach (var stage in Stages) isGood &= Measure(stage);
        return isGood;
    }

    private static bool Measure(string stage)
    {
        var content = GameProgram.OpenContent();
        var wanted = FindPages(content, stage);
        var seconds = Enumerable.Range(0, Tries).Min(_ => Load(content, wanted));
        var megabytes = wanted.Sum(page => content.Pages[page].Width * content.Pages[page].Height * 4L * 4 / 3) >> 20;     // with their smaller copies
        var isFine = seconds <= MostSeconds && megabytes <= MostMegabytes;
        Benchmarks.Report(isFine, $"art of a fight in stage {stage}: {wanted.Count} pages of {megabytes} MB after {seconds:0.00} s");
        return isFine;
    }

    private static double Load(ContentPack content, List<int> wanted)
    {
        using var pages = new TexturePages(content);
        pages.Get(content.Font.Page);       // the start of the game has shown letters
        var start = Stopwatch.GetTimestamp();
        foreach (var page in wanted) pages.Get(page);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>All pages of the groups of which the fight draws something: they are loaded together.</summary>
    private static List<int> FindPages(ContentPack content, string stage)
    {
        using var host = new HeadlessHost(new WorldServices { Content = content });
        BattleScenes.StartAt(host.World, stage, true);
        host.Run(SecondsBefore);
        HashSet<string> groups = [];
        for (var frame = 0; frame < SecondsOfFight * 60; frame++)
        {
            host.Frame();
            foreach (var run in host.World.Drawing.Runs)
                if (run.Page != DrawList.NoPage) groups.Add(content.Pages[run.Page].Group);
        }
        return [.. Enumerable.Range(0, content.Pages.Count).Where(page => groups.Contains(content.Pages[page].Group))];
    }
}
