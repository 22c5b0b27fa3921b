namespace Varrow.Foundation;

/// <summary>A large whole number that lies masked in memory.</summary>
public sealed class ProtectedLong
{
    private int mXorValue = seedValue();
    private long mVirtualValue;

    public ProtectedLong() => setValue(0);

    public static ProtectedLong create() => new();

    public long getValue() => getValue(mVirtualValue, mXorValue);

    public ProtectedLong setValue(long pValue)
    {
        mVirtualValue = setValue(pValue, mXorValue);
        return this;
    }

    public ProtectedLong addValue(long pValue) => setValue(getValue() + pValue);

    public string getSaveString() => $"{NumberText.Of(mXorValue)},{NumberText.Of(mVirtualValue)}";

    /// <summary>False, and nothing taken, when the text is no such value.</summary>
    public bool loadFromString(string pText)
    {
        if (!Mask.TryRead(pText, out var mask, out var masked)) return false;
        mXorValue = mask;
        mVirtualValue = masked;
        return true;
    }

    public static int seedValue() => Mask.Draw();
    public static long getValue(long pMasked, int pMask) => pMasked ^ pMask;
    public static long setValue(long pValue, int pMask) => pValue ^ pMask;
}
