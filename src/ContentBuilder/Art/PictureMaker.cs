using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Varrow.ContentBuilder;

/// <summary>Turns pieces of drawings into pixels, each piece once.</summary>
public sealed partial class PictureMaker(StepContext context)
{
    /// <summary>Raise it when equal drawings give other pixels than before.</summary>
    private const string Version = "pixels 1";

    /// <param name="only">The part to draw, out of its drawing; null draws everything.</param>
    /// <param name="frame">In drawing units. What lies outside is not drawn, and nothing is trimmed.</param>
    public Cutout Make(Drawing drawing, XElement? only = null, SKRectI? frame = null)
    {
        var page = drawing.Root;
        if (only != null) page = new XElement(page.Name, page.Attributes(), page.Elements().Where(e => e.Name.LocalName == "defs" || e == only));
        var text = Notes().Replace(page.ToString(SaveOptions.DisableFormatting), "");
        var ingredients = string.Create(CultureInfo.InvariantCulture, $"{Version} {frame} {text}");
        var key = ResultCache.Hash(ingredients);
        return Cutout.FromBytes(key, context.Remember(ingredients, () => Draw(key, text, drawing, frame).ToBytes()));
    }

    private static Cutout Draw(string key, string text, Drawing drawing, SKRectI? frame)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(text);
        var info = new SKImageInfo((int)MathF.Ceiling(drawing.Size.X), (int)MathF.Ceiling(drawing.Size.Y), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            if (picture != null) canvas.DrawPicture(picture);
        }
        return Cutout.Of(key, bitmap, frame);
    }

    /// <summary>What says how to use a part, not how it looks: without it equal pictures are found to be equal.</summary>
    [GeneratedRegex("""\sdata-[a-z]+="[^"]*"|<!--.*?-->""", RegexOptions.Singleline)]
    private static partial Regex Notes();
}
