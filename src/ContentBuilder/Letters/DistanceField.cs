namespace Varrow.ContentBuilder;

/// <summary>Exact distances to the edge of a shape, in pixels.</summary>
public static class DistanceField
{
    private const float Far = 1e12f;

    /// <summary>Positive inside, negative outside; coverage tells how much of each pixel the shape fills.</summary>
    public static float[] Of(ReadOnlySpan<byte> coverage, int width, int height)
    {
        var toInside = new float[coverage.Length];
        var toOutside = new float[coverage.Length];
        for (var i = 0; i < coverage.Length; i++)
        {
            // A pixel on the edge lies as far from it as its middle does.
            var inside = coverage[i] / 255f;
            toInside[i] = inside >= 1 ? 0 : inside <= 0 ? Far : Square(Math.Max(0, 0.5f - inside));
            toOutside[i] = inside <= 0 ? 0 : inside >= 1 ? Far : Square(Math.Max(0, inside - 0.5f));
        }
        Spread(toInside, width, height);
        Spread(toOutside, width, height);
        for (var i = 0; i < toInside.Length; i++) toInside[i] = MathF.Sqrt(toOutside[i]) - MathF.Sqrt(toInside[i]);
        return toInside;
    }

    private static void Spread(float[] squares, int width, int height)
    {
        var longest = Math.Max(width, height);
        var line = new float[longest];
        var roots = new int[longest];
        var borders = new float[longest + 1];
        for (var x = 0; x < width; x++) Spread(squares, x, width, height, line, roots, borders);
        for (var y = 0; y < height; y++) Spread(squares, y * width, 1, width, line, roots, borders);
    }

    /// <summary>One row or column: the lower envelope of a parabola over each pixel.</summary>
    private static void Spread(float[] squares, int start, int step, int count, float[] line, int[] roots, float[] borders)
    {
        for (var i = 0; i < count; i++) line[i] = squares[start + i * step];
        var last = 0;
        roots[0] = 0;
        (borders[0], borders[1]) = (-Far, Far);
        for (var i = 1; i < count; i++)
        {
            float border;
            while ((border = (line[i] - line[roots[last]] + (float)i * i - (float)roots[last] * roots[last]) / (2 * (i - roots[last]))) <= borders[last] && last > 0) last--;
            if (border <= borders[last]) border = -Far;
            else last++;
            roots[last] = i;
            (borders[last], borders[last + 1]) = (border, Far);
        }
        for (int i = 0, at = 0; i < count; i++)
        {
            while (borders[at + 1] < i) at++;
            squares[start + i * step] = Square(i - roots[at]) + line[roots[at]];
        }
    }

    private static float Square(float x) => x * x;
}
