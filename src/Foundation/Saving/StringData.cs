namespace Varrow.Foundation;

/// <summary>A saved text. An empty one is not loaded again: the next run starts with the default.</summary>
public sealed partial class StringData : FunData
{
    private readonly string? mDefaultValue;
    private string? mValue;

    public StringData(int id, string? pDefault = "") : base(id) => mDefaultValue = mValue = pDefault;

    public string? getValue() => mValue;

    public StringData setValue(string? pValue)
    {
        if (mValue != null && string.Equals(mValue, pValue, StringComparison.Ordinal)) return this;
        mValue = pValue;
        setDataChanged(true);
        return this;
    }

    public override void loadFromString(string pText) => setValue(pText);
    public override string? getSaveString() => mValue;
    public override void resetData() => setValue(mDefaultValue);
}
