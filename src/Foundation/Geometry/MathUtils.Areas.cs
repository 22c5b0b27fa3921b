/*
 * Tests points, segments and rectangles against ellipses, sectors and each other. The ellipse
 * tests for rectangles walk the four edges from edgeOf and classify each with
 * intersectEllipseLine, which does the real work in a space where the ellipse is a unit circle.
 * Sector tests go through inAngle and depend on the degree range that angleDeg returns. Nothing
 * here keeps state.
 */
using System.Numerics;

namespace Varrow.Foundation;

public static partial class MathUtils
{
    public const int Intersection_OUT_SIDE = 0;
    public const int Intersection_IN_SIDE = 1;
    /// <summary>
    /// The segment meets the outline; touching it, or ending on it, counts too.
    /// </summary>
    public const int Intersection_CUT = 2;

    private const float FullTurn = 360;
    private const float HalfTurn = 180;

    /// <param name="size">The half-axes.</param>
    public static bool isPointInsideEllipse(Vector2 point, Vector2 ellipsePos, Vector2 size) => isPointInsideEllipse(point, ellipsePos, size.X, size.Y);

    /// <summary>
    /// A point on the outline is outside. The half-axes are checked first, so zero or negative ones
    /// give false before any division.
    /// </summary>
    public static bool isPointInsideEllipse(Vector2 point, Vector2 ellipsePos, float width, float height) =>
        width > 0 && height > 0 && ((point - ellipsePos) / new Vector2(width, height)).LengthSquared() < 1;

    /// <summary>Whether a segment lies outside, inside, or on the edge of an ellipse.</summary>
    public static int intersectEllipseLine(Vector2 center, float rx, float ry, Vector2 a1, Vector2 a2)
    {
        // Dividing by the radii turns the ellipse into a unit circle, leaving |start + t *
        // direction| = 1 to solve, with t from 0 to 1 along the segment. For radii 2 and 1 around
        // the origin and a segment from (-4, 0) to (4, 0): a = 16, b = -8, q = 16, so enter = 0.25
        // and leave = 0.75, a cut.
        var radii = new Vector2(rx, ry);
        var direction = (a2 - a1) / radii;
        var start = (a1 - center) / radii;
        var a = direction.LengthSquared();
        var b = Vector2.Dot(direction, start);
        var q = b * b - a * (start.LengthSquared() - 1);
        // A segment of no length counts as outside wherever it lies. The negated comparison also
        // sends NaN here, which a plain q < 0 would let through.
        if (a == 0 || !(q >= 0)) return Intersection_OUT_SIDE;
        var root = MathF.Sqrt(q);
        float enter = (-b - root) / a, leave = (-b + root) / a;
        if (enter is >= 0 and <= 1 || leave is >= 0 and <= 1) return Intersection_CUT;
        // Neither crossing is on the segment, so it is inside just when they lie on both sides of
        // it.
        return enter < 0 && leave > 1 ? Intersection_IN_SIDE : Intersection_OUT_SIDE;
    }

    public static bool rectInsideEllipse(Vector2 c, float rx, float ry, Bounds rect)
    {
        // An edge that only touches the outline is a cut and fails the test, as does a rectangle
        // without width or height, whose zero-length edges count as outside.
        for (var edge = 0; edge < 4; edge++)
            if (intersectEllipseEdge(c, rx, ry, rect, edge) != Intersection_IN_SIDE) return false;
        return true;
    }

    /// <summary>Whether the direction to a point lies in a sector, which may reach beyond 180 degrees.</summary>
    public static bool inAngle(Vector2 origin, Vector2 point, float pFromDeg, float pToDeg)
    {
        var angle = angleDeg(origin, point);
        // Angles end at 180, so the second test tries the same direction one turn higher: for a
        // sector from 150 to 210, a point at -170 matches as 190.
        return pFromDeg <= angle && angle <= pToDeg || pFromDeg <= angle + FullTurn && angle + FullTurn <= pToDeg;
    }

    /// <summary>
    /// Whether an area reaches a rectangle: the sector of an ellipse, mirrored when it looks to the left. What stands around
    /// the centre is always reached.
    /// </summary>
    public static bool intersectOrOverlapEllipseRectangle(Vector2 c, float rx, float ry, Bounds rect, float pFromAngle, float pToAngle, bool pRightSide)
    {
        // Needed for an ellipse lying wholly within the rectangle: it cuts no edge, so the loop
        // below would miss it.
        if (rx > 0 && ry > 0 && rect.Contains(c)) return true;
        // A full turn has no sides or corners to check and goes straight to the edges.
        if (pToAngle - pFromAngle != FullTurn)
        {
            if (pRightSide ? rect.Max.X <= c.X : rect.Min.X >= c.X) return false;
            // Looking left adds half a turn, so -45 to 45 becomes 135 to 225, beyond 180 as
            // inAngle allows.
            var turn = pRightSide ? 0 : HalfTurn;
            if (!hasCornerInAngle(c, rect, pFromAngle + turn, pToAngle + turn)) return false;
        }
        var isInside = false;
        for (var edge = 0; edge < 4; edge++)
        {
            var result = intersectEllipseEdge(c, rx, ry, rect, edge);
            if (result == Intersection_CUT) return true;
            isInside |= result == Intersection_IN_SIDE;
        }
        return isInside;
    }

    /// <summary>Whether two segments cross; parallel ones never do.</summary>
    public static bool lineLine(float x1, float y1, float x2, float y2, float x3, float y3, float x4, float y4)
    {
        // Zero for parallel segments, overlapping ones included, and for one without length.
        // Otherwise uA and uB are the crossing's fractions along each segment; ends count. (0,
        // 0)-(2, 2) and (0, 2)-(2, 0) give den = -8 and 0.5 for both.
        var den = (y4 - y3) * (x2 - x1) - (x4 - x3) * (y2 - y1);
        if (den == 0) return false;
        var uA = ((x4 - x3) * (y1 - y3) - (y4 - y3) * (x1 - x3)) / den;
        var uB = ((x2 - x1) * (y1 - y3) - (y2 - y1) * (x1 - x3)) / den;
        return uA is >= 0 and <= 1 && uB is >= 0 and <= 1;
    }

    /// <summary>Whether a segment crosses an edge of the rectangle; one inside it does not.</summary>
    public static bool checkLineIntersect(Vector2 pLineStart, Vector2 pLineEnd, Bounds pRect)
    {
        for (var edge = 0; edge < 4; edge++)
        {
            var (from, to) = edgeOf(pRect, edge);
            if (lineLine(pLineStart.X, pLineStart.Y, pLineEnd.X, pLineEnd.Y, from.X, from.Y, to.X, to.Y)) return true;
        }
        return false;
    }

    private static int intersectEllipseEdge(Vector2 c, float rx, float ry, in Bounds rect, int edge)
    {
        var (from, to) = edgeOf(rect, edge);
        return intersectEllipseLine(c, rx, ry, from, to);
    }

    /// <summary>
    /// One corner in the sector is enough; distance plays no part.
    /// </summary>
    private static bool hasCornerInAngle(Vector2 c, in Bounds rect, float from, float to) =>
        inAngle(c, new Vector2(rect.Min.X, rect.Max.Y), from, to) || inAngle(c, rect.Max, from, to) ||
        inAngle(c, rect.Min, from, to) || inAngle(c, new Vector2(rect.Max.X, rect.Min.Y), from, to);

    /// <summary>Top, left, bottom, right.</summary>
    private static (Vector2 From, Vector2 To) edgeOf(in Bounds rect, int edge)
    {
        Vector2 topLeft = new(rect.Min.X, rect.Max.Y), bottomRight = new(rect.Max.X, rect.Min.Y);
        return edge switch
        {
            0 => (topLeft, rect.Max),
            1 => (topLeft, rect.Min),
            2 => (rect.Min, bottomRight),
            _ => (bottomRight, rect.Max),
        };
    }
}
