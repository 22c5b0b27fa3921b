using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>
/// The visible part of a picture: premultiplied pixels, red first, and the place of their upper left corner in the whole
/// picture. Equal ingredients give equal cutouts, so <see cref="Key"/> tells whether two are the same. All of the game's
/// pictures are held at once, so they stay packed.
/// </summary>
public sealed record Cutout(string Key, int Left, int Top, int Width, int Height, ReadOnlyMemory<byte> Packed)
{
    public Cutout(string key, int left, int top, int width, int height, ReadOnlySpan<uint> pixels) : this(key, left, top, width, height, Pack(pixels, width)) { }

    /// <summary>Pixels in a drawing unit, across and down.</summary>
    public Vector2 Detail { get; init; } = Vector2.One;

    public bool IsEmpty => Width == 0;

    /// <summary>Its place in the whole picture, in drawing units.</summary>
    public SKRect Frame => SKRect.Create(Left / Detail.X, Top / Detail.Y, Width / Detail.X, Height / Detail.Y);

    public static Cutout Of(string key, SKBitmap picture, bool isTrimmed)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var frame = isTrimmed ? Visible(pixels, picture.Width, picture.Height) : new SKRectI(0, 0, picture.Width, picture.Height);
        var cut = new uint[frame.Width * frame.Height];
        for (var y = 0; y < frame.Height; y++)
            pixels.Slice((frame.Top + y) * picture.Width + frame.Left, frame.Width).CopyTo(cut.AsSpan(y * frame.Width));
        return new Cutout(key, frame.Left, frame.Top, frame.Width, frame.Height, cut);
    }

    public SKBitmap ToBitmap()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        PageFile.Read(Packed.Span, bitmap.GetPixelSpan(), Width);
        return bitmap;
    }

    public uint[] Unpack()
    {
        var pixels = new uint[Width * Height];
        PageFile.Read(Packed.Span, MemoryMarshal.AsBytes(pixels.AsSpan()), Width);
        return pixels;
    }

    public byte[] ToBytes() => [.. MemoryMarshal.AsBytes<int>([Left, Top, Width, Height]), .. Packed.Span];

    public static Cutout FromBytes(string key, byte[] bytes)
    {
        const int Header = 4 * sizeof(int);
        var frame = MemoryMarshal.Cast<byte, int>(bytes.AsSpan(0, Header));
        return new Cutout(key, frame[0], frame[1], frame[2], frame[3], bytes.AsMemory(Header));
    }

    private static byte[] Pack(ReadOnlySpan<uint> pixels, int width)
    {
        var packed = new MemoryStream();
        PageFile.Write(packed, pixels, width);
        return packed.ToArray();
    }

    /// <summary>What can be seen, with one clear pixel around it where the picture has room: edges stay smooth when turned.</summary>
    private static SKRectI Visible(ReadOnlySpan<uint> pixels, int width, int height)
    {
        int left = width, right = -1, top = height, bottom = -1;
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            top = Math.Min(top, y);
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
        }
        return right < 0 ? SKRectI.Empty : new SKRectI(Math.Max(left - 1, 0), Math.Max(top - 1, 0), Math.Min(right + 2, width), Math.Min(bottom + 2, height));
    }
}
