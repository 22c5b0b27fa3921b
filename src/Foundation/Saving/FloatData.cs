/*
 * Keeps a double inside and narrows it to a float in getValue, which the saved text uses too.
 * Setting, adding and loading meet in keep, which marks a change.
 */
namespace Varrow.Foundation;

/// <summary>A fraction. Sums keep more digits than are saved: to hours in 32 bits, a frame adds nothing.</summary>
public sealed partial class FloatData : FunData
{
    private readonly float mDefaulValue;
    private double mValue;

    public FloatData(int id, float pDefault = 0) : base(id) => mValue = mDefaulValue = pDefault;

    public float getValue() => (float)mValue;
    public FloatData setValue(float pValue) => keep(pValue);
    /// <summary>
    /// Near 100000 neighbouring floats lie about 0.008 apart, so a step of 0.001 would be lost in a
    /// float sum; the double keeps it.
    /// </summary>
    public FloatData addValue(float pValue) => keep(mValue + pValue);

    public override void loadFromString(string pText)
    {
        if (NumberText.TryFloat(pText, out var value)) setValue(value);
        else reportBadText(pText);
    }

    public override string getSaveString() => NumberText.Of(getValue());
    public override void resetData() => setValue(mDefaulValue);

    private FloatData keep(double pValue)
    {
        if (pValue == mValue) return this;
        mValue = pValue;
        setDataChanged(true);
        return this;
    }
}
