/*
 * Keeps a float as two masked longs, the whole part and the ten-thousandths, so 3.25 is held as 3
 * and 2500. setValue splits the number through its text, getValue joins the halves, and the save
 * string carries both with a semicolon between.
 */
using System.Globalization;

namespace Varrow.Foundation;

/// <summary>A number kept to four decimals, its whole part and its fraction masked.</summary>
public sealed class ProtectedFloat
{
    private const int Fractions = 10000;

    private readonly ProtectedLong mMainPart = new();
    private readonly ProtectedLong mSubPart = new();

    public static ProtectedFloat create() => new();

    public float getValue() => mMainPart.getValue() + mSubPart.getValue() / (float)Fractions;

    public ProtectedFloat setValue(float pValue)
    {
        var digits = pValue.ToString("0.0000", CultureInfo.InvariantCulture);
        // The point and four decimals take five characters: "12.3456" has length 7, so the point
        // is at 2.
        var point = digits.Length - 5;
        if (!NumberText.TryLong(digits.AsSpan(0, point), out var main) || !NumberText.TryLong(digits.AsSpan(point + 1), out var sub)) return this;
        mMainPart.setValue(main);
        mSubPart.setValue(pValue < 0 ? -sub : sub);     // the sign of -0.5 is nowhere else
        return this;
    }

    public ProtectedFloat addValue(float pValue) => setValue(getValue() + pValue);

    public string getSaveString() => $"{mMainPart.getSaveString()};{mSubPart.getSaveString()}";

    public bool loadFromString(string pText)
    {
        var parts = pText.Split(';');
        // Tests the second half before the first is taken, so a bad half leaves the number as it
        // was.
        if (parts.Length != 2 || !Mask.TryRead(parts[1], out _, out _)) return false;
        return mMainPart.loadFromString(parts[0]) && mSubPart.loadFromString(parts[1]);
    }
}
