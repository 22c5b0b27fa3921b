/*
 * Keeps a whole number xored with a mask that is drawn once per object and stays the same for its
 * lifetime.
 */
namespace Varrow.Foundation;

/// <summary>A whole number that lies masked in memory.</summary>
public sealed partial class ProtectedInteger
{
    private readonly int mXorValue = seedValue();
    private int mVirtualValue;

    /// <summary>
    /// Stores a masked 0; an untouched field would read back as the mask itself.
    /// </summary>
    public ProtectedInteger() => setValue(0);

    public int getValue() => getValue(mVirtualValue, mXorValue);

    public ProtectedInteger setValue(int pValue)
    {
        mVirtualValue = setValue(pValue, mXorValue);
        return this;
    }

    public static int seedValue() => Mask.Draw();
    public static int getValue(int pMasked, int pMask) => pMasked ^ pMask;
    public static int setValue(int pValue, int pMask) => pValue ^ pMask;
}
