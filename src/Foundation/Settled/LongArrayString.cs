/*
 * Binds the generic value list to long by supplying its parsing and its text form, both through
 * NumberText.
 */
namespace Varrow.Foundation;

public sealed class LongArrayString(int id, long pDefault) : ValueArrayString<long>(id, pDefault)
{
    public static LongArrayString create(int id, long pDefault) => new(id, pDefault);

    protected override bool parserValue(string pText, out long pValue) => NumberText.TryLong(pText, out pValue);
    protected override string textOf(long pValue) => NumberText.Of(pValue);
}
