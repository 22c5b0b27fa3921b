/*
 * Keeps a 64-bit number xored with a 32-bit mask; LongData holds its default in one.
 */
namespace Varrow.Foundation;

/// <summary>A large whole number that lies masked in memory.</summary>
public sealed partial class ProtectedLong
{
    private int mXorValue = seedValue();
    private long mVirtualValue;

    public ProtectedLong() => setValue(0);

    public long getValue() => getValue(mVirtualValue, mXorValue);

    public ProtectedLong setValue(long pValue)
    {
        mVirtualValue = setValue(pValue, mXorValue);
        return this;
    }

    public static int seedValue() => Mask.Draw();
    /// <summary>
    /// The mask is widened with its sign here and in setValue alike, so the two xors cancel.
    /// </summary>
    public static long getValue(long pMasked, int pMask) => pMasked ^ pMask;
    public static long setValue(long pValue, int pMask) => pValue ^ pMask;
}
