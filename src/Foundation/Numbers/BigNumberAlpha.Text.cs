using System.Globalization;

namespace Varrow.Foundation;

public readonly partial struct BigNumberAlpha
{
    private const int FirstLetterLength = 16;
    private const int LettersPerRound = 26;

    /// <summary>All digits of the whole number; the form in which lists store it.</summary>
    public override string ToString() => GetString(true);

    public string GetString(bool pStripDecimal)
    {
        var length = Length();
        if (length <= 3)
        {
            var rounded = Math.Round(readableValue, pStripDecimal ? 0 : 2) + 0.0;     // no "-0"
            return NumberText.Of((float)rounded);
        }
        if (pow > 0) return WholeMantissa() + new string('0', pow);
        if (pStripDecimal) return WholeMantissa();
        var general = NumberText.Of(readableValue);
        return general.Contains('E', StringComparison.Ordinal) ? WholeMantissa() : general;
    }

    /// <summary>At most four digits and a unit: 1.5K, 12.3M, 7AA.</summary>
    public string GetKKKString()
    {
        var length = Length();
        if (length <= 3) return GetString(true);
        var lead = (length - 1) % 3;
        var shown = readableValue * PowersOfTen.At(lead + 1 - valueLength);
        var size = Math.Abs(shown);
        shown = Math.Round(shown, size >= 100 ? 0 : size >= 10 ? 1 : 2);
        return NumberText.Of((float)shown) + UnitOf(length);
    }

    /// <summary>The power of ten of a unit in upper case; 0 for what is none.</summary>
    public static int GetPowFromUnit(string unit) => unit switch
    {
        "K" => 3,
        "M" => 6,
        "B" => 9,
        "T" => 12,
        { Length: > 1 } => 78 * unit.Length + 3 * unit[0] - 336,
        _ => 0,
    };

    /// <summary>The unit of a number with so many digits: K, M, B, T, then AA to ZZ, AAA to ZZZ and so on.</summary>
    internal static string UnitOf(int digits) => digits switch
    {
        < 4 => "",
        < 7 => "K",
        < 10 => "M",
        < 13 => "B",
        < FirstLetterLength => "T",
        _ => new string((char)('A' + (digits - FirstLetterLength) / 3 % LettersPerRound), (digits - FirstLetterLength) / (3 * LettersPerRound) + 2),
    };

    /// <summary>Reads digits, with an exponent if there is one. Empty texts are zero.</summary>
    public static bool TryParse(string? text, out BigNumberAlpha value)
    {
        value = default;
        if (string.IsNullOrEmpty(text)) return true;
        var digits = text.AsSpan();
        var power = 0;
        var exponent = digits.IndexOf('E');
        if (exponent >= 0)
        {
            NumberText.TryInt(digits[(exponent + 1)..], out power);
            digits = digits[..exponent];
        }
        var point = digits.IndexOf('.');
        var wholeLength = point < 0 ? digits.Length : point;
        if (wholeLength > MAX_READ_LENGTH)
        {
            power = Math.Min(power, MAX_POW) + wholeLength - MAX_READ_LENGTH;
            digits = digits[..MAX_READ_LENGTH];
        }
        if (!NumberText.TryFloat(digits, out var mantissa)) return false;
        value = new BigNumberAlpha(mantissa, Math.Clamp(power, -MAX_POW, MAX_POW));
        return true;
    }

    private static BigNumberAlpha Parse(string? text)
    {
        if (!TryParse(text, out var value)) PlatformLog.Error($"Could not convert value {text}");
        return value;
    }

    /// <summary>The mantissa without decimals: seven digits, then zeros.</summary>
    private string WholeMantissa() => ((decimal)readableValue).ToString("0", CultureInfo.InvariantCulture);
}
