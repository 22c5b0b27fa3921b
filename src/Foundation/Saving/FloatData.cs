namespace Varrow.Foundation;

public sealed partial class FloatData : FunData
{
    private readonly float mDefaulValue;
    private float mValue;

    public FloatData(int id, float pDefault = 0) : base(id) => mDefaulValue = mValue = pDefault;

    public float getValue() => mValue;

    public FloatData setValue(float pValue)
    {
        if (pValue == mValue) return this;
        mValue = pValue;
        setDataChanged(true);
        return this;
    }

    public FloatData addValue(float pValue) => setValue(mValue + pValue);

    public override void loadFromString(string pText)
    {
        if (NumberText.TryFloat(pText, out var value)) setValue(value);
        else reportBadText(pText);
    }

    public override string getSaveString() => NumberText.Of(mValue);
    public override void resetData() => setValue(mDefaulValue);
}
