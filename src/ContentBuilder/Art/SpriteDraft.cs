using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
using Varrow.Engine;

namespace Varrow.ContentBuilder;

/// <summary>A single picture that has no place on a page yet.</summary>
public sealed record SpriteDraft(string Name, string Group, Drawing Drawing, XElement Element, Cutout Cutout, SKRectI Frame)
{
    /// <summary>
    /// The pictures of a drawing: each group with a data-frame (x y width height) is one, named by its id. Without any such
    /// group the whole drawing is one, named by its file.
    /// </summary>
    public static List<SpriteDraft> In(Drawing drawing, PictureMaker pictures)
    {
        var group = drawing.File.Path.Split('/') is [_, var folder, _, ..] ? folder : "";
        var framed = drawing.Groups.Where(g => g.Attribute("data-frame") != null).ToList();
        if (framed.Count == 0)
        {
            var whole = new SKRectI(0, 0, (int)MathF.Ceiling(drawing.Size.X), (int)MathF.Ceiling(drawing.Size.Y));
            return [Make(drawing.File.Name, drawing.Root, null, whole)];
        }
        var made = new List<SpriteDraft>();
        foreach (var element in framed)
        {
            if (drawing.Numbers(element, "data-frame", 4) is not { } f) continue;
            var frame = new SKRectI((int)f[0], (int)f[1], (int)(f[0] + f[2]), (int)(f[1] + f[3]));
            if (frame.Left < 0 || frame.Top < 0 || frame.Right > drawing.Size.X || frame.Bottom > drawing.Size.Y) drawing.Report(element, "The frame reaches beyond the drawing.");
            else made.Add(Make(element.Attribute("id")!.Value, element, element, frame));
        }
        return made;

        SpriteDraft Make(string name, XElement element, XElement? only, SKRectI frame)
        {
            var isSliced = element.Attribute("data-slice") != null;
            return new SpriteDraft(name, group, drawing, element, pictures.Make(drawing, only, isSliced || only != null ? frame : null), frame);
        }
    }

    public Sprite Finish(Atlas atlas)
    {
        var scale = Drawing.Scale;
        var size = new Vector2(Frame.Width, Frame.Height) / scale;
        var pivot = Drawing.Point(Element, "data-hold") is { } hold ? new Vector2(hold.X - Frame.Left, Frame.Bottom - hold.Y) / scale : size / 2;
        var spot = Cutout.IsEmpty ? default : atlas.Find(Cutout, atlas.PageOf([Cutout]));
        var corner = new Vector2(Cutout.Left - Frame.Left, Frame.Bottom - Cutout.Top - Cutout.Height) / scale;
        var border = Drawing.Numbers(Element, "data-slice", 4) is { } s ? new Vector4(s[0], s[3], s[2], s[1]) / scale : Vector4.Zero;
        return new Sprite
        {
            Name = Name, Page = spot.Page, UvMin = spot.UvMin, UvMax = spot.UvMax, Size = size, Pivot = pivot,
            Min = corner - pivot, Max = corner - pivot + new Vector2(Cutout.Width, Cutout.Height) / scale, Border = border,
        };
    }
}
