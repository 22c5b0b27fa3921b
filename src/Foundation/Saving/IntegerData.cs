namespace Varrow.Foundation;

/// <summary>A saved whole number, masked in memory and in its text: "mask,masked value".</summary>
public sealed partial class IntegerData : FunData
{
    private readonly ProtectedInteger mDefaultValue = new();
    private int mVirtualValue;
    private int mXorValue;

    public IntegerData(int id, int pDefault = 0) : base(id)
    {
        mDefaultValue.setValue(pDefault);
        seedValue(pDefault);
    }

    public int getValue() => mVirtualValue ^ mXorValue;

    public IntegerData setValue(int pValue)
    {
        if (pValue == getValue()) return this;
        seedValue(pValue);
        setDataChanged(true);
        return this;
    }

    /// <summary>Stays at the bound that it reaches.</summary>
    public IntegerData addValue(int pValue) => setValue((int)Math.Clamp((long)getValue() + pValue, int.MinValue, int.MaxValue));

    /// <summary>Takes the value under a new mask without marking a change.</summary>
    public void seedValue(int pValue)
    {
        mXorValue = Mask.Draw();
        mVirtualValue = pValue ^ mXorValue;
    }

    public override void loadFromString(string pText)
    {
        if (Mask.TryRead(pText, out var mask, out var masked) && masked == (int)masked) (mXorValue, mVirtualValue) = (mask, (int)masked);
        else reportBadText(pText);
    }

    public override string getSaveString() => $"{NumberText.Of(mXorValue)},{NumberText.Of(mVirtualValue)}";
    public override void resetData() => setValue(mDefaultValue.getValue());
}
