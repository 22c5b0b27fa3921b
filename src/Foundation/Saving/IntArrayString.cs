namespace Varrow.Foundation;

public sealed class IntArrayString(int id, int pDefault) : ValueArrayString<int>(id, pDefault)
{
    public static IntArrayString create(int id, int pDefault) => new(id, pDefault);

    /// <summary>Removes every element of that value.</summary>
    public void removeValue(int pValue)
    {
        if (listValues().RemoveAll(value => value == pValue) > 0) setDataChanged(true);
    }

    protected override bool parserValue(string pText, out int pValue) => NumberText.TryInt(pText, out pValue);
    protected override string textOf(int pValue) => NumberText.Of(pValue);
}
