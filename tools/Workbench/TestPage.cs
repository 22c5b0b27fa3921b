/*
 * Paints a square page of test shapes in code and hands out sprites that cut them from it. AddTo
 * fills the page pixel by pixel through At, which picks a shape by cells of 64 pixels, and the
 * properties describe the same cells through Cut. The two sides share only these coordinates, so a
 * shape that moves in At must move in its property too.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>A page of plain shapes with known colours, after the content's own pages.</summary>
internal static class TestPage
{
    private const int Side = 256;

    /// <summary>
    /// The index just behind the content's pages, so AddTo must run when exactly those have been
    /// added; otherwise the sprites point at another page.
    /// </summary>
    public static int Number => World.Current.Services.Content.Pages.Count;

    /// <summary>A disc with a soft edge.</summary>
    public static Sprite Disc => Cut("disc", 0, 0, 64, 64);

    /// <summary>Lines of one pixel, black and white.</summary>
    public static Sprite Lines => Cut("lines", 64, 0, 64, 64);

    /// <summary>Opaque up to its edges, which the page repeats around it.</summary>
    public static Sprite Tile => Cut("tile", 130, 2, 60, 60);

    /// <summary>A frame of 16 pixels around a lighter field.</summary>
    public static Sprite Frame => Cut("frame", 192, 0, 64, 64, new Vector4(16));

    /// <summary>A disc as a distance field.</summary>
    public static Sprite Field => Cut("field", 0, 64, 64, 64);

    public static void AddTo(TexturePages pages, bool hasLetters = true)
    {
        var pixels = new Color[Side * Side];
        for (var y = 0; y < Side; y++)
            for (var x = 0; x < Side; x++) pixels[y * Side + x] = At(x, y);
        // The colours go over as raw memory, row 0 first, so the field order of Color is the
        // page's pixel format.
        pages.Add(MemoryMarshal.AsBytes(pixels.AsSpan()), Side, Side, hasLetters);
    }

    private static Color At(int x, int y)
    {
        // 31.5 is the middle of the pixels 0 to 63. The disc is full up to 30 pixels from it and
        // gone at 31; at 30.5 its colour is halved.
        var fromMiddle = (new Vector2(x % 64, y % 64) - new Vector2(31.5f)).Length();
        return (x / 64, y / 64) switch
        {
            (0, 0) => Premultiplied(new Color(255, 96, 0), 31 - fromMiddle),
            (1, 0) => x % 2 == 0 ? Color.White : Color.Black,
            (2, 0) => new Color(60, 160, 220),
            (3, 0) => Math.Min(Math.Min(x % 64, 63 - x % 64), Math.Min(y, 63 - y)) < 16 ? new Color(0x73, 0x3D, 0x33) : new Color(0xFF, 0xF4, 0xDC),
            (0, 1) => Gray(0.5f + (20 - fromMiddle) / 24),
            _ => default,
        };
    }

    private static Color Premultiplied(Color color, float alpha) =>
        new Color((byte)(color.R * Math.Clamp(alpha, 0, 1)), (byte)(color.G * Math.Clamp(alpha, 0, 1)), (byte)(color.B * Math.Clamp(alpha, 0, 1))).WithAlpha(alpha);

    private static Color Gray(float value)
    {
        // The field is 0.5 at 20 pixels from the middle, 1 within 8 and 0 from 32 on; alpha gets
        // the same level as the colours.
        var level = (byte)(Math.Clamp(value, 0, 1) * 255);
        return new Color(level, level, level, level);
    }

    private static Sprite Cut(string name, int x, int y, int width, int height, Vector4 border = default) => new()
    {
        Name = name,
        Page = Number,
        UvMin = new Vector2(x, y) / Side,
        UvMax = new Vector2(x + width, y + height) / Side,
        Size = new Vector2(width, height),
        Pivot = new Vector2(width, height) / 2,
        Min = -new Vector2(width, height) / 2,
        Max = new Vector2(width, height) / 2,
        Border = border,
    };
}
