/*
 * Holds a number as mantissa times a power of ten, with zero as the default value. Sums and
 * products go through Of, which brings the mantissa back into form; the constructor itself checks
 * nothing.
 */
namespace Varrow.Benchmarks;

/// <summary>The usual way to hold unbounded numbers, to measure against: a mantissa from 1 to 10 and an exponent, kept in form with a logarithm.</summary>
public readonly struct LogNumber(double mantissa, long exponent) : IComparable<LogNumber>
{
    private const int Digits = 17;

    public readonly double Mantissa = mantissa;
    public readonly long Exponent = exponent;

    public static LogNumber Of(double mantissa, long exponent)
    {
        if (mantissa is >= 1 and < 10) return new(mantissa, exponent);
        // Zero has no logarithm, so it leaves here, and NaN and infinity become zero with it.
        if (mantissa == 0 || !double.IsFinite(mantissa)) return default;
        // Floor also serves small values: 25 gives shift 1 and mantissa 2.5, 0.05 gives shift -2
        // and mantissa 5.
        var shift = (int)Math.Floor(Math.Log10(Math.Abs(mantissa)));
        return new(mantissa / Math.Pow(10, shift), exponent + shift);
    }

    public static LogNumber operator +(LogNumber a, LogNumber b)
    {
        if (a.Mantissa == 0) return b;
        if (b.Mantissa == 0) return a;
        if (a.Exponent < b.Exponent) (a, b) = (b, a);
        // Beyond 17 powers of ten the smaller number is lost in a double's precision.
        if (a.Exponent - b.Exponent > Digits) return a;
        return Of(a.Mantissa + b.Mantissa * Math.Pow(10, b.Exponent - a.Exponent), a.Exponent);
    }

    public static LogNumber operator *(LogNumber a, LogNumber b) => Of(a.Mantissa * b.Mantissa, a.Exponent + b.Exponent);

    public int CompareTo(LogNumber other)
    {
        if (Mantissa == 0 || other.Mantissa == 0 || Mantissa > 0 != other.Mantissa > 0 || Exponent == other.Exponent) return Mantissa.CompareTo(other.Mantissa);
        // Below zero the larger exponent is the smaller number: -2e5 comes before -3e3.
        return Mantissa > 0 ? Exponent.CompareTo(other.Exponent) : other.Exponent.CompareTo(Exponent);
    }
}
