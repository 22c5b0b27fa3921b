/*
 * Gives each cutout a place on one page and later copies the pixels there. TryAdd sends a batch
 * through Place, which chooses a free rectangle, and Take then cuts the used area out of all free
 * ones. Width and Height grow only as far as the pictures reach, so sizes, UVs and pixels may be
 * read only after the last TryAdd.
 */
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>One page: free rectangles that may overlap, the tightest of them takes the next picture.</summary>
public sealed class AtlasPage
{
    private List<SKRectI> free = [new(0, 0, AtlasPacker.PageSize, AtlasPacker.PageSize)];
    private readonly Dictionary<string, (Cutout Cutout, SKPointI At)> placed = [];

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Where the picture lies, or null.</summary>
    public SKPointI? Find(string key) => placed.TryGetValue(key, out var found) ? found.At : null;

    /// <summary>The page's pixels. Pictures that reach their own edge, such as tiles, go on a little beyond it.</summary>
    public uint[] Draw()
    {
        // Half the gap, so the borders of two neighbours meet in the middle and never overwrite
        // each other.
        const int Beyond = AtlasPacker.Gap / 2;
        var pixels = new uint[Width * Height];
        foreach (var (cutout, at) in placed.Values)
        {
            var picture = cutout.Unpack();
            // Starts up to 4 rows above the picture and ends up to 4 below, but stays on the page.
            // The clamp repeats the first or last row there. Empty cutouts would fail here;
            // AtlasPacker leaves them out.
            for (var y = Math.Max(-Beyond, -at.Y); y < Math.Min(cutout.Height + Beyond, Height - at.Y); y++)
            {
                var from = picture.AsSpan(Math.Clamp(y, 0, cutout.Height - 1) * cutout.Width, cutout.Width);
                var row = pixels.AsSpan((at.Y + y) * Width, Width);
                from.CopyTo(row[at.X..]);
                row[Math.Max(at.X - Beyond, 0)..at.X].Fill(from[0]);
                row[(at.X + cutout.Width)..Math.Min(at.X + cutout.Width + Beyond, Width)].Fill(from[^1]);
            }
        }
        return pixels;
    }

    /// <summary>All of them or, when there is no room, none.</summary>
    public bool TryAdd(List<Cutout> cutouts)
    {
        var before = free.ToList();
        var (width, height) = (Width, Height);
        var added = new List<string>();
        // A picture that is already on this page keeps its place and takes no more room, so
        // batches can share pictures.
        foreach (var cutout in cutouts.Where(c => !placed.ContainsKey(c.Key)))
        {
            if (Place(cutout.Width, cutout.Height) is { } at)
            {
                placed[cutout.Key] = (cutout, at);
                added.Add(cutout.Key);
                continue;
            }
            // One picture did not fit: free areas, size and entries go back to what they were, so
            // that the packer can try the same batch on another page.
            free = before;
            (Width, Height) = (width, height);
            foreach (var key in added) placed.Remove(key);
            return false;
        }
        return true;
    }

    private SKPointI? Place(int width, int height)
    {
        var best = SKRectI.Empty;
        var bestScore = (int.MaxValue, int.MaxValue);
        foreach (var f in free)
        {
            if (f.Width < width || f.Height < height) continue;
            // The lowest bottom edge wins, then the smaller left. A picture 40 high scores (40,
            // 300) at top 0, left 300 and beats (88, 0) at top 48, left 0.
            var score = (f.Top + height, f.Left);       // low pages: the rest of the page is cut off
            if (score.CompareTo(bestScore) < 0) (best, bestScore) = (f, score);
        }
        if (best.IsEmpty) return null;
        const int Gap = AtlasPacker.Gap;
        // The gap is reserved on all four sides and may reach past the page, which does no harm as
        // Take only compares edges. A 100 by 50 picture at the corner leaves free what starts at x
        // 108 and what starts at y 58.
        Take(new SKRectI(best.Left - Gap, best.Top - Gap, best.Left + width + Gap, best.Top + height + Gap));
        Width = Math.Max(Width, best.Left + width);
        Height = Math.Max(Height, best.Top + height);
        return new SKPointI(best.Left, best.Top);
    }

    private void Take(SKRectI used)
    {
        var rest = new List<SKRectI>();
        foreach (var f in free)
        {
            if (f.Left >= used.Right || f.Right <= used.Left || f.Top >= used.Bottom || f.Bottom <= used.Top)
            {
                rest.Add(f);
                continue;
            }
            // Each side that sticks out becomes a rectangle of the full height or width of the old
            // one, so up to four overlapping pieces arise and large pictures still find the
            // longest free stretch.
            if (used.Left > f.Left) rest.Add(new SKRectI(f.Left, f.Top, used.Left, f.Bottom));
            if (used.Right < f.Right) rest.Add(new SKRectI(used.Right, f.Top, f.Right, f.Bottom));
            if (used.Top > f.Top) rest.Add(new SKRectI(f.Left, f.Top, f.Right, used.Top));
            if (used.Bottom < f.Bottom) rest.Add(new SKRectI(f.Left, used.Bottom, f.Right, f.Bottom));
        }
        // Drops rectangles that lie inside another. Of equal ones the first stays; without j < i
        // they would remove each other and the room would be lost.
        free = [.. rest.Where((r, i) => !rest.Where((o, j) => j != i && Holds(o, r) && (o != r || j < i)).Any())];
    }

    private static bool Holds(SKRectI outer, SKRectI inner) =>
        outer.Left <= inner.Left && outer.Top <= inner.Top && outer.Right >= inner.Right && outer.Bottom >= inner.Bottom;
}
