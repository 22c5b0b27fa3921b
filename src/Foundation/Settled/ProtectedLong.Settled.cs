namespace Varrow.Foundation;

public sealed partial class ProtectedLong
{
    public static ProtectedLong create() => new();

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
}
