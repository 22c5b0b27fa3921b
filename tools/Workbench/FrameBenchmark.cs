/*
 * Measures a full frame of the engine without a window and decides whether it stays within the
 * limits for time and memory. Fill crowds the world with skeletons, particles and widgets, then
 * unmeasured frames let things settle before the timed ones. The verdict is both reported and
 * returned.
 */
using System.Diagnostics;
using System.Numerics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>What a busy frame costs the engine, from the input to the finished draw list.</summary>
internal static class FrameBenchmark
{
    private const int Skeletons = 60, Particles = 500, Widgets = 300, WarmUp = 600, Rounds = 600;
    private const double MostMilliseconds = 1;

    /// <returns>Whether the frame is cheap enough and allocates nothing.</returns>
    public static bool Run()
    {
        using var host = new HeadlessHost(new WorldServices { Content = GameProgram.OpenContent() });
        Fill(host.World);
        // One-time work such as compiling methods and growing buffers happens here, so it does not
        // count as a cost of each frame.
        for (var i = 0; i < WarmUp; i++) host.Frame();

        var times = new double[Rounds];
        // Read after the array of times is made and again before sorting and reporting, so that
        // the benchmark's own allocations stay out. Only this thread's allocations are seen.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            host.Frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Array.Sort(times);
        // The middle of the sorted times, which a few frames disturbed by the system hardly move.
        var median = times[Rounds / 2];
        // Tests the total and not the printed average: 599 bytes over 600 frames would print as 0
        // but still fail.
        var isGood = median <= MostMilliseconds && bytes == 0;
        Benchmarks.Report(isGood, $"frame with {Skeletons} skeletons, {Particles} particles and {Widgets} widgets: {median:0.00} ms, {bytes / Rounds} bytes allocated, {host.World.Drawing.Vertices.Length / 4} quads in {host.World.Drawing.Runs.Length} runs");
        return isGood;
    }

    private static void Fill(World world)
    {
        var content = world.Services.Content;
        // The one with the most bones that is not above 20: what a hero or an enemy has.
        var figure = content.Figures.Where(f => f.Bones.Length <= 20 && f.FindAnimation("run") != null).MaxBy(f => f.Bones.Length);
        for (var i = 0; i < Skeletons; i++)
        {
            var item = world.Create("figure");
            item.Position = new Vector3(i % 10 * 1.8f - 8, i / 10 * 1.6f - 5, 0);
            item.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (figure, "run", -i));
        }

        var coin = content.FindSprite("iconBigGold") ?? content.Sprites.First();
        // Five systems of at most 100 particles each. Particles must stay a multiple of 100, or
        // the remainder is lost: 550 would still give five systems.
        for (var i = 0; i < Particles / 100; i++)
            world.Create("sparks").Add<ParticleSystem>(p => p.Data = new ParticleData { Sprites = [coin], Loops = true, Rate = 200, Most = 100, Gravity = new Vector2(0, -3) });

        var canvas = world.Create("canvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        for (var i = 0; i < Widgets; i++)
        {
            var widget = world.Create("widget", canvas);
            widget.MakeRect().AnchoredPosition = new Vector2(i % 20 * 90 - 850, i / 20 * 60 - 450);
            // Every third widget is a label, which makes 100 labels and 200 images in 20 columns
            // and 15 rows, with text and pictures alternating in the order of creation.
            if (i % 3 == 0) widget.Add<Label>(l => l.Text = "1.25K");
            else widget.Add<Image>(image => image.Sprite = coin);
        }
    }
}
