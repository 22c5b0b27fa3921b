namespace Varrow.Foundation;

/// <summary>A saved big number: its mantissa and its power of ten in two leaves.</summary>
public sealed class BigNumberData : DataGroup
{
    private readonly FloatData mReadable;
    private readonly IntegerData mPow;

    public BigNumberData(int id) : base(id)
    {
        mReadable = addData(new FloatData(0));
        mPow = addData(new IntegerData(1));
    }

    public BigNumberAlpha GetValue() => new(mReadable.getValue(), mPow.getValue());

    public void SetValue(BigNumberAlpha pValue)
    {
        mReadable.setValue(pValue.readableValue);
        mPow.setValue(pValue.pow);
    }

    public void AddValue(BigNumberAlpha pValue) => SetValue(GetValue() + pValue);
}
