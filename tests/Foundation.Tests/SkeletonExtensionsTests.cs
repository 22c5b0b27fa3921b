/*
 * Checks the helpers that play animations by name on the two kinds of skeleton, the one in the
 * world and the graphic, with the same small figure for both. A headless host advances the time
 * frame by frame, and the callbacks write into one shared list, so the order of entries tells
 * which animation reported what and when. The list has to be cleared before each kind is tried.
 */
namespace Varrow.Foundation.Tests;

public class SkeletonExtensionsTests
{
    /// <summary>
    /// "tap" lasts 0.2 with its "hit" halfway at 0.1, so one frame of 0.1 reaches the event but not
    /// the end.
    /// </summary>
    private static readonly SkeletonData Figure = new("courier",
        [new AnimationData("run", 1) { Loops = true }, new AnimationData("tap", 0.2f) { Events = [new(0.1f, "hit")] }])
    { Skins = [new FigureSkin("red", [], [])] };

    private readonly List<string> calls = [];

    private void Done(TrackEntry entry) => calls.Add($"{entry.Name} done");
    private void Event(TrackEntry entry, string name) => calls.Add(name);

    [Fact]
    public void Playing_what_plays_queues_it_and_the_callbacks_belong_to_the_queued_entry()
    {
        using var host = new HeadlessHost();
        var courier = host.World.Create("courier").Add<Skeleton>(s => s.Data = Figure);
        var chest = host.World.Create("chest").Add<SkeletonGraphic>(s => s.Data = Figure);
        foreach (var play in new[] { () => courier.Play("tap", false, Done, Event), () => chest.Play("tap", false, Done, Event) })
        {
            calls.Clear();
            play();
            host.Frame(0.1f);
            // "tap" is still at 0.1 here, so this call queues a second one. Its callbacks must
            // wait for the queued entry: the first ends at 0.2, and only then come the second
            // "hit" and the second "tap done".
            play();
            Assert.Equal(["hit"], calls);
            host.Run(0.4f, 0.1f);
            Assert.Equal(["hit", "tap done", "hit", "tap done"], calls);
        }
    }

    [Fact]
    public void Playing_from_the_start_restarts()
    {
        using var host = new HeadlessHost();
        var courier = host.World.Create("courier").Add<Skeleton>(s => s.Data = Figure);
        var chest = host.World.Create("chest").Add<SkeletonGraphic>(s => s.Data = Figure);
        foreach (var (skeleton, play) in new (SkeletonBase, Action)[] { (courier, () => courier.PlayFromStart("tap", false, Done)), (chest, () => chest.PlayFromStart("tap", false, Done)) })
        {
            calls.Clear();
            play();
            host.Frame(0.1f);
            play();
            Assert.Equal(0, skeleton.Tracks.Current()!.Time);
            host.Run(0.5f, 0.1f);
            // The entry that was cut off at 0.1 never reports its end; only the restarted one
            // does.
            Assert.Equal(["tap done"], calls);
        }
    }

    [Fact]
    public void A_name_that_the_figure_lacks_leaves_the_current_animation()
    {
        using var host = new HeadlessHost();
        var log = new List<string>();
        host.World.Log.Written += (_, text) => log.Add(text);
        var courier = host.World.Create("courier").Add<Skeleton>(s => s.Data = Figure);
        var chest = host.World.Create("chest").Add<SkeletonGraphic>(s => (s.Data, s.StartingAnimation) = (Figure, "run"));
        courier.Play("run", true);
        courier.PlayFromStart("nosuch", false);
        // The world skeleton passes over an unknown name silently, while the graphic below logs a
        // line for each call.
        Assert.Empty(log);
        chest.Play("nosuch", false);
        chest.PlayFromStart("nosuch", false);
        Assert.Equal(["No animation nosuch", "No animation nosuch"], log);
        // StartingAnimation is compared too, because a refused name must not be left behind there
        // either.
        Assert.Equal(("run", "run", "run"), (courier.CurrentAnimation, chest.CurrentAnimation, chest.StartingAnimation));
    }

    [Fact]
    public void Names_are_compared_exactly()
    {
        using var host = new HeadlessHost();
        // Missing data counts as having no animation, so callers may pass null.
        Assert.Equal((true, false, false), (Figure.ContainAnim("run"), Figure.ContainAnim("Run"), SkeletonExtensions.ContainAnim(null, "run")));
        Assert.Equal((true, false), (Figure.ContainSkin("red"), Figure.ContainSkin("blue")));
        var courier = host.World.Create("courier").Add<Skeleton>(s => s.Data = Figure);
        Assert.Equal((0.2f, 0f), (courier.GetDuration("tap"), courier.GetDuration("nosuch")));
    }
}
