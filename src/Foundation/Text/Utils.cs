using System.Globalization;

namespace Varrow.Foundation;

public static partial class Utils
{
    /// <summary>
    /// A short number with its unit, cut and not rounded: 1.23M, 12.3K, 999K. Prices and amounts use
    /// <see cref="BigNumberAlpha.GetKKKString"/>, which rounds.
    /// </summary>
    /// <param name="maxNum">Digits shown, at most 4.</param>
    public static string formatUnit(float pValue, int maxNum)
    {
        var size = Math.Abs(pValue);
        if (!(size >= 1)) return "0";
        if (size < 1000) return pValue.ToString("#", CultureInfo.InvariantCulture);
        return (pValue < 0 ? "-" : "") + cutDigits(size.ToString("0", CultureInfo.InvariantCulture), maxNum);
    }

    /// <summary>The same for the digits of a number that is not negative.</summary>
    public static string formatUnit(string? pValue, int maxNum)
    {
        if (string.IsNullOrEmpty(pValue)) return "0";
        var whole = pValue.Split('.')[0];
        return whole.Length < 4 ? whole : cutDigits(whole, maxNum);
    }

    public static string formatString(string pFormat, params object?[] pObjects) => string.Format(CultureInfo.InvariantCulture, pFormat, pObjects);

    /// <summary>Leaves empty texts out.</summary>
    public static string JoinString(string seperator, params string?[] strs) => string.Join(seperator, strs.Where(text => !string.IsNullOrEmpty(text)));

    public static Color hexToColor(string hex) => ColorHelper.HexToColor(hex);

    public static void shuffle<T>(IList<T> list) => World.Current.Random.Shuffle(list);

    private static string cutDigits(string digits, int maxNum)
    {
        var lead = (digits.Length - 1) % 3 + 1;
        var shown = lead < maxNum ? $"{digits[..lead]}.{digits[lead..maxNum]}" : digits[..lead];
        return shown + BigNumberAlpha.UnitOf(digits.Length);
    }
}
