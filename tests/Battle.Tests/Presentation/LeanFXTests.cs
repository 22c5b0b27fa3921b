/*
 * Checks the tweened effects of LeanFX: a highlight on a material, pulses of an object's size and
 * a black layer that fades. Each test starts an effect through LeanFX.instance, plays frames on a
 * headless host and looks at the value left behind. The main rule is that an effect, finished or
 * cancelled, leaves its target as it should be.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public class LeanFXTests
{
    [Theory]
    [InlineData(0.1f)]
    [InlineData(1f)]            // one frame passes both
    public void Inner_keys_are_events(float frame)
    {
        using var host = new HeadlessHost();
        var material = new Material();
        var calls = new List<string>();
        // The first number of a key is its time, the second its value. The two keys between first
        // and last each raise the event, and the last one brings the end.
        var curve = new Curve(new(0, 0.1f), new(0.25f, 1), new(0.5f, 0.5f), new(1, 0));
        // With the clock's time scale at 0 the highlight must still run, so it does not depend on
        // game time.
        host.World.Clock.TimeScale = 0;
        LeanFX.instance.HighLightAnim(host.World.Create("hero"), curve, material, 0.1f, () => calls.Add("event"), () => calls.Add("end"));
        Assert.Equal(0.1f, material.FillPhase);
        host.Run(1, frame);
        Assert.Equal(["event", "event", "end"], calls);
        Assert.Equal(0, material.FillPhase);
    }

    /// <summary>
    /// Each pulse is cancelled halfway, by component and by object in turn. If the size did not
    /// return to 2, the next pulse would take the wrong size as its start and the error would grow
    /// over the 20 rounds.
    /// </summary>
    [Fact]
    public void Pulses_never_change_the_size_for_good()
    {
        using var host = new HeadlessHost();
        var button = host.World.Create("button");
        button.LocalScale = new Vector2(2);
        var part = button.Add<SpriteRenderer>();
        for (var i = 0; i < 20; i++)
        {
            LeanFX.instance.BubbleLightLoop(button, 0.5f);
            host.Frame(0.07f);
            // Makes sure the pulse is under way, as cancelling an untouched button would prove
            // nothing.
            Assert.NotEqual(new Vector2(2), button.LocalScale);
            if (i % 2 == 0) LeanFX.instance.Cancel(part);
            else host.World.Tweens.CancelAll(button);
        }
        LeanFX.instance.BubbleHeavy(button, 0.3f);
        host.Run(0.5f, 0.05f);
        Assert.Equal(new Vector2(2), button.LocalScale);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_cancelled()
    {
        using var host = new HeadlessHost();
        var button = host.World.Create("button");
        LeanFX.instance.BubbleHeavyLoop(button, 0.2f);
        // A little over five pulses of 0.2 seconds, so the loop has begun again several times.
        host.Run(1.03f, 0.02f);
        Assert.True(host.World.Tweens.IsMoving(button));
        // The tween was started on the object but is cancelled through one of its components; both
        // must lead to the same tween.
        LeanFX.instance.Cancel(button.Add<SpriteRenderer>());
        host.Frame();
        Assert.False(host.World.Tweens.IsMoving(button));
        Assert.Equal(Vector2.One, button.LocalScale);
    }

    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(false, true, 0)]
    [InlineData(false, false, 0)]
    public void The_black_layer_comes_and_goes(bool comes, bool hides, float end)
    {
        using var host = new HeadlessHost();
        var layer = host.World.Create("layer").Add<Image>();
        layer.Object.SetActive(false);
        var fx = LeanFX.instance;
        fx.mFadeBg = layer;
        var wasShown = false;
        if (comes) fx.FadeInBG(0.2f, 0.1f, hides, () => wasShown = layer.Object.IsActive);
        else fx.FadeOutBG(0.2f, 0.1f, hides, () => wasShown = layer.Object.IsActive);
        // The starting alpha is set at once, 0 for fading in and 1 for fading out, though the
        // layer is not switched on until later.
        Assert.Equal(1 - end, layer.Alpha);
        host.Frame(0.05f);
        Assert.False(layer.Object.IsActive);
        host.Run(0.5f, 0.05f);
        // The callback must come before the layer is hidden: wasShown is true even where the layer
        // ends up inactive.
        Assert.Equal((end, true, !hides), (layer.Alpha, wasShown, layer.Object.IsActive));
    }

    [Fact]
    public void A_second_one_goes()
    {
        using var host = new HeadlessHost();
        var first = host.World.Create("first").Add<LeanFX>();
        var second = host.World.Create("second").Add<LeanFX>();
        // The second instance is gone only after a frame has passed; the first stays the shared
        // one.
        host.Frame();
        Assert.Equal((true, false), (first.Exists(), second.Exists()));
        Assert.Same(first, LeanFX.instance);
    }
}
