namespace Varrow.Foundation;

/// <summary>A saved number kept to four decimals and masked.</summary>
public sealed class ProtectedFloatData : FunData
{
    private readonly ProtectedFloat mProtectedFloat = new();
    private readonly float mDefaulValue;

    public ProtectedFloatData(int id, float pDefault = 0) : base(id)
    {
        mDefaulValue = pDefault;
        mProtectedFloat.setValue(pDefault);
    }

    public static ProtectedFloatData create(int id, float pDefault = 0) => new(id, pDefault);

    public float getValue() => mProtectedFloat.getValue();

    /// <summary>Marks a change also when the value is the same.</summary>
    public ProtectedFloatData setValue(float pValue)
    {
        mProtectedFloat.setValue(pValue);
        setDataChanged(true);
        return this;
    }

    public ProtectedFloatData addValue(float pValue) => setValue(getValue() + pValue);

    /// <summary>A node of the same id, key and default; it starts at the default.</summary>
    public ProtectedFloatData copy()
    {
        var made = new ProtectedFloatData(getId(), mDefaulValue);
        if (getKey() is { } key) made.setKey(key);
        return made;
    }

    public override void loadFromString(string pText)
    {
        if (!mProtectedFloat.loadFromString(pText)) reportBadText(pText);
    }

    public override string getSaveString() => mProtectedFloat.getSaveString();
    public override void resetData() => setValue(mDefaulValue);
}
