using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>A single picture that has no place on a page yet. Lengths are canvas units, y upwards.</summary>
/// <param name="Group">The pages where it belongs.</param>
/// <param name="Scale">Drawing units in a canvas unit.</param>
public sealed record SpriteDraft(string Name, string Group, Place Place, Vector2 Size, float Scale, Cutout Cutout)
{
    public Vector2 Pivot { get; init; } = Size / 2;
    public Vector4 Border { get; init; }

    /// <summary>
    /// The pictures of a drawing: each group with a data-frame (x y width height) is one, named by its id. Without any such
    /// group the whole drawing is one, named by its file.
    /// </summary>
    public static List<SpriteDraft> In(Drawing drawing, ArtFolders folders, PictureMaker pictures)
    {
        var folder = folders.Of(drawing.File);
        var scale = drawing.Number(drawing.Root, "data-scale") ?? folder.Scale;
        var framed = drawing.Groups.Where(g => g.Attribute("data-frame") != null).ToList();
        if (framed.Count == 0) return [Make(drawing.File.Name, drawing.Root, null, drawing.Frame)];
        var made = new List<SpriteDraft>();
        foreach (var element in framed)
        {
            if (drawing.Numbers(element, "data-frame", 4) is not { } f) continue;
            var frame = new SKRectI((int)f[0], (int)f[1], (int)(f[0] + f[2]), (int)(f[1] + f[3]));
            if (!frame.IsEmpty && SKRectI.Intersect(frame, drawing.Frame) == frame) made.Add(Make(element.Attribute("id")!.Value, element, element, frame));
            else drawing.Report(element, "The frame reaches beyond the drawing.");
        }
        return made;

        SpriteDraft Make(string name, XElement element, XElement? only, SKRectI frame)
        {
            // Borders are measured from the frame, so a sliced picture keeps its empty rim.
            var border = drawing.Numbers(element, "data-slice", 4);
            var cutout = pictures.Make(drawing, only, frame, border == null, folder.Detail);
            var size = new Vector2(frame.Width, frame.Height) / scale;
            return new SpriteDraft(name, ArtFolders.NameOf(drawing.File), new Place(drawing.File, ((IXmlLineInfo)element).LineNumber), size, scale, cutout)
            {
                Pivot = drawing.Point(element, "data-hold") is { } hold ? new Vector2(hold.X - frame.Left, frame.Bottom - hold.Y) / scale : size / 2,
                Border = border is [var left, var top, var right, var bottom] ? new Vector4(left, bottom, right, top) / scale : Vector4.Zero,
            };
        }
    }

    public SpriteDraft Resized(float factor) =>
        this with { Size = Size * factor, Scale = Scale / factor, Pivot = Pivot * factor, Border = Border * factor };

    public Sprite Finish(Atlas atlas)
    {
        var spot = Cutout.IsEmpty ? default : atlas.Find(Cutout, atlas.PageOf([Cutout]));
        var frame = Cutout.Frame;
        var corner = new Vector2(frame.Left / Scale, Size.Y - frame.Bottom / Scale) - Pivot;
        return new Sprite
        {
            Name = Name, Page = spot.Page, UvMin = spot.UvMin, UvMax = spot.UvMax, Size = Size, Pivot = Pivot,
            Min = corner, Max = corner + new Vector2(frame.Width, frame.Height) / Scale, Border = Border,
        };
    }
}
