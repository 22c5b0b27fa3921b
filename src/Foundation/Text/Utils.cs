using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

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

    /// <summary>Digits before the point.</summary>
    public static int GetLength(float pNumber) => pNumber == 0 ? 1 : (int)Math.Floor(Math.Log10(Math.Abs(pNumber))) + 1;

    public static string formatString(string pFormat, params object?[] pObjects) => string.Format(CultureInfo.InvariantCulture, pFormat, pObjects);

    /// <summary>Leaves empty texts out.</summary>
    public static string JoinString(string seperator, params string?[] strs) => string.Join(seperator, strs.Where(text => !string.IsNullOrEmpty(text)));

    public static string colorToHex(Color color) => color.ToHex();
    public static Color hexToColor(string hex) => ColorHelper.HexToColor(hex);

    /// <summary>1.000.000</summary>
    public static string formatDollarNumber(long pNumber) =>
        pNumber < 1000 ? NumberText.Of(pNumber) : pNumber.ToString("#,0", CultureInfo.InvariantCulture).Replace(',', '.');

    public static void reverse(StringBuilder sb)
    {
        for (int i = 0, j = sb.Length - 1; i < j; i++, j--) (sb[i], sb[j]) = (sb[j], sb[i]);
    }

    /// <summary>How many intervals are over, and how far the current one has come.</summary>
    public static (int, long) calcModSeconds(long pSecondsInterval, long pSecondsRemain) =>
        pSecondsRemain >= 0 ? (1, pSecondsInterval) : ((int)(-pSecondsRemain / pSecondsInterval) + 1, -pSecondsRemain % pSecondsInterval);

    public static void SeparateStringAndNum(string pStr, out string pNumberPart, out string pStringPart)
    {
        pNumberPart = FirstNumber().Match(pStr).Value;
        pStringPart = pNumberPart.Length == 0 ? pStr : pStr.Replace(pNumberPart, "", StringComparison.Ordinal);
    }

    public static void shuffle<T>(IList<T> list) => World.Current.Random.Shuffle(list);

    /// <summary>Frees memory that nobody uses any more, now and not when the runtime finds the time.</summary>
    public static void CollectGC() => GC.Collect();

    private static string cutDigits(string digits, int maxNum)
    {
        var lead = (digits.Length - 1) % 3 + 1;
        var shown = lead < maxNum ? $"{digits[..lead]}.{digits[lead..maxNum]}" : digits[..lead];
        return shown + BigNumberAlpha.UnitOf(digits.Length);
    }

    [GeneratedRegex(@"[-+]?[0-9]*\.?[0-9]+(?:[eE][-+]?[0-9]+)?")]
    private static partial Regex FirstNumber();
}
