/*
 * Supplies the element parsing and formatting that ValueArrayString needs to save a list of
 * BigNumberAlpha.
 */
namespace Varrow.Foundation;

public sealed class BigNumberArrayString(int id, BigNumberAlpha pDefault) : ValueArrayString<BigNumberAlpha>(id, pDefault)
{
    public static BigNumberArrayString create(int id, BigNumberAlpha pDefault) => new(id, pDefault);

    /// <summary>
    /// One false answer makes loadFromString drop the whole text.
    /// </summary>
    protected override bool parserValue(string pText, out BigNumberAlpha pValue) => BigNumberAlpha.TryParse(pText, out pValue);
    protected override string textOf(BigNumberAlpha pValue) => pValue.ToString();
}
