/*
 * Makes sprites from a text file whose lines each name a figure and a frame in its drawing. For
 * each skin, Draw puts the figure's parts on a bitmap in draw order and trims the result to a
 * Cutout. Make is a lazy iterator, so lines are read and faults reported only while the caller
 * goes through the result. A line with a bad frame or an unknown figure is reported and skipped.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>Cuts small pictures out of figures at rest, one for each skin.</summary>
public static class Portraits
{
    public const string Path = "art/portraits.txt";

    /// <summary>Where these pictures are packed.</summary>
    private const string Group = "icons";

    /// <summary>Figures are drawn at twice their size on screen.</summary>
    private const float Scale = 2;

    /// <summary>Lines of: name, figure, frame in the drawing (x y width height), then perhaps "without" and parts.</summary>
    public static IEnumerable<SpriteDraft> Make(StepContext context, List<FigureDraft> figures)
    {
        if (context.Find(Path) is not { } file) yield break;
        foreach (var (line, words) in file.ReadWords())
        {
            // After this check there are at least six words: name, figure and four numbers. Word 6
            // can only be "without", and parts start at word 7.
            if (!TryReadFrame(words, out var area) || words.Length > 6 && words[6] != "without")
            {
                context.Report(file, line, "A portrait is a name, a figure, x, y, width and height, then perhaps \"without\" and parts.");
                continue;
            }
            if (figures.Find(f => f.Data.Name == words[1]) is not { } figure)
            {
                context.Report(file, line, $"There is no figure \"{words[1]}\".");
                continue;
            }
            // An unknown part is reported, but the portrait is still made; the fault stops the
            // step later.
            foreach (var unknown in words.Skip(7).Where(w => figure.Data.FindBone(w) < 0)) context.Report(file, line, $"{words[1]} has no part \"{unknown}\".");
            var size = new Vector2(area.Width, area.Height) / Scale;
            for (var skin = 0; skin < figure.Skins.Count; skin++)
            {
                // With only six words there is nothing at 7, and the range would throw; the
                // smaller index gives an empty list instead.
                var cutout = Draw(figure, skin, area, words[Math.Min(7, words.Length)..]);
                var place = new Place(file, line);
                // The first skin is also reachable by the plain name: skins "red" and "blue" of
                // "hero" give hero, hero_red and hero_blue. The first two share one cutout, which
                // takes room only once.
                if (skin == 0) yield return new SpriteDraft(words[0], Group, place, size, Scale, cutout);
                yield return new SpriteDraft($"{words[0]}_{figure.Skins[skin].Name}", Group, place, size, Scale, cutout);
            }
        }
    }

    /// <summary>
    /// Takes whole numbers only, from words 2 to 5; "12.5" makes the line fail.
    /// </summary>
    private static bool TryReadFrame(string[] words, out SKRectI frame)
    {
        frame = default;
        if (words.Length < 6) return false;
        var numbers = new int[4];
        for (var i = 0; i < numbers.Length; i++)
            if (!int.TryParse(words[i + 2], NumberStyles.Integer, CultureInfo.InvariantCulture, out numbers[i])) return false;
        frame = SKRectI.Create(numbers[0], numbers[1], numbers[2], numbers[3]);
        return true;
    }

    private static Cutout Draw(FigureDraft figure, int skin, SKRectI area, string[] without)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var ingredients = $"{area}";
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            foreach (var bone in figure.Data.DrawOrder.Where(b => !without.Contains(figure.Data.Bones[b].Name)))
            {
                if (figure.Skins[skin].Pictures[bone] is not { IsEmpty: false } part) continue;
                using var picture = part.ToBitmap();
                // Frame is in drawing units, so a part drawn in finer detail is scaled down to one
                // pixel per unit. A part at 130 in an area that starts at 100 lands at 30.
                canvas.DrawBitmap(picture, SKRect.Create(part.Frame.Left - area.Left, part.Frame.Top - area.Top, part.Frame.Width, part.Frame.Height), new SKSamplingOptions(SKFilterMode.Linear));
                // The key is made of the area and the parts in the order drawn, so skins that look
                // the same within a portrait get the same key and are packed once.
                ingredients += part.Key;
            }
        }
        return Cutout.Of(ResultCache.Hash(ingredients), bitmap, true);
    }
}
