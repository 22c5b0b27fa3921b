/*
 * Checks how anchors, pivot, size and place of a RectArea turn into a rectangle, and that the way
 * back gives the same values. The first tests build bare trees in a HeadlessHost and read
 * positions straight after a change, without a frame. The last one uses a whole UiStage, as the
 * size of a canvas depends on the window and is worked out by its CanvasScaler.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class RectAreaTests
{
    // The parent is 400 x 200 with its pivot in the lower left corner, so its middle is at 200, 100.
    [Theory]
    [InlineData(0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 100, 50, 0, 0, /**/ 100, 50, 150, 75)]
    [InlineData(0, 0, 0, 0, 0, 0, 100, 50, 10, 20, /**/ 100, 50, 10, 20)]
    [InlineData(1, 1, 1, 1, 1, 1, 100, 50, -10, -20, /**/ 100, 50, 290, 130)]
    [InlineData(0, 0, 1, 1, 0.5, 0.5, -20, -10, 0, 0, /**/ 380, 190, 10, 5)]
    [InlineData(0, 0, 1, 0, 0.5, 0, 0, 40, 0, 5, /**/ 400, 40, 0, 5)]
    [InlineData(0.25, 0.5, 0.75, 1, 0, 1, 10, 0, 0, 0, /**/ 210, 100, 100, 100)]
    public void Anchors_pivot_and_size_give_the_rectangle(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float deltaX, float deltaY, float x, float y,
        float width, float height, float left, float bottom)
    {
        // The size is the part of the parent between the anchors plus SizeDelta, and the pivot
        // picks the point between the anchors from which the place counts. In the last row the
        // width is 0.5 * 400 + 10 = 210. Pivot 0, 1 takes the left anchor, at 100, and the upper
        // one, at 200, so the bottom is 200 - 100 = 100.
        using var host = new HeadlessHost();
        var parent = host.World.Create("parent").MakeRect();
        (parent.Pivot, parent.SizeDelta) = (Vector2.Zero, new Vector2(400, 200));
        var rect = host.World.Create("child", parent.Object).MakeRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(minX, minY), new Vector2(maxX, maxY), new Vector2(pivotX, pivotY));
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(deltaX, deltaY), new Vector2(x, y));

        Assert.Equal(new Vector2(width, height), rect.Size);
        Assert.Equal(new Vector2(left, bottom), rect.Object.ToWorldPoint(rect.Min));

        // Written back from the world, the place is the same.
        rect.Object.Position = rect.Object.Position;
        Assert.Equal(new Vector2(x, y), rect.AnchoredPosition);
        // Setting the size has to take off what the anchors give: in the fourth row 380 - 400 =
        // -20.
        rect.Size = new Vector2(width, height);
        Assert.Equal(new Vector2(deltaX, deltaY), rect.SizeDelta);
    }

    [Fact]
    public void What_is_below_follows_at_once_when_an_ancestor_is_resized_moved_or_changed()
    {
        using var host = new HeadlessHost();
        var top = host.World.Create("top").MakeRect();
        var middle = host.World.Create("middle", top.Object).MakeRect();
        // The top is 100 x 100 with its origin in the middle. Ten units off each side leave 80 x
        // 80, whose upper right corner is at 40, 40.
        middle.Stretch(10, 10, 10, 10);
        var corner = host.World.Create("corner", middle.Object).MakeRect();
        corner.Anchor(1, 1);
        Assert.Equal(new Vector2(40, 40), corner.Object.ToWorld.Translation);

        top.Size = new Vector2(300, 200);
        // Half of 300 x 200 less the margin of 10 on each side: 140, 90.
        Assert.Equal(new Vector2(140, 90), corner.Object.ToWorld.Translation);
        top.AnchoredPosition = new Vector2(5, 5);
        Assert.Equal(new Vector2(145, 95), corner.Object.ToWorld.Translation);
        top.Object.LocalScale = new Vector2(2);
        // The scale works around the top's own place, which is not scaled itself: 5 + 2 * 140 =
        // 285 and 5 + 2 * 90 = 185.
        Assert.Equal(new Vector2(285, 185), corner.Object.ToWorld.Translation);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    public void A_pivot_changes_in_place(float degrees)
    {
        using var host = new HeadlessHost();
        var parent = host.World.Create("parent").MakeRect();
        var rect = host.World.Create("child", parent.Object).MakeRect();
        // Stretched, turned and unevenly scaled, so that moving the pivot needs a correction of
        // the place that goes through all of them. The distance allows for rounding.
        rect.Stretch(5, 10, 20, 10);
        (rect.Object.LocalRotation, rect.Object.LocalScale) = (degrees, new Vector2(2, 1));
        var before = rect.Object.ToWorldPoint(rect.Min);
        rect.SetPivotInPlace(new Vector2(0, 1));
        Assert.True(Vector2.Distance(before, rect.Object.ToWorldPoint(rect.Min)) < 0.001f);
        Assert.Equal(new Vector2(0, 1), rect.Pivot);
    }

    [Theory]
    [InlineData(1920, 1080, null, 1920, 1080)]
    [InlineData(1600, 1200, null, 1920, 1440)]
    [InlineData(2560, 1080, null, 2560, 1080)]
    [InlineData(1600, 1200, 0f, 1920, 1440)]
    [InlineData(3840, 1920, 1f, 2160, 1080)]
    public void A_canvas_fills_windows_of_all_shapes(float width, float height, float? match, float canvasWidth, float canvasHeight)
    {
        // Without a match the canvas is at least 1920 x 1080 and grows in one direction: 1600
        // pixels for 1920 units make 1200 pixels 1440 units. Match 0 goes by the width, and match
        // 1 by the height, so 3840 x 1920 becomes 2160 x 1080.
        using var stage = new UiStage();
        stage.Input.ScreenSize = new Vector2(width, height);
        stage.Canvas.Get<CanvasScaler>()!.Match = match;
        stage.Host.Frame();
        Assert.Equal(new Vector2(canvasWidth, canvasHeight), Round(stage.Canvas.Rect.Size));
        // A window narrower than the standard aspect shows more of the world in height, so the
        // factor rises above 1; a wider one keeps the standard height.
        var corner = OrthoCamera.StandardHalfHeight * Math.Max(1, OrthoCamera.StandardAspect * height / width);
        Assert.Equal(corner, stage.Canvas.Object.ToWorldPoint(stage.Canvas.Rect.Max).Y, 3);
    }

    private static Vector2 Round(Vector2 value) => new(MathF.Round(value.X, 2), MathF.Round(value.Y, 2));
}
