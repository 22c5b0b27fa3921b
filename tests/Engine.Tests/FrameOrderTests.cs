/*
 * Checks when the world calls components, tweens, routines and delayed actions within a frame, and
 * when it must not call them. The tests record the calls in a list or a counter, run frames on a
 * headless host and compare the exact order. Most use Witness, a component that takes part in the
 * phases and notes each hook under a prefix. Creation itself already triggers hooks, so a test
 * either clears the record or filters it by ending.
 */
using System.Collections;

namespace Varrow.Engine.Tests;

public class FrameOrderTests
{
    /// <summary>Writes down every call it gets.</summary>
    private sealed class Witness : Component, IFixedUpdate, IAnimated, IUpdate, ILateUpdate, IFollower, IPainter
    {
        public List<string> Calls { get; set; } = [];
        public string Prefix { get; set; } = "";
        /// <summary>
        /// Lower values are updated first.
        /// </summary>
        public int Priority { get; set; }

        private void Note(string call) => Calls.Add(Prefix + call);
        protected override void OnCreate() => Note("create");
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
        public void FixedUpdate(float step) => Note("fixed");
        public void Animate(float delta) => Note("animate");
        public void Update(float delta) => Note("update");
        public void LateUpdate(float delta) => Note("late");
        public void Follow() => Note("follow");
        public void Paint(DrawList list) => Note("paint");
    }

    /// <summary>
    /// Registers one thing for each phase and expects the whole order. The condition is added
    /// before the countdown yet comes after it, so the order belongs to the phases and not to the
    /// registration.
    /// </summary>
    [Fact]
    public void A_frame_runs_its_phases_in_order()
    {
        using var host = new HeadlessHost();
        var world = host.World;
        var calls = new List<string>();
        world.Create("witness").Add<Witness>(w => w.Calls = calls);
        world.InputRead += () => calls.Add("input");
        world.Post(() => calls.Add("posted"));
        world.Tweens.Value(0, 1, 1, _ => calls.Add("tween"));
        world.Routines.Start(Steps());
        world.Delayed.When(() => { calls.Add("condition"); return true; }, () => { });
        world.Delayed.After(0, () => calls.Add("countdown"));
        // Drops create, enable and whatever else was noted during the setup.
        calls.Clear();

        // Long enough for exactly one fixed step.
        host.Frame(0.021f);

        Assert.Equal(["input", "posted", "start", "fixed", "animate", "update", "tween", "routine", "late", "follow", "countdown", "condition", "end of frame", "paint"], calls);

        IEnumerator Steps()
        {
            yield return null;
            calls.Add("routine");
            yield return Wait.EndOfFrame;
            calls.Add("end of frame");
        }
    }

    /// <summary>
    /// The child is made inside the parent's setup, before the parent's own fields are set. Were
    /// the hooks to run at once, the child would come first and the parent would note into its
    /// default list. They therefore wait until the outermost template is complete; then every
    /// create comes before the first enable.
    /// </summary>
    [Fact]
    public void Hooks_of_a_template_run_when_every_field_is_set_parents_first()
    {
        using var host = new HeadlessHost();
        var calls = new List<string>();
        var child = new Template<Witness>("child", (_, w) => (w.Calls, w.Prefix) = (calls, "child "));
        var parent = new Template<Witness>("parent", (item, w) =>
        {
            child.Create(item);
            (w.Calls, w.Prefix) = (calls, "parent ");
        });

        var made = parent.Create();
        Assert.Equal(["parent create", "child create", "parent enable", "child enable"], calls);
        Assert.Same(parent, made.Object.Template);

        calls.Clear();
        host.Frame(0);
        made.Object.SetActive(false);
        made.Object.SetActive(true);
        made.Object.Destroy();
        // Another frame lets the destruction take effect before the record is read.
        host.Frame(0);
        // Start comes once, although the object was switched off and on again.
        Assert.Equal(["parent start", "child start"], calls.Where(c => c.EndsWith("start")));
        // The ending "able" picks both enable and disable. Destroying an active object disables it
        // first.
        Assert.Equal(["parent disable", "child disable", "parent enable", "child enable", "parent disable", "child disable"], calls.Where(c => c.EndsWith("able")));
        Assert.Equal(["parent destroy", "child destroy"], calls.Where(c => c.EndsWith("destroy")));
        Assert.False(made.Exists());
    }

    [Fact]
    public void Updates_follow_priority_then_age()
    {
        using var host = new HeadlessHost();
        var calls = new List<string>();
        // Objects a and c share priority 2, so the one created earlier goes first.
        foreach (var (name, priority) in new[] { ("a ", 2), ("b ", 1), ("c ", 2), ("d ", 0) })
            host.World.Create(name).Add<Witness>(w => (w.Calls, w.Prefix, w.Priority) = (calls, name, priority));
        host.Frame();
        Assert.Equal(["d update", "b update", "a update", "c update"], calls.Where(c => c.EndsWith("update")));
    }

    /// <summary>
    /// The delay, the tween and the routine are each bound to the object and due after 0.1 s. A new
    /// life for the same object must cancel all three, so nothing is counted in 0.5 s.
    /// </summary>
    [Fact]
    public void What_an_earlier_life_asked_for_lapses()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("pooled");
        var body = item.Add<Witness>();
        var calls = 0;
        host.World.Delayed.After(0.1f, () => calls++, owner: item);
        host.World.Tweens.Value(0, 1, 0.1f, _ => { }, item).OnComplete(() => calls++);
        body.StartRoutine(Later());
        item.BeginNewLife();
        host.Run(0.5f);
        Assert.Equal(0, calls);

        IEnumerator Later()
        {
            yield return Wait.Seconds(0.1f);
            calls++;
        }
    }

    /// <summary>
    /// Start runs the routine up to its first wait, even through a nested one. A single frame then
    /// ends the inner routine and carries the outer one on, without a frame in between.
    /// </summary>
    [Fact]
    public void A_routine_runs_to_its_first_wait_at_once_and_nests()
    {
        using var host = new HeadlessHost();
        var calls = new List<string>();
        host.World.Routines.Start(Outer());
        Assert.Equal(["outer", "inner"], calls);
        host.Frame();
        Assert.Equal(["outer", "inner", "inner ends", "outer ends"], calls);

        IEnumerator Outer()
        {
            calls.Add("outer");
            yield return Inner();
            calls.Add("outer ends");
        }

        IEnumerator Inner()
        {
            calls.Add("inner");
            yield return null;
            calls.Add("inner ends");
        }
    }

    /// <summary>
    /// The host hands the exception on to the test, yet the other delayed call has run. The second
    /// frame would throw and fail the test if the broken call were still registered.
    /// </summary>
    [Fact]
    public void A_failing_call_does_not_end_the_frame()
    {
        using var host = new HeadlessHost();
        var calls = 0;
        host.World.Delayed.After(0, () => calls++);
        host.World.Delayed.After(0, () => throw new InvalidOperationException("broken"));
        Assert.Throws<InvalidOperationException>(() => host.Frame());
        Assert.Equal(1, calls);
        host.Frame();       // it does not come again
    }
}
