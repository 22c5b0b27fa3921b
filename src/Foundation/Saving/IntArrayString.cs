/*
 * Tells a value array how to read one whole number from text and write it back, both through
 * NumberText.
 */
namespace Varrow.Foundation;

public sealed partial class IntArrayString(int id, int pDefault) : ValueArrayString<int>(id, pDefault)
{
    protected override bool parserValue(string pText, out int pValue) => NumberText.TryInt(pText, out pValue);
    protected override string textOf(int pValue) => NumberText.Of(pValue);
}
