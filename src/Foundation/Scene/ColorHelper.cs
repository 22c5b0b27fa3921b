/*
 * Turns hexadecimal text into colours and back, logging an error and falling back to white when no
 * number can be read.
 */
using System.Globalization;

namespace Varrow.Foundation;

public static partial class ColorHelper
{
    /// <summary>Reads RRGGBB or RRGGBBAA, also after # or 0x. Anything else is reported and white.</summary>
    public static Color HexToColor(string pHex)
    {
        var digits = pHex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
        // The length is tested first because slicing six characters from a shorter text would
        // throw; eight digits carry alpha.
        if (digits.Length >= 6 && uint.TryParse(digits.AsSpan(0, digits.Length == 8 ? 8 : 6), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return digits.Length == 8 ? Color.Rgba(value) : Color.Rgb(value);
        PlatformLog.Error($"\"{pHex}\" is no colour.");
        return Color.White;
    }

    /// <summary>RRGGBB.</summary>
    public static string ToHex(this Color pColor) => $"{pColor.R:X2}{pColor.G:X2}{pColor.B:X2}";
}
