/*
 * Tests the geometry and chance helpers of MathUtils. The ellipse reaches 4 sideways and 2 up and
 * down around Here, and boxes and segments are given relative to that centre, which lies off the
 * origin so that a forgotten offset shows.
 */
using System.Numerics;

namespace Varrow.Foundation.Tests;

public class AreaTests
{
    private static readonly Vector2 Here = new(10, 5);

    /// <summary>
    /// The last box spans 0.2 to 0.6 by 1 to 1.5: inside the ellipse, but at angles of about 59 to
    /// 82 degrees, past the sector's 45.
    /// </summary>
    [Theory]
    [InlineData(1, -1, 2, 2, 0, 360, true, true)]           // wholly inside
    [InlineData(3, -1, 9, 2, 0, 360, true, true)]           // cut
    [InlineData(5, -1, 2, 2, 0, 360, true, false)]          // out of reach
    [InlineData(-50, -50, 100, 100, 0, 360, true, true)]    // a giant around the centre
    [InlineData(-50, -50, 100, 100, -10, 10, true, true)]
    [InlineData(-3, -1, 2, 2, -45, 45, true, false)]        // behind
    [InlineData(-3, -1, 2, 2, -45, 45, false, true)]        // behind one who looks to the left
    [InlineData(0.2, 1, 0.4, 0.5, -45, 45, true, false)]    // beside the sector
    public void Reach(float x, float y, float width, float height, float from, float to, bool rightSide, bool isHit)
    {
        var corner = Here + new Vector2(x, y);
        var box = new Bounds(corner, corner + new Vector2(width, height));
        Assert.Equal(isHit, MathUtils.intersectOrOverlapEllipseRectangle(Here, 4, 2, box, from, to, rightSide));
    }

    /// <summary>
    /// A segment without length counts as outside, even at a point within the ellipse.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 9, 0, MathUtils.Intersection_CUT)]
    [InlineData(-1, 0, 1, 1, MathUtils.Intersection_IN_SIDE)]
    [InlineData(5, 0, 9, 0, MathUtils.Intersection_OUT_SIDE)]
    [InlineData(1, 0, 1, 0, MathUtils.Intersection_OUT_SIDE)]
    public void Segments(float x1, float y1, float x2, float y2, int expected) =>
        Assert.Equal(expected, MathUtils.intersectEllipseLine(Here, 4, 2, Here + new Vector2(x1, y1), Here + new Vector2(x2, y2)));

    /// <summary>
    /// The point lies at about 191 degrees; taken as -169 it would miss the sector.
    /// </summary>
    [Fact]
    public void Sectors_may_reach_beyond_half_a_turn() =>
        Assert.True(MathUtils.inAngle(Vector2.Zero, new Vector2(-1, -0.2f), 90, 270));

    [Fact]
    public void Chances()
    {
        using var run = new TestRun();
        Assert.True(Enumerable.Range(0, 5000).All(_ => MathUtils.randomChance(100f, 100f) && !MathUtils.randomChance(0f, 100f)));
        // The mean is 5000 with a standard deviation of about 61, so chance alone rarely leaves
        // this range.
        Assert.InRange(Enumerable.Range(0, 20_000).Count(_ => MathUtils.randomChance(25f, 100f)), 4800, 5300);
        Assert.Equal(6, Enumerable.Range(0, 500).Select(_ => MathUtils.random(1, 6)).Distinct().Count());
    }
}
