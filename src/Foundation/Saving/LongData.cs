/*
 * Holds a 64-bit number as a masked value and its mask, whose xor gives the number back. A change
 * draws a new mask, and the saved text carries both parts, so that a load can restore them
 * directly.
 */
namespace Varrow.Foundation;

/// <summary>A saved large whole number, masked like <see cref="IntegerData"/>.</summary>
public sealed partial class LongData : FunData
{
    private readonly ProtectedLong mDefaultValue = new();
    private long mVirtualValue;
    private int mXorValue;

    public LongData(int id, long pDefault = 0) : base(id)
    {
        mDefaultValue.setValue(pDefault);
        seedValue(pDefault);
    }

    public long getValue() => mVirtualValue ^ mXorValue;

    public LongData setValue(long pValue)
    {
        if (pValue == getValue()) return this;
        seedValue(pValue);
        setDataChanged(true);
        return this;
    }

    public LongData addValue(long pValue) => setValue(getValue() + pValue);

    /// <summary>Takes the value under a new mask without marking a change.</summary>
    public void seedValue(long pValue)
    {
        mXorValue = Mask.Draw();
        // With mask 12 the value 5 is kept as 9, and 9 ^ 12 gives 5 again.
        mVirtualValue = pValue ^ mXorValue;
    }

    public override void loadFromString(string pText)
    {
        // Goes past setValue, so that loading marks no change.
        if (Mask.TryRead(pText, out var mask, out var masked)) (mXorValue, mVirtualValue) = (mask, masked);
        else reportBadText(pText);
    }

    public override string getSaveString() => $"{NumberText.Of(mXorValue)},{NumberText.Of(mVirtualValue)}";
    public override void resetData() => setValue(mDefaultValue.getValue());
}
