/*
 * Holds one saved flag and writes it as "1" or "0".
 */
namespace Varrow.Foundation;

public sealed partial class BoolData : FunData
{
    private readonly bool mDefaultValue;
    private bool mValue;

    public BoolData(int id, bool pDefault = false) : base(id) => mDefaultValue = mValue = pDefault;

    public bool getValue() => mValue;

    public BoolData setValue(bool pValue)
    {
        if (pValue == mValue) return this;
        mValue = pValue;
        setDataChanged(true);
        return this;
    }

    public override void loadFromString(string pText)
    {
        // Any whole number but 0 counts as true. The value goes in through setValue, so one that
        // differs from the current value marks the node as changed.
        if (NumberText.TryInt(pText, out var value)) setValue(value != 0);
        else reportBadText(pText);
    }

    public override string getSaveString() => mValue ? "1" : "0";
    public override void resetData() => setValue(mDefaultValue);
}
