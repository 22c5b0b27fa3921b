/*
 * Checks how an orthographic camera fits its view to the window, converts between world, viewport
 * and screen, and which camera decides the picture. The first test asks the camera directly,
 * without running a frame. The second runs frames and finds out where a sprite was drawn, from the
 * first vertex of the draw list.
 */
using System.Numerics;

namespace Varrow.Engine.Tests.Drawing;

public class OrthoCameraTests
{
    /// <summary>
    /// At least 19.2 by 10.8 units stay in sight. For 1600 by 1200 the width sets the scale, and
    /// the height becomes 19.2 * 1200 / 1600 = 14.4; for 2560 by 1080 the height sets it.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 19.2f, 10.8f)]
    [InlineData(1600, 1200, 19.2f, 14.4f)]      // narrower: the width stays in sight
    [InlineData(2560, 1080, 25.6f, 10.8f)]
    public void Every_window_shows_the_standard_view_unstretched(int width, int height, float unitsWide, float unitsHigh)
    {
        using var host = new HeadlessHost();
        host.World.Input.ScreenSize = new Vector2(width, height);
        var camera = host.World.Create("camera").Add<OrthoCamera>();
        camera.Object.LocalPosition = new Vector3(3, -1, 0);
        camera.Shake = new Vector2(5, 5);       // moves the picture, not the answers

        Assert.Equal(new Vector2(unitsWide, unitsHigh), camera.WorldSize, Near);
        // The camera's own place is the middle of the window, and half the view further right and
        // up is viewport (1, 1).
        Assert.Equal(new Vector2(width, height) / 2, camera.WorldToScreen(new Vector2(3, -1)), Near);
        Assert.Equal(Vector2.One, camera.WorldToViewport(new Vector2(3, -1) + camera.WorldSize / 2), Near);
        var pixel = new Vector2(123, 456);
        Assert.Equal(pixel, camera.WorldToScreen(camera.ScreenToWorld(pixel)), Near);
    }

    [Fact]
    public void A_view_is_dark_while_all_its_cameras_are_off_and_else_shown_by_the_youngest()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("sprite");
        item.Add<SpriteRenderer>(s => s.Sprite = new Sprite { Name = "dot", Page = 0, UvMin = default, UvMax = default, Size = Vector2.One, Pivot = default, Min = default, Max = Vector2.One });
        // Without a camera the origin is drawn in the middle of the window, and the sprite's left
        // edge lies on it.
        Assert.Equal(960, FirstX());

        var near = host.World.Create("near").Add<OrthoCamera>();
        var far = host.World.Create("far").Add<OrthoCamera>();
        far.Object.LocalPosition = new Vector3(-1, 0, 0);
        // The younger camera decides. It stands one unit to the left, so the sprite appears 100
        // pixels further right.
        Assert.Equal(1060, FirstX());
        far.Enabled = false;
        Assert.Equal(960, FirstX());
        // Leaves out layer 0, where the sprite is, so the picture is empty although a camera is
        // on.
        near.Layers = ~1u;
        Assert.Null(FirstX());
        near.Enabled = false;
        // Cameras that exist but are off give an empty view, not the default one seen before the
        // first was created.
        Assert.Null(FirstX());

        float? FirstX()
        {
            host.Frame();
            return host.World.Drawing.Vertices.Length == 0 ? null : MathF.Round(host.World.Drawing.Vertices[0].Position.X);
        }
    }

    private static bool Near(Vector2 a, Vector2 b) => (a - b).Length() < 0.01f;
}
