/*
 * Tells a value array how to read one float from text and write it back, both through NumberText.
 */
namespace Varrow.Foundation;

public sealed partial class FloatArrayString(int id, float pDefault) : ValueArrayString<float>(id, pDefault)
{
    protected override bool parserValue(string pText, out float pValue) => NumberText.TryFloat(pText, out pValue);
    protected override string textOf(float pValue) => NumberText.Of(pValue);
}
