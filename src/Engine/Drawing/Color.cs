/*
 * Holds a colour in four bytes, with tinting and blending done per channel, opacity included.
 * Fractions are cut off rather than rounded.
 */
namespace Varrow.Engine;

/// <summary>Red, green, blue and opacity, 0 to 255 each; not premultiplied.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(255, 255, 255, 0);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Rgb(uint value) => new((byte)(value >> 16), (byte)(value >> 8), (byte)value);

    /// <summary>From 0xRRGGBBAA.</summary>
    public static Color Rgba(uint value) => new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);

    /// <summary>
    /// Clamping before the cast keeps values outside 0 to 1 from leaving the byte range; 0.5 gives
    /// 127.
    /// </summary>
    public Color WithAlpha(float alpha) => this with { A = (byte)Math.Clamp(alpha * 255, 0, 255) };

    /// <summary>
    /// White leaves the other colour unchanged, and 128 times 128 gives 64.
    /// </summary>
    public static Color operator *(Color a, Color b) =>
        new((byte)(a.R * b.R / 255), (byte)(a.G * b.G / 255), (byte)(a.B * b.B / 255), (byte)(a.A * b.A / 255));

    public static Color Mix(Color a, Color b, float t) =>
        new(Mix(a.R, b.R, t), Mix(a.G, b.G, t), Mix(a.B, b.B, t), Mix(a.A, b.A, t));

    /// <summary>
    /// The difference is an int, so it may be negative: from 200 to 100 at 0.25 gives 175.
    /// </summary>
    private static byte Mix(byte a, byte b, float t) => (byte)(a + (b - a) * Math.Clamp(t, 0, 1));
}
