/*
 * Checks what a draw list makes of the images painted into it: their order, how they join into
 * runs, clipping, partial fills and stretched borders. Paint runs one frame with a Brush component
 * that hands the list to the test's own drawing code, and returns the finished list. Quads then
 * cuts its vertices into groups of four, whose corners, tints and areas are compared with the
 * input. One world unit is 100 pixels here, so a unit square covers 100 * 100.
 */
using System.Numerics;

namespace Varrow.Engine.Tests.Drawing;

public class DrawListTests
{
    /// <summary>Paints whatever the test wants.</summary>
    private sealed class Brush : Component, IPainter
    {
        public Action<DrawList> Draw { get; set; } = _ => { };
        public void Paint(DrawList list) => Draw(list);
    }

    private static readonly Bounds Unit = Bounds.Around(Vector2.Zero, Vector2.One);

    /// <summary>
    /// The four borders differ, in the order left, bottom, right, top, so that mixed-up sides would
    /// show.
    /// </summary>
    private static readonly Sprite Picture = new()
    {
        Name = "picture", Page = 7, UvMin = Vector2.Zero, UvMax = Vector2.One, Size = new Vector2(100), Pivot = new Vector2(50),
        Min = new Vector2(-50), Max = new Vector2(50), Border = new Vector4(10, 20, 30, 40),
    };

    /// <summary>
    /// The host is disposed when this returns, so the list must stay readable without it.
    /// </summary>
    private static DrawList Paint(Action<DrawList> draw)
    {
        using var host = new HeadlessHost();
        host.World.Create("brush").Add<Brush>(b => b.Draw = draw);
        host.Frame();
        return host.World.Drawing;
    }

    [Fact]
    public void What_is_drawn_is_sorted_by_view_layer_order_depth_and_age()
    {
        // A fixed seed makes the run repeatable. The 3000 entries share at most 2 * 3 * 6 * 5 =
        // 180 different keys, so many are equal and must keep the order in which they were added.
        // Depths -0 and 0 count as equal.
        var random = new RandomSource(5);
        int[] orders = [-10_000_000, -10001, -3, 0, 4, 70_000];
        float[] depths = [-2.5f, -0f, 0, 0.001f, 30];
        var added = Enumerable.Range(0, 3000).Select(i => (Age: i, Order: new DrawOrder((byte)random.Int(0, 2), (byte)random.Int(0, 3), orders[random.Int(0, 6)], depths[random.Int(0, 5)]))).ToList();

        var list = Paint(drawing =>
        {
            foreach (var (age, order) in added)
                drawing.AddImage(new DrawStyle(order) { Tint = new Color((byte)age, (byte)(age >> 8), 0) }, null, Matrix3x2.Identity, Unit);
        });

        // LINQ sorts stably, so age needs no key of its own. Greater depth comes first.
        var expected = added.OrderBy(a => a.Order.View).ThenBy(a => a.Order.Layer).ThenBy(a => a.Order.Order).ThenByDescending(a => a.Order.Depth).Select(a => a.Age);
        Assert.Equal(expected, Quads(list).Select(corners => corners[0].Tint.R | corners[0].Tint.G << 8));
        Assert.Single(list.Runs.ToArray());
    }

    [Fact]
    public void Plain_quads_join_their_neighbours_and_only_what_is_cut_needs_a_clip()
    {
        var list = Paint(drawing =>
        {
            // The clip reaches from -2 to 2. The picture at 2 crosses its edge and needs it, the
            // one at 3 lies outside and is dropped, and the three at the centre are drawn without
            // a clip. Plain quads take on page 7 and so do not break the run.
            var style = new DrawStyle(default) { Clip = drawing.AddClip(0, Matrix3x2.Identity, Bounds.Around(Vector2.Zero, new Vector2(4))) };
            drawing.AddImage(style, null, Matrix3x2.Identity, Unit);
            drawing.AddImage(style, Picture, Matrix3x2.Identity, Unit);
            drawing.AddImage(style, null, Matrix3x2.Identity, Unit);
            drawing.AddImage(style, Picture, Matrix3x2.CreateTranslation(2, 0), Unit);
            drawing.AddImage(style, Picture, Matrix3x2.CreateTranslation(3, 0), Unit);
        });
        Assert.Equal([(7, 0, 3), (7, 1, 1)], list.Runs.ToArray().Select(run => (run.Page, run.Clip, run.Quads)));
    }

    [Theory]
    [InlineData(FillDirection.Right), InlineData(FillDirection.Left), InlineData(FillDirection.Up), InlineData(FillDirection.Down)]
    [InlineData(FillDirection.Clockwise), InlineData(FillDirection.CounterClockwise)]
    public void A_filled_picture_shows_its_share(FillDirection direction)
    {
        foreach (var share in (ReadOnlySpan<float>)[0, 0.125f, 0.25f, 0.5f, 0.625f, 0.75f, 0.875f, 1])
        {
            var list = Paint(drawing => drawing.AddFilled(new DrawStyle(default), Picture, Matrix3x2.Identity, Unit, direction, share));
            // Compares the summed area, so it does not matter how many quads a fill is made of.
            Assert.Equal(share * 100 * 100, Quads(list).Sum(Area), 0.5f);
        }
    }

    /// <summary>
    /// At 0.01 units a pixel the borders are 0.1, 0.2, 0.3 and 0.4. In the second case left and
    /// right need 0.4 but have 0.2, and bottom and top need 0.6 but have 0.3, so all are halved.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 0.1f, 0.2f, 0.3f, 0.4f)]
    [InlineData(0.2f, 0.3f, 0.05f, 0.1f, 0.15f, 0.2f)]      // too small for its borders: they shrink and nothing is left between
    public void Borders_keep_their_width(float width, float height, float left, float bottom, float right, float top)
    {
        var list = Paint(drawing => drawing.AddSliced(new DrawStyle(default), Picture, Matrix3x2.Identity, new Bounds(Vector2.Zero, new Vector2(width, height)), 0.01f));
        var quads = Quads(list);
        Assert.Equal(width * height * 100 * 100, quads.Sum(Area), 0.5f);
        // Quad 0 is the corner at left and bottom, quad 8 the one at right and top; vertices 0 and
        // 2 are opposite corners.
        Assert.Equal(new Vector2(left, bottom) * 100, quads[0][2].Position - quads[0][0].Position, Near);
        Assert.Equal(new Vector2(right, top) * 100, quads[8][2].Position - quads[8][0].Position, Near);
    }

    private static bool Near(Vector2 a, Vector2 b) => (a - b).Length() < 0.01f;

    private static List<DrawVertex[]> Quads(DrawList list) => [.. list.Vertices.ToArray().Chunk(4)];

    /// <summary>
    /// The shoelace formula also holds for slanted quads and for those that have shrunk to a
    /// triangle or a line. The absolute value makes the winding irrelevant.
    /// </summary>
    private static float Area(DrawVertex[] quad)
    {
        var sum = 0f;
        for (var i = 0; i < 4; i++) sum += quad[i].Position.X * quad[(i + 1) % 4].Position.Y - quad[(i + 1) % 4].Position.X * quad[i].Position.Y;
        return Math.Abs(sum) / 2;
    }
}
