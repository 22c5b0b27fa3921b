/*
 * Splits a text into floats, read the same way in every language setting.
 */
using System.Globalization;

namespace Varrow.Rules;

public static partial class ParserUtils
{
    public static float[] toFloatArray(string text, char separator) =>
        Array.ConvertAll(text.Split(separator), part => float.Parse(part, CultureInfo.InvariantCulture));
}
