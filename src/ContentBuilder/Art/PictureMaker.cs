using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Varrow.ContentBuilder;

/// <summary>Turns pieces of drawings into pixels, each piece once.</summary>
public sealed partial class PictureMaker(StepContext context)
{
    /// <summary>Raise it when equal drawings give other pixels than before.</summary>
    private const string Version = "pixels 3";

    /// <param name="only">The part to draw, out of its drawing; null draws everything.</param>
    /// <param name="frame">In drawing units: only this piece of the drawing; null takes all of it.</param>
    /// <param name="isTrimmed">Leaves out the empty rim.</param>
    /// <param name="detail">Pixels in a drawing unit; less are taken when no page could hold the picture, and a little more to fill whole ones.</param>
    public Cutout Make(Drawing drawing, XElement? only = null, SKRectI? frame = null, bool isTrimmed = true, float detail = 1)
    {
        var page = drawing.Root;
        if (only != null) page = new XElement(page.Name, page.Attributes(), page.Elements().Where(e => e.Name.LocalName == "defs"), new XElement(only));
        var text = Notes().Replace(page.ToString(SaveOptions.DisableFormatting), "");
        var piece = frame ?? drawing.Frame;
        detail = Math.Min(detail, (float)AtlasPacker.PageSize / Math.Max(piece.Width, piece.Height));
        // An edge in the middle of a pixel would let light through where something joins.
        var scale = new Vector2(MathF.Ceiling(piece.Width * detail) / piece.Width, MathF.Ceiling(piece.Height * detail) / piece.Height);
        var ingredients = string.Create(CultureInfo.InvariantCulture, $"{Version} {piece} {isTrimmed} {scale} {text}");
        var key = ResultCache.Hash(ingredients);
        return Cutout.FromBytes(key, context.Remember(ingredients, () => Draw(key, text, piece, isTrimmed, scale).ToBytes())) with { Detail = scale };
    }

    private static Cutout Draw(string key, string text, SKRectI piece, bool isTrimmed, Vector2 scale)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(text);
        var info = new SKImageInfo((int)MathF.Round(piece.Width * scale.X), (int)MathF.Round(piece.Height * scale.Y), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(scale.X, scale.Y);
            canvas.Translate(-piece.Left, -piece.Top);
            if (picture != null) canvas.DrawPicture(picture);
        }
        return Cutout.Of(key, bitmap, isTrimmed);
    }

    /// <summary>What says how to use a part, not how it looks: without it equal pictures are found to be equal.</summary>
    [GeneratedRegex("""\sdata-[a-z]+="[^"]*"|<!--.*?-->""", RegexOptions.Singleline)]
    private static partial Regex Notes();
}
