/*
 * Checks the playback side of a skeleton: which entry plays on a track, when its events and its
 * completion are told, and what follows it. Show creates a skeleton with a small figure and writes
 * signals and completions into one list, so their order can be compared as text. The tests set or
 * queue entries, advance the host in known steps and read that list. Signals wait for a frame,
 * which is why listeners added after the skeleton still hear the event at time 0.
 */
namespace Varrow.Engine.Tests;

public class TrackTests
{
    /// <summary>
    /// The events cover the edges: idle has one at its very start and one at its very end, hit has
    /// two at the same moment, and tick is as short as one usual frame of 0.1 s.
    /// </summary>
    private static readonly SkeletonData Figure = new("figure",
    [
        new AnimationData("idle", 1) { Loops = true, Events = [new(0, "start"), new(0.5f, "half"), new(1, "end")] },
        new AnimationData("hit", 0.5f) { Events = [new(0.2f, "attack"), new(0.2f, "sound")] },
        new AnimationData("tick", 0.1f) { Events = [new(0, "tick")] },
    ]);

    private readonly List<string> calls = [];

    /// <summary>
    /// Signals are written as "entry:event" and completions as "entry done". The listeners belong
    /// to the track set, so they hear whichever entry plays.
    /// </summary>
    private Skeleton Show(HeadlessHost host, string starting = "")
    {
        var skeleton = host.World.Create("unit").Add<Skeleton>(s => (s.Data, s.StartingAnimation) = (Figure, starting));
        skeleton.Tracks.Signalled += (entry, name) => calls.Add($"{entry.Name}:{name}");
        skeleton.Tracks.Completed += entry => calls.Add($"{entry.Name} done");
        return skeleton;
    }

    /// <summary>
    /// A frame of length 0 already tells the event at 0, and later frames do not repeat it. Events
    /// at the same time come in the order of the list. The last case runs 0.7 s, past the 0.5 s of
    /// hit, and completes once.
    /// </summary>
    [Theory]
    [InlineData("idle", true, new[] { 0.0f }, "idle:start")]
    [InlineData("idle", true, new[] { 0.0f, 0.0f, 0.05f }, "idle:start")]                       // the event at 0 does not come twice
    [InlineData("idle", true, new[] { 0.05f, 0.05f }, "idle:start")]
    [InlineData("hit", false, new[] { 0.1f, 0.1f, 0.1f }, "hit:attack, hit:sound")]
    [InlineData("hit", false, new[] { 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f }, "hit:attack, hit:sound, hit done")]
    public void Events_come_once_and_in_order(string name, bool loop, float[] frames, string expected)
    {
        using var host = new HeadlessHost();
        Show(host).Tracks.Set(0, name, loop);
        foreach (var frame in frames) host.Frame(frame);
        Assert.Equal(expected, string.Join(", ", calls));
    }

    /// <summary>
    /// Speed times frame length gives the distance. At speed 20 one frame covers 2 s: two full
    /// passes and the event at 0 of the third. At 25 it covers 2.5 s and reaches half as well.
    /// Eleven frames of 0.08 s stop at 0.88, before the end.
    /// </summary>
    [Theory]
    [InlineData(1, 11, "start, half")]
    [InlineData(20, 1, "start, half, end, idle done, start, half, end, idle done, start")]       // two passes in one frame
    [InlineData(25, 1, "start, half, end, idle done, start, half, end, idle done, start, half")]
    public void A_loop_tells_every_event_of_every_pass(float speed, int frames, string expected)
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host);
        skeleton.Tracks.Set(0, "idle", true);
        skeleton.TimeScale = speed;
        for (; frames > 0; frames--) host.Frame(speed == 1 ? 0.08f : 0.1f);
        Assert.Equal(expected, string.Join(", ", calls).Replace("idle:", ""));
    }

    /// <summary>
    /// Set drops both the playing entry and the one queued behind it. The 0.9 s that follow would
    /// be enough for hit and tick to finish, had they stayed.
    /// </summary>
    [Fact]
    public void A_replaced_entry_never_completes()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host);
        var replaced = skeleton.Tracks.Set(0, "hit", false);
        var waiting = skeleton.Tracks.Queue(0, "tick", false);
        replaced.Completed += _ => calls.Add("wrong");
        waiting.Completed += _ => calls.Add("wrong");
        host.Frame(0.1f);
        skeleton.Tracks.Set(0, "idle", true);
        host.Run(0.9f, 0.1f);
        Assert.DoesNotContain("wrong", calls);
        Assert.Equal("idle", skeleton.CurrentAnimation);
    }

    /// <summary>
    /// Both events of hit are due in the same frame. Replacing the entry during attack must drop
    /// sound, which comes after it in the list.
    /// </summary>
    [Fact]
    public void A_listener_may_replace_what_plays()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host);
        skeleton.Tracks.Set(0, "hit", false).Signalled += (_, name) =>
        {
            if (name == "attack") skeleton.Tracks.Set(0, "tick", false);
        };
        host.Run(0.5f, 0.1f);
        Assert.Equal(["hit:attack", "tick:tick", "tick done"], calls);
    }

    [Fact]
    public void What_is_queued_follows_the_current_entry_or_the_current_pass_of_a_loop()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host);
        skeleton.Tracks.Set(0, "tick", false);
        skeleton.Tracks.Queue(0, "idle", true);
        // The frame ends tick exactly, and the queued entry starts within that same frame.
        host.Frame(0.1f);
        Assert.Equal(["tick:tick", "tick done", "idle:start"], calls);
        Assert.Equal("idle", skeleton.CurrentAnimation);

        host.Run(0.5f, 0.1f);
        // A loop has no end of its own, so the queued entry waits for the current pass, here from
        // 0.5 to 1 s.
        skeleton.Tracks.Queue(0, "hit", false);
        host.Frame(0.1f);
        Assert.Equal("idle", skeleton.CurrentAnimation);
        host.Run(0.4f, 0.1f);
        // Goes a little past 1 s, so that the rounding of the added steps does not matter.
        host.Frame(0.01f);
        Assert.Equal("hit", skeleton.CurrentAnimation);
        host.Run(0.6f, 0.1f);
        // A finished entry stays current when nothing follows it; something queued then starts in
        // the next frame, even one of length 0.
        Assert.True(skeleton.Tracks.Current()!.IsDone);

        skeleton.Tracks.Queue(0, "tick", false);
        host.Frame(0);
        Assert.Equal("tick", skeleton.CurrentAnimation);
    }

    [Fact]
    public void Tracks_run_side_by_side()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "idle");
        // The listener clears its own track while completion is being told, which must leave track
        // 0 untouched.
        skeleton.Tracks.Set(1, "hit", false).Completed += entry => skeleton.Tracks.Clear(entry.Track);
        host.Run(0.6f, 0.1f);
        Assert.Null(skeleton.Tracks.Current(1));
        Assert.Equal("idle", skeleton.CurrentAnimation);
    }

    /// <summary>
    /// Three calls with the same unknown name give one warning. The first two entries are replaced
    /// before a frame runs, so only the last completes, and just once although it was set to loop.
    /// </summary>
    [Fact]
    public void A_missing_animation_is_reported_once_and_completes_in_the_next_frame()
    {
        using var host = new HeadlessHost();
        var warnings = new List<string>();
        host.World.Log.Written += (_, text) => warnings.Add(text);
        var skeleton = Show(host);
        for (var i = 0; i < 3; i++) skeleton.Tracks.Set(0, "nosuch", true);
        Assert.Empty(calls);
        Assert.Equal(0, skeleton.LengthOf("nosuch"));
        host.Run(0.3f, 0.1f);
        Assert.Equal(["nosuch done"], calls);
        Assert.Single(warnings);
    }

    /// <summary>
    /// The frame lasts 0.1 s, so scales of 2 and 3 give 0.1 * 2 * 3 = 0.6. Freezing gives 0
    /// whatever the scales are.
    /// </summary>
    [Theory]
    [InlineData(2, 1, false, 0.2f)]
    [InlineData(2, 3, false, 0.6f)]
    [InlineData(1, 0, false, 0)]
    [InlineData(1, 1, true, 0)]
    public void Time_scales_multiply_and_a_frozen_skeleton_stands(float own, float tracks, bool frozen, float expected)
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "idle");
        (skeleton.TimeScale, skeleton.Tracks.TimeScale, skeleton.IsFrozen) = (own, tracks, frozen);
        host.Frame(0.1f);
        Assert.Equal(expected, skeleton.Tracks.Current()!.Time, 4);
    }

    /// <summary>
    /// At speed 20 the first frame would cover 2 s. The listener sets the speed to 0 during half,
    /// so the time must stay exactly there and the rest of the frame is lost.
    /// </summary>
    [Fact]
    public void A_skeleton_that_is_stopped_in_an_event_stays_there()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "idle");
        skeleton.TimeScale = 20;
        skeleton.Tracks.Signalled += (_, name) => { if (name == "half") skeleton.TimeScale = 0; };
        host.Run(0.3f, 0.1f);
        Assert.Equal(0.5f, skeleton.Tracks.Current()!.Time);
        // At speed 6 the frame covers 0.6 s, from 0.5 to 1.1: the end, the completion and the
        // start of the next pass. Half is not told again.
        skeleton.TimeScale = 6;
        host.Frame(0.1f);
        Assert.Equal("idle:start, idle:half, idle:end, idle done, idle:start", string.Join(", ", calls));
    }

    [Fact]
    public void An_entry_can_start_late_and_then_skips_earlier_events()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host);
        // Starting at 0.6 skips start and half, and 0.3 s more ends at 0.9, before the event at 1.
        skeleton.Tracks.Set(0, "idle", true).Time = 0.6f;
        host.Run(0.3f, 0.1f);
        Assert.Empty(calls);
    }

    [Fact]
    public void Another_figure_starts_afresh_and_listeners_stay()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "idle");
        host.Frame(0.1f);
        // Both figures have an idle but with different events at 0, so the second signal shows
        // that the new one plays from its start.
        skeleton.Data = new SkeletonData("other", [new AnimationData("idle", 1) { Events = [new(0, "other")] }]);
        host.Frame(0.1f);
        Assert.Equal(["idle:start", "idle:other"], calls);
    }
}
