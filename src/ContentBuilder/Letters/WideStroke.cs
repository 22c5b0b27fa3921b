/*
 * Turns a centre line into the outline of a pen stroke. Draw walks the path and sends each piece
 * to AddCurve, lines by way of AddLine. AddCurve samples the piece into dots, collects their edge
 * through Side and AddArc, and Close moves that edge into the result as a polygon. The count of
 * pieces in node runs on and is not reset, so each path needs an object of its own.
 */
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>
/// Widens a centre line. The pen is an ellipse, so: stretch, draw with a round pen, squeeze back. Each line or curve becomes
/// a sausage of its own; all turn the same way.
/// </summary>
/// <param name="pens">One width for each point of the line, the last one repeated; between points it changes smoothly.</param>
public sealed class WideStroke(float[] pens, float penHeight)
{
    /// <summary>
    /// Steps must remain a multiple of 4, or the circles in AddCurve would miss the last dot.
    /// </summary>
    private const int Steps = 24, ArcSteps = 32;

    private readonly SKPathBuilder wide = new();
    private readonly List<SKPoint> edge = [];
    /// <summary>
    /// Samples of the current piece only: the middle, the direction with length 1, and the pen's
    /// radius. The next piece overwrites them.
    /// </summary>
    private readonly (SKPoint At, SKPoint Way, float Radius)[] dots = new (SKPoint, SKPoint, float)[Steps + 1];
    /// <summary>
    /// Index of the pen width at the start of the current piece; its end uses the next one. A Move
    /// does not raise it, so a new contour starts with the width at which the last one ended.
    /// </summary>
    private int node;

    public SKPath Draw(SKPath line)
    {
        // This changes the caller's path. With a pen height of 0.8, a round pen 100 wide ends up
        // 80 high after the squeeze.
        line.Transform(SKMatrix.CreateScale(1, 1 / penHeight));
        using var parts = line.CreateRawIterator();
        var points = new SKPoint[4];
        SKPoint start = default, last = default;
        for (var verb = parts.Next(points); verb != SKPathVerb.Done; verb = parts.Next(points))
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    start = last = points[0];
                    break;
                case SKPathVerb.Line:
                    AddLine(points[0], points[1]);
                    last = points[1];
                    break;
                case SKPathVerb.Cubic:
                    AddCurve(points[0], points[1], points[2], points[3], false);
                    last = points[3];
                    break;
                case SKPathVerb.Close:
                    // A contour that already ends at its start needs no closing piece; one would
                    // only add a dot and use up a pen width.
                    if ((start - last).Length > 0.5f) AddLine(last, start);
                    break;
                default:
                    throw new FormatException("Strokes are made of M, L, H, V, C, S and Z.");
            }
        }
        var outline = wide.Detach();
        outline.Transform(SKMatrix.CreateScale(1, penHeight));
        return outline;
    }

    /// <summary>
    /// Control points at the thirds make the samples evenly spaced along the line.
    /// </summary>
    private void AddLine(SKPoint a, SKPoint d) => AddCurve(a, a + Times(d - a, 1 / 3f), a + Times(d - a, 2 / 3f), d, true);

    private void AddCurve(SKPoint a, SKPoint b, SKPoint c, SKPoint d, bool straight)
    {
        for (var i = 0; i <= Steps; i++)
        {
            float t = i / (float)Steps, u = 1 - t;
            var at = Times(a, u * u * u) + Times(b, 3 * u * u * t) + Times(c, 3 * u * t * t) + Times(d, t * t * t);
            var way = Times(b - a, u * u) + Times(c - b, 2 * u * t) + Times(d - c, t * t);
            // The direction vanishes where a control point lies on its end point; the chord then
            // stands in, so that dividing by the length below stays possible.
            if (way.Length < 1e-3f) way = d - a;
            if (way.Length < 1e-3f) way = new SKPoint(1, 0);      // a dot
            // Along curves the width starts and ends level, which avoids kinks where pieces meet:
            // a quarter of the way gives 0.16 of the change.
            var grown = straight ? t : t * t * (3 - 2 * t);
            dots[i] = (at, Times(way, 1 / way.Length), Radius(node) + (Radius(node + 1) - Radius(node)) * grown);
        }
        // Out along one side, half round the end, back along the other side and half round the
        // start: one closed loop.
        for (var i = 0; i <= Steps; i++) edge.Add(Side(i, 1));
        AddArc(dots[^1].At, dots[^1].Way, dots[^1].Radius, MathF.PI);
        for (var i = Steps; i >= 0; i--) edge.Add(Side(i, -1));
        AddArc(dots[0].At, Times(dots[0].Way, -1), dots[0].Radius, MathF.PI);
        Close();
        for (var i = 0; i <= Steps; i += 4)      // fills tight bends
        {
            // Slightly smaller than the pen, so the circles do not show beyond the edge. They turn
            // the same way as the loop, so the winding rule joins them.
            AddArc(dots[i].At, dots[i].Way, dots[i].Radius - 0.2f, 2 * MathF.PI);
            Close();
        }
        node++;
    }

    /// <summary>Where the edge touches the pen: further back when the pen grows.</summary>
    private SKPoint Side(int i, float side)
    {
        int before = Math.Max(0, i - 1), after = Math.Min(Steps, i + 1);
        var (at, way, radius) = dots[i];
        var length = (dots[after].At - dots[before].At).Length;
        // The limit keeps the root below real and the edge from collapsing. Growth of 0.6 puts the
        // point 0.6 radii back and 0.8 out.
        var growth = length < 0.01f ? 0 : Math.Clamp((dots[after].Radius - dots[before].Radius) / length, -0.9f, 0.9f);
        return at + Times(way, -growth * radius) + Times(new SKPoint(way.Y, -way.X), side * radius * MathF.Sqrt(1 - growth * growth));
    }

    /// <summary>
    /// The arc is centred on the direction: half a turn runs from one side over the tip to the
    /// other.
    /// </summary>
    private void AddArc(SKPoint at, SKPoint way, float radius, float turn)
    {
        for (var i = 0; i <= ArcSteps; i++)
        {
            var (sin, cos) = MathF.SinCos(turn * (i / (float)ArcSteps - 0.5f));
            edge.Add(at + Times(way, radius * cos) + Times(new SKPoint(-way.Y, way.X), radius * sin));
        }
    }

    private void Close()
    {
        wide.AddPoly(edge.ToArray(), true);
        edge.Clear();
    }

    private float Radius(int at) => pens[Math.Min(at, pens.Length - 1)] / 2;
    private static SKPoint Times(SKPoint p, float k) => new(p.X * k, p.Y * k);
}
