/*
 * Builds integer lists and strips a value from them, marking the data as changed only when
 * something was removed.
 */
namespace Varrow.Foundation;

public sealed partial class IntArrayString
{
    public static IntArrayString create(int id, int pDefault) => new(id, pDefault);

    /// <summary>Removes every element of that value.</summary>
    public void removeValue(int pValue)
    {
        if (listValues().RemoveAll(value => value == pValue) > 0) setDataChanged(true);
    }
}
