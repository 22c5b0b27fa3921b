/*
 * Wraps one integer of the data tree: addValue and Pay change it first, then onValueChanged saves
 * it and raises a CurrencyChangeEvent with the signed difference.
 */
namespace Varrow.Rules;

/// <summary>An amount in whole numbers.</summary>
public sealed class NumberCurrency(int pCurrencyId, DataGroup pGroup)
{
    private readonly int mCurrencyId = pCurrencyId;

    public IntegerData CurrentValue { get; } = pGroup.addData(new IntegerData(pCurrencyId));

    public void addValue(int pValue)
    {
        if (pValue == 0) return;
        CurrentValue.addValue(pValue);
        onValueChanged(pValue);
    }

    public bool canPay(int pValue) => CurrentValue.getValue() >= pValue;

    public bool Pay(int pValue)
    {
        if (!canPay(pValue)) return false;
        CurrentValue.addValue(-pValue);
        onValueChanged(-pValue);
        return true;
    }

    /// <summary>
    /// With 30 held this adds -30, and listeners hear of -30; with 0 held addValue returns early.
    /// </summary>
    public void ClearValue() => addValue(-CurrentValue.getValue());

    public void onValueChanged(int pAdditionalValue)
    {
        CurrentValue.save();
        TGame.raiseEvent(new CurrencyChangeEvent(mCurrencyId, pAdditionalValue, null));
    }
}
