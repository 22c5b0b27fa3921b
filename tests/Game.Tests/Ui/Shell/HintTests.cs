/*
 * Checks where the hint bubble stands, when a click closes it and when it shows its sign for
 * clicking. The hint lives in a headless host without the rest of the game. Each test calls Show,
 * activates the hint, runs the host for some seconds and then looks at the bubble or at the hint
 * itself.
 */
using System.Numerics;

namespace Varrow.Game.Tests;

public sealed class HintTests : IDisposable
{
    private readonly HeadlessHost host = new(new WorldServices { Content = RealContent.Pack });
    private readonly SceneObject canvas;
    private readonly HintWidget hint;

    public HintTests()
    {
        canvas = host.World.MakeCanvas();
        hint = HintWidget.Template.Create(canvas);
        // Game time stands still, so every wait below also proves that the hint counts real
        // seconds and works in a paused game.
        host.World.Clock.TimeScale = 0;
    }

    public void Dispose() => host.Dispose();

    private RectArea Box => hint.Object.FindComponentInChildren<Label>()!.Object.Parent!.Rect!;

    [Theory]
    [InlineData(Alignment.Right, 1, 0)]
    [InlineData(Alignment.Bot, 0, -1)]
    [InlineData(Alignment.TopLeft, -1, 1)]
    [InlineData(Alignment.Center, 0, 0)]
    public void The_bubble_stands_beside_its_target_and_follows_it(Alignment align, int x, int y)
    {
        var target = Kit.Area(canvas, new Spot(0, 0, 200, 100));
        // With the pivot in the corner, the centre of the 200 by 100 target lies at its position
        // plus (100, 50).
        target.Pivot = Vector2.Zero;
        hint.Show("Look here!", target, align, false);
        hint.SetActive(true);
        host.Run(1.2f);
        // Moved only after the bubble is in place, so that the test sees it follow.
        target.AnchoredPosition = new Vector2(50, -80);
        host.Frame();
        var side = new Vector2(x, y);
        // From the target's centre (150, -30), Right moves the bubble by 100, half its own width
        // and a gap of 10, and leaves y alone.
        var wanted = new Vector2(50 + 100, -80 + 50) + side * (new Vector2(100, 50) + Box.Size / 2 + new Vector2(10));
        // Works for whatever pivot the bubble has chosen, since the pivot's distance from the
        // middle is taken out.
        var center = Box.AnchoredPosition - (Box.Pivot - new Vector2(0.5f)) * Box.Size;
        Assert.True(Vector2.Distance(wanted, center) < 0.01f, $"{center} in place of {wanted}");
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.2f, false)]
    public void A_click_takes_it_away_after_a_second(float seconds, bool stays)
    {
        hint.Show("", null, Alignment.Center, true);
        hint.SetActive(true);
        host.Run(seconds);
        // Without text there is no bubble, yet the hint still takes the click.
        Assert.False(Box.Object.IsActive);
        host.World.Input.ReportPress(new Vector2(10, 10));
        host.Frame();
        Assert.Equal(stays, hint.Object.IsActive);
    }

    /// <summary>A hand says as much.</summary>
    [Theory]
    [InlineData(1.8f, true, false, false)]
    [InlineData(2.2f, true, false, true)]
    [InlineData(2.2f, true, true, false)]
    [InlineData(2.2f, false, false, false)]
    public void A_sign_asks_for_the_click_without_which_nothing_goes_on(float seconds, bool blocksInput, bool hasHand, bool isShown)
    {
        hint.Show("Look here!", null, Alignment.Center, blocksInput);
        hint.SetActive(true);
        if (hasHand) TransitionFXController.Template.Create(canvas).FocusToTarget(Box, Alignment.Top, false);
        host.Run(seconds);
        // The sign is the last child of the bubble. It comes between 1.8 and 2.2 seconds, and only
        // if input is blocked and no hand points there.
        Assert.Equal(isShown, Box.Object.Children[^1].IsActive);
    }
}
