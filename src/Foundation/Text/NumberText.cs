using System.Globalization;

namespace Varrow.Foundation;

/// <summary>Numbers as plain text, the same on every machine: a point for decimals, no groups. Saves and the keys of texts rely on it.</summary>
public static class NumberText
{
    /// <summary>At most seven digits; very large and small ones with an exponent.</summary>
    public static string Of(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
    public static string Of(int value) => value.ToString(CultureInfo.InvariantCulture);
    public static string Of(long value) => value.ToString(CultureInfo.InvariantCulture);

    public static bool TryInt(ReadOnlySpan<char> text, out int value) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    public static bool TryLong(ReadOnlySpan<char> text, out long value) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    public static bool TryFloat(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
}
