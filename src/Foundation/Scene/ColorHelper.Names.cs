/*
 * Holds ready-made colours as shared read-only fields, each built once by passing a 0xRRGGBB
 * literal to Color.Rgb. CGBlue, for instance, is red 0x00, green 0x7A and blue 0xA5.
 * HexToColor("007AA5") sends the same number to the same call.
 */
namespace Varrow.Foundation;

// Colours with a name
public static partial class ColorHelper
{
    public static readonly Color CGBlue = Color.Rgb(0x007AA5);
    public static readonly Color ElectricBlue = Color.Rgb(0x7DF9FF);
    public static readonly Color CGRed = Color.Rgb(0xE03C31);
    public static readonly Color BrickRed = Color.Rgb(0xCB4154);
    public static readonly Color AcidGreen = Color.Rgb(0xB0BF1A);
    public static readonly Color AppleGreen = Color.Rgb(0x8DB600);
    public static readonly Color DarkPurple = Color.Rgb(0x301934);
    public static readonly Color ElectricPurple = Color.Rgb(0xBF00FF);
    public static readonly Color DarkOrange = Color.Rgb(0xFF8C00);
    public static readonly Color DeepPink = Color.Rgb(0xFF1493);
    public static readonly Color AmaranthPink = Color.Rgb(0xF19CBB);
    public static readonly Color AfricanViolet = Color.Rgb(0xB284BE);
    public static readonly Color DarkViolet = Color.Rgb(0x9400D3);
}
