/*
 * Turns the letters of the typeface into distance field pictures and later into a Font. Make reads
 * and checks the typeface, then draws each letter that has ink, taking pictures from the context's
 * memory where it can. Cutouts hands these pictures over for packing. Finish looks up where they
 * landed in the atlas, so it must come after Make and after the packing.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>Draws the typeface as distance fields: sharp at any size, with room for an outline.</summary>
public sealed class LetterMaker(StepContext context)
{
    public const string FontFile = "fonts/round.json";

    /// <summary>Raise it when equal glyphs give other pixels than before.</summary>
    private const string Version = "letters 1";

    /// <summary>Pixels of a letter's size on the page, and how much finer it is drawn to measure distances.</summary>
    private const int Size = 64, Finer = 8;

    /// <summary>Parts of the size that the field reaches: outlines need much, the inside only a soft edge.</summary>
    private const float Outside = 0.22f, Inside = 0.08f;

    /// <summary>
    /// Stays null when there is no font file or it cannot be read; Finish then answers with a font
    /// without glyphs.
    /// </summary>
    private Typeface? typeface;
    /// <summary>
    /// Frames are in page pixels with y downwards and the baseline at 0. Letters without ink have
    /// no entry.
    /// </summary>
    private readonly Dictionary<char, (Cutout Cutout, SKRect Frame)> letters = [];

    public IEnumerable<Cutout> Cutouts => letters.Values.Select(l => l.Cutout);

    public void Make()
    {
        if (context.Find(FontFile) is not { } file) return;
        try
        {
            typeface = new Typeface(file.Bytes);
            foreach (var (line, message) in typeface.FindFaults()) context.Report(file, line, message);
            // Must stop before the outlines: Outline looks up bases and marks unchecked and would
            // throw on a missing one.
            if (context.Faults.Count > 0) return;
            // Outline fills a plain dictionary in the typeface, so ToList finishes that on one
            // thread before the drawing below goes parallel.
            var outlines = typeface.Letters.Select(c => (Char: c, Outline: typeface.Outline(c.ToString()))).Where(l => !l.Outline.IsEmpty).ToList();
            foreach (var (letter, made) in outlines.AsParallel().AsOrdered().Select(l => (l.Char, Make(l.Outline)))) letters[letter] = made;
        }
        catch (JsonException e)
        {
            context.Report(file, e);
        }
    }

    public Font Finish(Atlas atlas)
    {
        if (typeface == null) return new Font(0, 1, 0, Outside + Inside, Outside / (Outside + Inside), []);
        var page = atlas.PageOf(Cutouts);
        var glyphs = typeface.Letters.Select(c =>
        {
            var glyph = new Glyph { Char = c, KernAs = typeface.Plain(c.ToString())[0], Advance = typeface.Advance(c.ToString()) / typeface.UnitsPerEm };
            // A letter without ink, such as a space, still needs its advance.
            if (!letters.TryGetValue(c, out var letter)) return glyph;
            var spot = atlas.Find(letter.Cutout, page);
            // Glyphs have y upwards, so the frame's bottom becomes the minimum. A frame from -60
            // to 16 gives -16 / 64 = -0.25 up to 60 / 64 = 0.94.
            return glyph with
            {
                Min = new Vector2(letter.Frame.Left, -letter.Frame.Bottom) / Size,
                Max = new Vector2(letter.Frame.Right, -letter.Frame.Top) / Size,
                UvMin = spot.UvMin,
                UvMax = spot.UvMax,
            };
        });
        return new Font(page, typeface.Ascent / typeface.UnitsPerEm, typeface.Descent / typeface.UnitsPerEm, Outside + Inside, Outside / (Outside + Inside),
            [.. glyphs], typeface.Kerning.ToDictionary(k => k.Key, k => k.Value / typeface.UnitsPerEm));
    }

    private (Cutout, SKRect) Make(SKPath outline)
    {
        // The typeface keeps its outlines for later calls, so only a copy may be scaled.
        using var path = new SKPath(outline);
        path.FillType = SKPathFillType.Winding;
        path.Transform(SKMatrix.CreateScale(Size / typeface!.UnitsPerEm, -Size / typeface.UnitsPerEm));
        // The rim of 0.22 * 64 = 14.08 pixels leaves room for the field to fall to zero. Rounding
        // outwards then gives whole pixels without cutting any of it off.
        var frame = SKRect.Inflate(path.Bounds, Outside * Size, Outside * Size);
        frame = new SKRect(MathF.Floor(frame.Left), MathF.Floor(frame.Top), MathF.Ceiling(frame.Right), MathF.Ceiling(frame.Bottom));
        // All that decides the pixels must be in here, or an outdated picture would be found
        // again. The frame may be left out, as it follows from the path and these numbers.
        var ingredients = string.Create(CultureInfo.InvariantCulture, $"{Version} {Size} {Finer} {Outside} {Inside} {path.ToSvgPathData()}");
        var key = ResultCache.Hash(ingredients);
        return (Cutout.FromBytes(key, context.Remember(ingredients, () => Draw(key, path, frame).ToBytes())), frame);
    }

    private static Cutout Draw(string key, SKPath path, SKRect frame)
    {
        int width = (int)frame.Width, height = (int)frame.Height;
        using var fine = new SKBitmap(new SKImageInfo(width * Finer, height * Finer, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(fine))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(Finer);
            canvas.Translate(-frame.Left, -frame.Top);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawPath(path, paint);
        }
        var coverage = new byte[fine.Width * fine.Height];
        // Rows of a bitmap may be longer than its width, while DistanceField wants them without
        // gaps.
        for (var y = 0; y < fine.Height; y++) fine.GetPixelSpan().Slice(y * fine.RowBytes, fine.Width).CopyTo(coverage.AsSpan(y * fine.Width));
        var distances = DistanceField.Of(coverage, fine.Width, fine.Height);
        var pixels = new uint[width * height];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                // The middle of a coarse pixel lies between four fine ones.
                var at = (y * Finer + Finer / 2) * fine.Width + x * Finer + Finer / 2;
                // Dividing by 4 averages, by Finer gives page pixels, by Size gives parts of the
                // letter's size. For x = 0 the fine columns are 3 and 4, the middle of 0 to 7.
                var distance = (distances[at] + distances[at - 1] + distances[at - fine.Width] + distances[at - fine.Width - 1]) / (4 * Finer * Size);
                // The range from -0.22 to 0.08 is spread over 0 to 255, so the edge itself lies at
                // 0.22 / 0.30 * 255 = 187. The factor repeats the byte in all four channels.
                pixels[y * width + x] = 0x01010101u * (byte)Math.Round(255 * Math.Clamp((distance + Outside) / (Outside + Inside), 0, 1));
            }
        }
        return new Cutout(key, 0, 0, width, height, pixels);
    }
}
