using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Varrow.Foundation;

public static partial class Utils
{
    /// <summary>Digits before the point.</summary>
    public static int GetLength(float pNumber) => pNumber == 0 ? 1 : (int)Math.Floor(Math.Log10(Math.Abs(pNumber))) + 1;

    public static string colorToHex(Color color) => color.ToHex();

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

    /// <summary>Frees memory that nobody uses any more, now and not when the runtime finds the time.</summary>
    public static void CollectGC() => GC.Collect();

    [GeneratedRegex(@"[-+]?[0-9]*\.?[0-9]+(?:[eE][-+]?[0-9]+)?")]
    private static partial Regex FirstNumber();
}
