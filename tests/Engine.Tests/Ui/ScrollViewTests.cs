/*
 * Checks how a ScrollView moves its content by drag, throw, wheel and bar, and where it stops.
 * List builds the view and its content, and Top reads how far the content has been pushed up, with
 * 0 showing its beginning. For content 500 high in a view of 200 the way is 300, the limit that
 * many of the expected values come from. Movement after a release needs time, so those tests let
 * the host run before they read.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class ScrollViewTests
{
    /// <summary>A view of 100 x 200 on a content of the given height, hung by its top.</summary>
    private static ScrollView List(UiStage stage, float height, ScrollMovement movement = ScrollMovement.Elastic)
    {
        var view = stage.Add<ScrollView>("view", width: 100, height: 200);
        view.Content = stage.Box("content", view.Object);
        view.Content.Place(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(100, height));
        view.Movement = movement;
        return view;
    }

    private static float Top(ScrollView view) => MathF.Round(view.Content!.AnchoredPosition.Y);

    /// <summary>
    /// Pulled 50 beyond its beginning, elastic content follows by only 24, clamped content not at
    /// all and unrestricted content in full.
    /// </summary>
    [Theory]
    [InlineData(ScrollMovement.Clamped, 50, 50)]
    [InlineData(ScrollMovement.Clamped, -50, 0)]
    [InlineData(ScrollMovement.Clamped, 500, 300)]
    [InlineData(ScrollMovement.Elastic, 50, 50)]
    [InlineData(ScrollMovement.Elastic, -50, -24)]
    [InlineData(ScrollMovement.Unrestricted, -50, -50)]
    public void Dragging_moves_the_content_as_its_kind_allows(ScrollMovement movement, float drag, float top)
    {
        using var stage = new UiStage();
        var view = List(stage, 500, movement);
        stage.Press(0, 0);
        // This first move only starts the drag. CopySign gives it the direction of the real one
        // that follows.
        stage.MoveTo(0, MathF.CopySign(20, drag));      // the drag counts from where it is recognised
        stage.MoveTo(0, MathF.CopySign(20, drag) + drag);
        Assert.Equal(top, Top(view));
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, -80, 0, 0)]
    [InlineData(ScrollMovement.Elastic, 340, 0, 300)]
    [InlineData(ScrollMovement.Elastic, 100, 300, 250)]
    [InlineData(ScrollMovement.Elastic, 100, 3000, 300)]
    [InlineData(ScrollMovement.Clamped, 100, 3000, 300)]
    [InlineData(ScrollMovement.Unrestricted, 100, -300, -50)]
    public void Let_go_it_glides_slows_down_and_ends_inside(ScrollMovement movement, float from, float speed, float end)
    {
        // A throw carries about half its speed: 300 takes the content from 100 to 250, while 3000
        // would lead far beyond and ends at the limit of 300. Elastic content let go outside, at
        // -80 or 340, returns to the nearer end.
        using var stage = new UiStage();
        var view = List(stage, 500, movement);
        // The clock of the game stands still, so the glide must run on real time.
        stage.World.Clock.TimeScale = 0;
        view.Content!.AnchoredPosition = new Vector2(0, from);
        view.Velocity = new Vector2(0, speed);
        stage.Host.Run(5);
        Assert.InRange(Top(view), end - 3, end + 3);
        Assert.Equal(Vector2.Zero, view.Velocity);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(15)]
    public void A_throw_goes_equally_far_at_any_frame_rate(int frames)
    {
        using var stage = new UiStage();
        var view = List(stage, 5000);
        // Expected to glide some 500 units, far from the end at 4800, so only the slowing down
        // decides the distance, in steps of 1/60 or 1/15 second.
        view.Velocity = new Vector2(0, 1000);
        stage.Host.Run(6, 1f / frames);
        Assert.InRange(Top(view), 460, 540);
    }

    [Fact]
    public void A_press_on_anything_in_it_stops_a_gliding_list()
    {
        using var stage = new UiStage();
        var view = List(stage, 5000);
        // The button fills the content and takes the press itself; the list has to stop all the
        // same.
        stage.Add<Button>("row", view.Content!.Object, height: 5000);
        view.Velocity = new Vector2(0, 1000);
        stage.Host.Run(0.2f);
        stage.Press(0, 0);
        var top = Top(view);
        stage.Host.Run(0.2f);
        Assert.Equal(top, Top(view));
    }

    [Fact]
    public void The_wheel_and_the_bar_move_the_list_and_agree()
    {
        using var stage = new UiStage();
        var view = List(stage, 500);
        var bar = stage.Add<ScrollBar>("bar", x: 200, width: 14, height: 200);
        bar.Handle = stage.Box("handle", bar.Object);
        bar.Handle.SizeDelta = Vector2.Zero;
        view.VerticalBar = bar;
        stage.Point(0, 0);
        // The value is 1 at the beginning and falls to 0 at the end; the size is the visible part,
        // 200 / 500.
        Assert.Equal((1, 0.4f), (bar.Value, bar.Size));

        stage.Input.ReportWheel(-1);
        stage.Host.Run(1);
        Assert.Equal(view.WheelStep, Top(view));
        Assert.Equal(0.6f, bar.Value, 2);
        stage.Input.ReportWheel(-10);
        stage.Host.Run(1);
        Assert.Equal(300, Top(view));
        Assert.Equal(0, bar.Value, 3);

        // The handle is 0.4 * 200 = 80 high and now lies at the bottom, from -100 to -20. Dragging
        // it up by 120 covers all of its free way, back to the beginning.
        stage.Press(200, -90);
        stage.MoveTo(200, 30);
        Assert.Equal(0, Top(view));
        stage.Release(200, 30);

        // Content that is smaller than the view leaves nothing to scroll, so it returns to 0 and
        // the bar is hidden.
        view.Content!.Height = 150;
        stage.Host.Run(1);
        Assert.Equal(0, Top(view));
        Assert.False(bar.Object.IsActive);
        view.Content.Height = 1000;
        view.NormalizedPosition = new Vector2(0, 0.25f);
        // The way is now 800, and 0.25 counts from the end: 0.75 * 800 = 600.
        Assert.Equal(600, Top(view));
    }
}
