/*
 * Checks how an animator changes states, applies their tracks to a child object and signals
 * events. The tests build a headless world, let Show bind the shared Popup data to a new object,
 * and then drive it by integer, by Play or by frames. What the child shows is compared with values
 * worked out from the keys. Signals gather in a list that starts empty, because xUnit makes a new
 * instance of the class for each test.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class AnimatorTests
{
    private static readonly AnimatorData Popup = new(
        new AnimatorState("rest", 0),
        new AnimatorState("appear", 0.4f)
        {
            Next = "stay",
            Tracks = [new("frame", ClipChannel.Scale, new(0, 0), new(0.4f, 1, Easing.Linear)), new("frame", ClipChannel.Y, new(0, 10), new(0.4f, 0, Easing.Linear))],
            Events = [new(0.2f, "half")],
        },
        new AnimatorState("stay", 1) { Loops = true, Events = [new(0, "beat")] },
        new AnimatorState("hide", 0.15f) { Tracks = [new("frame", ClipChannel.Active, new CurveKey(0, 1), new CurveKey(0.1f, 0))] })
    {
        // Setting trigger to 1 leads to appear and 2 leads to hide; 0, its value after a rebind,
        // matches neither rule.
        Rules = [new("trigger", 1, "appear"), new("trigger", 2, "hide")],
    };

    private readonly List<string> calls = [];
    private SceneObject frame = null!;

    /// <summary>
    /// Places the frame before the animator is added, so (3, 4) is the rest that keyed offsets add
    /// to: a Y key of 10 puts it at 14.
    /// </summary>
    private Animator Show(HeadlessHost host)
    {
        var item = host.World.Create("popup");
        frame = host.World.Create("frame", item);
        frame.LocalPosition = new Vector3(3, 4, 0);
        var animator = item.Add<Animator>(a => a.Data = Popup);
        animator.Signalled += calls.Add;
        return animator;
    }

    [Fact]
    public void A_parameter_takes_effect_at_once()
    {
        using var host = new HeadlessHost();
        var animator = Show(host);
        animator.SetInteger("trigger", 1);
        Assert.Equal(("appear", 0.4f), (animator.State, animator.StateLength));
        Assert.Equal((Vector2.Zero, 14), (frame.LocalScale, frame.LocalPosition.Y));
        // Half of the 0.4 s: the scale is 0.5 and 5 of the offset is left above the resting 4.
        host.Run(0.2f, 0.1f);
        Assert.Equal(0.5f, frame.LocalScale.X, 3);
        Assert.Equal(9, frame.LocalPosition.Y, 3);
        // At 0.5 s in all, appear is over and Next has led to stay, whose event at 0 comes on
        // entry.
        host.Run(0.3f, 0.1f);
        Assert.Equal("stay", animator.State);
        Assert.Equal(["half", "beat"], calls);
    }

    [Fact]
    public void A_state_that_plays_is_not_restarted_but_one_that_is_over_is()
    {
        using var host = new HeadlessHost();
        var animator = Show(host);
        animator.Play("hide");
        host.Frame(0.1f);
        Assert.False(frame.IsActive);
        // Only 0.1 of 0.15 s has passed, so the state still plays. A restart would apply the key
        // at 0 and show the frame again.
        animator.Play("hide");
        Assert.False(frame.IsActive);
        host.Frame(0.1f);
        animator.Play("hide");
        Assert.True(frame.IsActive);
    }

    [Fact]
    public void Rebinding_and_deactivating_bring_back_the_rest()
    {
        using var host = new HeadlessHost();
        var animator = Show(host);
        animator.SetInteger("trigger", 1);
        animator.Rebind();
        Assert.Equal(("rest", 0), (animator.State, animator.GetInteger("trigger")));
        Assert.Equal((Vector2.One, new Vector3(3, 4, 0)), (frame.LocalScale, frame.LocalPosition));

        animator.SetInteger("trigger", 2);
        host.Frame(0.1f);
        // The frame was hidden by the key at 0.1; switching off the animator's object must undo
        // that.
        animator.Object.SetActive(false);
        Assert.True(frame.IsActive);
        animator.Object.SetActive(true);
        Assert.Equal("rest", animator.State);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0.25f)]
    public void Only_an_unscaled_one_runs_while_time_stands(bool unscaled, float expected)
    {
        using var host = new HeadlessHost();
        var animator = Show(host);
        animator.IsUnscaled = unscaled;
        host.World.Clock.TimeScale = 0;
        animator.SetInteger("trigger", 1);
        // An unscaled animator gets the full 0.1 s, which is a quarter of appear and so a scale of
        // 0.25.
        host.Frame(0.1f);
        Assert.Equal(expected, frame.LocalScale.X, 3);
    }
}
