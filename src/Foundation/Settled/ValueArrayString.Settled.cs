/*
 * Removes by index and copies between lists, marking the data as changed. An index out of range is
 * ignored and marks nothing.
 */
namespace Varrow.Foundation;

public abstract partial class ValueArrayString<T>
{
    public void removeValueAt(int pIndex)
    {
        if (pIndex < 0 || pIndex >= mValueList.Count) return;
        mValueList.RemoveAt(pIndex);
        setDataChanged(true);
    }

    public void copy(ValueArrayString<T> pOther)
    {
        // Clearing first would empty the source as well if both were the same object.
        if (pOther != this)
        {
            mValueList.Clear();
            mValueList.AddRange(pOther.mValueList);
        }
        setDataChanged(true);
    }
}
