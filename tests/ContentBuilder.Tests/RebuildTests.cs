/*
 * Checks when the builder does work again, what it keeps after a fault, and how it ends when
 * memory runs out. TextStep stands in for a real step and counts its runs, so a result taken from
 * the cache shows as a count that stays the same. The first test is one chain of builds on the
 * same folder, and each count in it builds on those before.
 */
using static Varrow.ContentBuilder.Tests.Samples;

namespace Varrow.ContentBuilder.Tests;

public sealed class RebuildTests : IDisposable
{
    private readonly ContentFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>Copies texts, counts how often it ran, and dislikes the word "bad".</summary>
    private sealed class TextStep : BuildStep
    {
        /// <summary>
        /// Raised with Interlocked because one step object is shared by eight builds on different
        /// threads.
        /// </summary>
        public int Runs;

        public override string Name => "sample";
        public override string FaultCode => "VC999";
        public override string[] Inputs => ["texts/", "list.txt"];

        public override void Run(StepContext context)
        {
            Interlocked.Increment(ref Runs);
            foreach (var file in context.Files)
            {
                if (file.ReadText().Contains("bad")) context.Report(file, 1, "bad");
                // Cuts the extension, so texts/en/hello.txt is packed as texts/en/hello; the path
                // must contain a dot. It writes even after a report, which lets the test see that
                // output of a faulty run is not packed.
                context.WriteText(file.Path[..file.Path.LastIndexOf('.')], file.ReadText());
            }
        }
    }

    [Fact]
    public void A_step_runs_again_only_for_its_own_changes()
    {
        folder.Write("art/a.svg", Drawn(""));
        folder.Write("texts/en/hello.txt", "Hello");
        folder.Write("list.txt", "1");
        var step = new TextStep();
        string? Hello() => ContentPack.Open(folder.Packed).Text("texts/en/hello");
        Assert.Empty(folder.Build(step, new ArtStep()));
        Assert.Equal((1, "Hello"), (step.Runs, Hello()));

        folder.Write("art/a.svg", Drawn("<g/>"));
        Assert.Empty(folder.Build(step, new ArtStep()));
        Assert.Equal(1, step.Runs);

        folder.Write("texts/en/hello.txt", "bad");
        Assert.Equal(["texts/en/hello.txt(1): bad"], folder.Build(step));
        Assert.Equal(["texts/en/hello.txt(1): bad"], folder.Build(step));
        // A faulty result is not kept: both builds ran the step, from 1 to 3, and the pack still
        // holds the last good text.
        Assert.Equal((3, "Hello"), (step.Runs, Hello()));
        Assert.Equal(1, folder.CountResults(step));

        folder.Delete("texts/en/hello.txt");
        Assert.Empty(folder.Build(step));
        Assert.Equal((4, null), (step.Runs, Hello()));

        folder.Write("texts/en/hello.txt", "Hello");
        Assert.Empty(folder.Build(step));
        // The files are again as in the first build, so its kept result is used and the count
        // stays at 4.
        Assert.Equal((4, "Hello"), (step.Runs, Hello()));
    }

    [Fact]
    public async Task Builds_at_the_same_time_share_the_work()
    {
        folder.Write("texts/a.txt", "A");
        var step = new TextStep();

        // On threads of their own: those of the pool do the work for which seven of them wait.
        var builds = Enumerable.Range(0, 8).Select(_ => Task.Factory.StartNew(() => folder.Build(step), TaskCreationOptions.LongRunning));

        Assert.All(await Task.WhenAll(builds), Assert.Empty);
        Assert.Equal(1, step.Runs);
        Assert.True(File.Exists(Path.Combine(folder.Packed, ContentPack.TextFolder, "texts/a")));
    }

    [Fact]
    public void A_builder_without_enough_memory_says_so_in_one_sentence()
    {
        folder.Write("sounds/long.txt", "= LONG 1 loop 60\nsine 440");
        // Single allows one line of output, so a stack trace would fail the test.
        var said = Assert.Single(folder.Build(megabytes: 48).Split('\n', StringSplitOptions.RemoveEmptyEntries));
        Assert.Contains("not enough free memory", said);
    }
}
