/*
 * Wraps a float in a BigNumberAlpha through its constructor.
 */
namespace Varrow.Foundation;

public static class BigNumberAlphaExtension
{
    public static BigNumberAlpha ToBigNumber(this float value) => new(value);
}
