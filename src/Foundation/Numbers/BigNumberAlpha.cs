using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Varrow.Foundation;

/// <summary>
/// A number without bounds: a mantissa of about seven digits times a power of ten. It is brought to one normal form after
/// every operation: a power of 0 and a mantissa below 10^12, or a mantissa of exactly twelve whole digits.
/// The value never changes; operations answer the result.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly partial struct BigNumberAlpha : IComparable<BigNumberAlpha>, IEquatable<BigNumberAlpha>,
    IComparisonOperators<BigNumberAlpha, BigNumberAlpha, bool>
{
    public const int MAX_READ_LENGTH = 12;
    public const float MAX_READ_VALUE = 999999999999f;

    /// <summary>Nothing in the game comes near; it keeps powers from overflowing.</summary>
    public const int MAX_POW = 1_000_000;

    private const float MinScaled = MAX_READ_VALUE / 10;

    /// <summary>Beyond it the smaller number is less than half of the larger one's last binary digit.</summary>
    private const int LargestGap = 8;

    public static readonly BigNumberAlpha Zero = new(0);
    public static readonly BigNumberAlpha One = new(1);
    public static readonly BigNumberAlpha OneHundred = new(100);

    // Mantissa first: Order reads both as one 64-bit number.
    public readonly float readableValue;
    public readonly int pow;

    public BigNumberAlpha(int v) : this((double)v, 0) { }
    public BigNumberAlpha(long v) : this((double)v, 0) { }
    public BigNumberAlpha(float v) : this((double)v, 0) { }
    public BigNumberAlpha(double v) : this(v, 0) { }
    public BigNumberAlpha(decimal v) : this((double)v, 0) { }
    public BigNumberAlpha(float mantissa, int pow) : this((double)mantissa, pow) { }
    public BigNumberAlpha(float v, string unit) : this((double)v, GetPowFromUnit(unit.ToUpperInvariant())) { }
    public BigNumberAlpha(string? text) => this = Parse(text);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private BigNumberAlpha(double mantissa, int pow)
    {
        var value = (float)mantissa;
        var size = MathF.Abs(value);
        if (size < MAX_READ_VALUE && (pow == 0 || pow > 0 && size >= MinScaled && pow <= MAX_POW))
        {
            readableValue = value;
            this.pow = pow;
        }
        else this = Normalise(mantissa, pow);
    }

    /// <summary>Takes a mantissa and power that are in normal form.</summary>
    private BigNumberAlpha(float mantissa, int pow, bool isNormal)
    {
        readableValue = mantissa;
        this.pow = pow;
    }

    public static BigNumberAlpha Create(int v) => new(v);
    public static BigNumberAlpha Create(string? text) => new(text);

    public static implicit operator BigNumberAlpha(int v) => new(v);
    public static implicit operator BigNumberAlpha(long v) => new(v);
    public static implicit operator BigNumberAlpha(float v) => new(v);
    public static implicit operator BigNumberAlpha(double v) => new(v);

    /// <summary>Digits of the mantissa's whole part; 0 or less below 1, and 1 for zero.</summary>
    public int valueLength => PowersOfTen.DigitsOf(readableValue);

    /// <summary>Digits of the whole part of the value, if it is 1 or more.</summary>
    public int Length() => pow + valueLength;

    public bool HasValue() => readableValue > 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static BigNumberAlpha operator +(BigNumberAlpha a, BigNumberAlpha b) =>
        a.pow == b.pow ? new((double)a.readableValue + b.readableValue, a.pow) : AddScaled(a, b);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static BigNumberAlpha operator -(BigNumberAlpha a, BigNumberAlpha b) =>
        a.pow == b.pow ? new((double)a.readableValue - b.readableValue, a.pow) : AddScaled(a, -b);

    public static BigNumberAlpha operator -(BigNumberAlpha a) => new(-a.readableValue, a.pow, isNormal: true);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static BigNumberAlpha operator *(BigNumberAlpha a, BigNumberAlpha b) =>
        new((double)a.readableValue * b.readableValue, a.pow + b.pow);

    /// <summary>Division by zero is reported and changes nothing.</summary>
    public static BigNumberAlpha operator /(BigNumberAlpha a, BigNumberAlpha b)
    {
        if (a.readableValue == 0) return a;
        if (b.readableValue != 0) return new((double)a.readableValue / b.readableValue, a.pow - b.pow);
        PlatformLog.Error("Could not divide to Zero!");
        return a;
    }

    public BigNumberAlpha Pow(float h)
    {
        if (h == 1) return this;
        if (h == 0) return One;
        if (readableValue == 0) return h > 0 ? Zero : One / Zero;
        var power = Math.Clamp((Math.Log10(Math.Abs(readableValue)) + pow) * h, -MAX_POW, MAX_POW);
        var whole = Math.Floor(power);
        var mantissa = Math.Pow(10, power - whole);
        var isOdd = (long)Math.Abs(h) % 2 != 0;
        return new BigNumberAlpha(readableValue < 0 && isOdd ? -mantissa : mantissa, (int)whole);
    }

    /// <summary>The nearest whole number: what is shown is then also what is paid.</summary>
    public BigNumberAlpha Round() => pow > 0 ? this : new(MathF.Round(readableValue));

    public static BigNumberAlpha Max(BigNumberAlpha a, BigNumberAlpha b) => a > b ? a : b;

    public int CompareTo(BigNumberAlpha other) => Order.CompareTo(other.Order);
    public bool Equals(BigNumberAlpha other) => Order == other.Order;
    public override bool Equals(object? obj) => obj is BigNumberAlpha other && Equals(other);
    public override int GetHashCode() => Order.GetHashCode();

    public static bool operator >(BigNumberAlpha a, BigNumberAlpha b) => a.Order > b.Order;
    public static bool operator <(BigNumberAlpha a, BigNumberAlpha b) => a.Order < b.Order;
    public static bool operator >=(BigNumberAlpha a, BigNumberAlpha b) => a.Order >= b.Order;
    public static bool operator <=(BigNumberAlpha a, BigNumberAlpha b) => a.Order <= b.Order;
    public static bool operator ==(BigNumberAlpha a, BigNumberAlpha b) => a.Order == b.Order;
    public static bool operator !=(BigNumberAlpha a, BigNumberAlpha b) => a.Order != b.Order;

    /// <summary>The value cut to a whole number; 0 or the largest one, with a line in the log, when it does not fit.</summary>
    public int ToInt()
    {
        if (pow > 0)
        {
            PlatformLog.Error($"Value is invalid, can not be Integer! {this}");
            return int.MaxValue;
        }
        if (readableValue <= 2147483648f) return (int)readableValue;
        PlatformLog.Error("Value is too big that can not be Integer!");
        return 0;
    }

    public long ToLong()
    {
        if (pow == 0) return (long)readableValue;
        var digits = ToString();
        if (NumberText.TryLong(digits, out var value)) return value;
        PlatformLog.Error($"Value is invalid, can not be Integer! {digits}");
        return long.MaxValue;
    }

    /// <summary>
    /// A whole number that sorts like the value. The bits of positive floats sort like the floats, and the power stands above them.
    /// </summary>
    private long Order
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var bits = Unsafe.BitCast<BigNumberAlpha, long>(this);
            long sign = (int)bits >> 31;
            return ((bits & ~0x80000000L) ^ sign) - sign;
        }
    }

    private static BigNumberAlpha AddScaled(BigNumberAlpha a, BigNumberAlpha b)
    {
        if (b.readableValue == 0) return a;
        if (a.readableValue == 0) return b;
        if (a.pow < b.pow) (a, b) = (b, a);
        if (a.pow - b.pow > LargestGap) return a;
        return new(a.readableValue + b.readableValue * PowersOfTen.At(b.pow - a.pow), a.pow);
    }

    private static BigNumberAlpha Normalise(double mantissa, int pow)
    {
        if (!double.IsFinite(mantissa))
        {
            NonFiniteNotice.Report();
            return default;
        }
        if (mantissa == 0) return default;
        var shift = Math.Max(PowersOfTen.WholeDigitsOf(Math.Abs(mantissa)) - MAX_READ_LENGTH, -pow);
        pow += shift;
        var value = (float)(mantissa * PowersOfTen.At(-shift));
        if (MathF.Abs(value) >= MAX_READ_VALUE)       // rounded up to the next power of ten
        {
            value = MathF.CopySign(MinScaled, value);
            pow++;
        }
        if (pow > MAX_POW) return new(MathF.CopySign(MAX_READ_VALUE, value), MAX_POW, isNormal: true);
        return new(value, value == 0 ? 0 : pow, isNormal: true);
    }
}
