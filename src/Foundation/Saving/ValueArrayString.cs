namespace Varrow.Foundation;

/// <summary>A saved list of values in one comma-joined text. An emptied list is not loaded again: it starts as constructed.</summary>
public abstract partial class ValueArrayString<T>(int id, T pDefault) : FunData(id)
{
    private readonly List<T> mValueList = [];
    private readonly T mDefaultValue = pDefault;

    public int getIndexOf(T pValue) => mValueList.IndexOf(pValue);

    /// <summary>The default outside the list.</summary>
    public T getValueAt(int pIndex) => pIndex >= 0 && pIndex < mValueList.Count ? mValueList[pIndex] : mDefaultValue;

    /// <summary>Beyond the end, the gap is filled with the default.</summary>
    public void setValueAt(int pIndex, T pValue)
    {
        if (pIndex < 0) return;
        if (pIndex < mValueList.Count) mValueList[pIndex] = pValue;
        else
        {
            while (mValueList.Count < pIndex) mValueList.Add(mDefaultValue);
            mValueList.Add(pValue);
        }
        setDataChanged(true);
    }

    public ValueArrayString<T> addValue(T pValue)
    {
        mValueList.Add(pValue);
        setDataChanged(true);
        return this;
    }

    public ValueArrayString<T> clearValue()
    {
        mValueList.Clear();
        setDataChanged(true);
        return this;
    }

    public bool containValue(T pValue) => mValueList.Contains(pValue);
    public int getTotalValues() => mValueList.Count;

    /// <summary>The live list, for reading.</summary>
    public List<T> listValues() => mValueList;

    public override void deleteData()
    {
        clearValue();
        base.deleteData();
    }

    public override void loadFromString(string pText)
    {
        if (string.IsNullOrEmpty(pText)) return;
        var loaded = new List<T>();
        foreach (var part in pText.Split(','))
        {
            if (!parserValue(part, out var value))
            {
                reportBadText(pText);
                return;
            }
            loaded.Add(value);
        }
        mValueList.Clear();
        mValueList.AddRange(loaded);
    }

    public override string getSaveString() => string.Join(',', mValueList.Select(textOf));
    public override void resetData() => clearValue();

    /// <summary>One element from its text; false when it is none.</summary>
    protected abstract bool parserValue(string pText, out T pValue);
    protected abstract string textOf(T pValue);
}
