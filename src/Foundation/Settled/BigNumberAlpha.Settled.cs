/*
 * Offers constants, factories and named methods that forward to the constructors, operators and
 * instance Pow. The struct is readonly, so each arithmetic method returns a new value and leaves
 * its operands unchanged; a caller must keep the result.
 */
namespace Varrow.Foundation;

public readonly partial struct BigNumberAlpha
{
    public static readonly BigNumberAlpha Two = new(2);

    public static readonly BigNumberAlpha Ten = new(10);

    public static BigNumberAlpha Create(float v) => new(v);

    public static BigNumberAlpha Create(long v) => new(v);

    public BigNumberAlpha Add(BigNumberAlpha n) => this + n;

    public BigNumberAlpha Subtract(BigNumberAlpha n) => this - n;

    public BigNumberAlpha Multiply(BigNumberAlpha n) => this * n;

    public BigNumberAlpha Divide(BigNumberAlpha n) => this / n;

    public static BigNumberAlpha Pow(BigNumberAlpha a, float h) => a.Pow(h);

    public bool GreaterThan(BigNumberAlpha n) => this > n;
}
