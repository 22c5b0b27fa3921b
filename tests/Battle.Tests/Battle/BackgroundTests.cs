/*
 * Checks that the scrolling backgrounds leave no hole in the picture and that switching between
 * worlds reuses what was made. Make wires a manager to a camera and an empty layer object. The
 * first test then moves the camera and measures the tiles that are shown, while the second
 * switches worlds and looks at the children of the layer object.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public class BackgroundTests
{
    /// <summary>The camera may shake.</summary>
    private const float Margin = 0.5f;

    /// <summary>Also in windows of unusual shapes.</summary>
    [Theory]
    [InlineData(1920, 1080, IDs.MODE_NORMAL)]
    [InlineData(1024, 1366, IDs.MODE_NORMAL)]
    [InlineData(3440, 1080, IDs.MODE_NORMAL)]
    [InlineData(3440, 1080, IDs.MODE_DUNGEON)]
    public void Every_layer_covers_the_window_wherever_the_camera_goes(int width, int height, int mode)
    {
        using var run = new GameRun();
        run.World.Input.ScreenSize = new Vector2(width, height);
        var camera = run.World.Create("Camera").Add<OrthoCamera>();
        var manager = Make(run, camera);
        manager.setCurrentBackground(0, mode);
        // At 100,000 neighbouring floats lie about 0.008 apart, so the tolerance of 0.05 below
        // still leaves room for rounding.
        foreach (var x in (float[])[0, -9.6f, -40, 3, 57.3f, 960, 100_000])
        {
            camera.Object.SetX(x);
            // The frame has to come between moving the camera and measuring, as it lets the
            // backgrounds follow.
            run.World.Frame(0.02f);
            var sight = camera.Sight;
            var (top, bottom) = (float.MinValue, float.MaxValue);
            // Sideways each layer must cover the sight by itself; in height the highest top and
            // the lowest bottom of them together have to do.
            foreach (var layer in manager.backgroundLayer.Children.SelectMany(background => background.Children))
            {
                // Sorted by the left edge, so that the walk below meets a gap as a tile that
                // starts beyond the end of the one before. A layer that shows no tile fails at
                // shown[0].
                var shown = layer.Children.Select(tile => tile.Get<SpriteRenderer>()!).Where(tile => tile.Enabled).Select(tile => tile.WorldBounds).OrderBy(tile => tile.Min.X).ToList();
                var reached = shown[0].Min.X;
                foreach (var tile in shown)
                {
                    Assert.InRange(tile.Min.X, float.NegativeInfinity, reached + 0.05f);
                    reached = tile.Max.X;
                }
                Assert.InRange(shown[0].Min.X, float.NegativeInfinity, sight.Min.X - Margin);
                Assert.InRange(reached, sight.Max.X + Margin, float.PositiveInfinity);
                (top, bottom) = (Math.Max(top, shown[0].Max.Y), Math.Min(bottom, shown[0].Min.Y));
            }
            Assert.True(top >= sight.Max.Y && bottom <= sight.Min.Y);
        }
    }

    [Fact]
    public void Each_world_is_made_once_and_the_dungeon_has_one_for_all()
    {
        using var run = new GameRun();
        var manager = Make(run, run.World.Create("Camera").Add<OrthoCamera>());
        // Single also fails when two backgrounds are active at once or none is.
        string Shown() => manager.backgroundLayer.Children.Single(background => background.IsActive).Name;

        foreach (var (world, mode, name) in (ValueTuple<int, int, string>[])[(1, 0, "desert"), (1, 0, "desert"), (2, 0, "hell"), (1, 0, "desert"), (1, 1, "dungeon"), (2, 1, "dungeon")])
        {
            manager.setCurrentBackground(world, mode);
            Assert.EndsWith(name, Shown());
        }
        Assert.Equal(3, manager.backgroundLayer.Children.Count);
    }

    private static GameBackgroundManager Make(GameRun run, OrthoCamera camera) => run.World.Create("Backgrounds").Add<GameBackgroundManager>(manager =>
        (manager.followCamera, manager.backgroundLayer, manager.prefabCollection) = (camera, run.World.Create("Layers"), PrefabCollection.instance));
}
