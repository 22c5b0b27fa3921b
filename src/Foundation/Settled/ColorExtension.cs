/*
 * Derives new colours from existing ones and measures or formats them, leaving the given colour
 * unchanged. Lighter and Darker go through Shift, which keeps alpha and limits each channel to a
 * byte. ToRGBAHexString builds on ToHex and appends alpha.
 */
namespace Varrow.Foundation;

public static class ColorExtension
{
    public const float LightOffset = 0.0625f;

    public static Color SetAlpha(this Color color, float alpha) => color.WithAlpha(alpha);
    public static Color Opaque(this Color color) => color with { A = 255 };
    public static Color Invert(this Color color) => new((byte)(255 - color.R), (byte)(255 - color.G), (byte)(255 - color.B), color.A);
    public static Color Lighter(this Color color) => color.Shift(LightOffset);
    public static Color Darker(this Color color) => color.Shift(-LightOffset);
    public static float Brightness(this Color color) => (color.R + color.G + color.B) / (3 * 255f);
    public static bool IsApproximatelyBlack(this Color color) => color is { R: 0, G: 0, B: 0 };
    public static bool IsApproximatelyWhite(this Color color) => color is { R: 255, G: 255, B: 255 };
    public static string ToRGBAHexString(this Color color) => $"{color.ToHex()}{color.A:X2}";
    /// <summary>
    /// Red fills the top byte, so the int is negative from red 128 upward; opaque white gives -1.
    /// </summary>
    public static int ToRGBAHex(this Color color) => color.R << 24 | color.G << 16 | color.B << 8 | color.A;

    private static Color Shift(this Color color, float by)
    {
        // LightOffset gives 15.9375: a channel of 100 becomes 115 lighter or 84 darker, since the
        // cast drops fractions.
        var step = by * 255;
        return new Color(Clamp(color.R + step), Clamp(color.G + step), Clamp(color.B + step), color.A);
    }

    private static byte Clamp(float value) => (byte)Math.Clamp(value, 0, 255);
}
