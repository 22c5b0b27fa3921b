/*
 * Cuts a square out of a sprite's page, undoes the premultiplied alpha, scales the result to the
 * icon's side and gives it to the window.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The little picture in the title bar and the list of windows.</summary>
internal static class WindowIcon
{
    private const int Side = 64;

    /// <summary>The sprite's upper square, as large as it can be.</summary>
    public static unsafe void Show(ContentPack content, string sprite)
    {
        // An unknown sprite leaves the icon as it is.
        if (content.FindSprite(sprite) is not { } picture) return;
        var page = content.Pages[picture.Page];
        using var bytes = content.ReadPage(picture.Page);
        var pixels = MemoryMarshal.Cast<byte, Raylib_cs.Color>(bytes.Span);
        var size = new Vector2(page.Width, page.Height);
        Vector2 from = picture.UvMin * size, extent = (picture.UvMax - picture.UvMin) * size;
        var square = (int)Math.Min(extent.X, extent.Y);
        // Centres the cut across the width: an extent of 160 by 100 gives a square of 100 that
        // starts 30 to the right.
        var left = (int)(from.X + (extent.X - square) / 2);
        var cut = new Raylib_cs.Color[square * square];
        // Row is i / square, column i % square: with 100, i = 250 is row 2, column 50. Plain turns
        // a red of 64 at alpha 128 into 127.
        for (var i = 0; i < cut.Length; i++) cut[i] = Plain(pixels[((int)from.Y + i / square) * page.Width + left + i % square]);
        fixed (Raylib_cs.Color* first = cut)
        {
            // ImageResize frees the pixels it is given, so it must work on the library's own copy,
            // never on the pinned array. UnloadImage releases that copy.
            var image = Raylib.ImageCopy(new Raylib_cs.Image { Data = first, Width = square, Height = square, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
            Raylib.ImageResize(ref image, Side, Side);
            Raylib.SetWindowIcon(image);
            Raylib.UnloadImage(image);
        }
    }

    /// <summary>Pages are premultiplied, icons are not.</summary>
    private static Raylib_cs.Color Plain(Raylib_cs.Color c) =>
        c.A == 0 ? c : new Raylib_cs.Color((byte)(c.R * 255 / c.A), (byte)(c.G * 255 / c.A), (byte)(c.B * 255 / c.A), c.A);
}
