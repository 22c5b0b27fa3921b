namespace Varrow.Rules;

/// <summary>An amount without bounds, saved as its digits.</summary>
public sealed class BigNumberCurrency(int pCurrencyId)
{
    private readonly int mCurrencyId = pCurrencyId;

    /// <summary>Where it hangs in no tree, the amount lasts for the run only.</summary>
    public StringData mValueString { get; } = new(pCurrencyId, "0");
    public BigNumberAlpha CurrentValue { get; private set; }

    public void addValue(BigNumberAlpha pValue)
    {
        if (pValue == BigNumberAlpha.Zero) return;
        CurrentValue += pValue;
        onValueChanged(pValue);
    }

    /// <summary>What is shown can be paid, though a part of the last coin may be missing.</summary>
    public bool canPay(BigNumberAlpha pValue) => CurrentValue.Round() >= pValue;

    public bool Pay(BigNumberAlpha pValue)
    {
        if (!canPay(pValue)) return false;
        CurrentValue = BigNumberAlpha.Max(CurrentValue - pValue, BigNumberAlpha.Zero);
        onValueChanged(-pValue);
        return true;
    }

    public void ClearValue() => addValue(-CurrentValue);
    public void load() => CurrentValue = BigNumberAlpha.Create(mValueString.getValue());
    public void resetData() => load();

    public void onValueChanged(BigNumberAlpha pAdditionalValue)
    {
        mValueString.setValue(CurrentValue.GetString(true));
        mValueString.save();
        TGame.raiseEvent(new CurrencyChangeEvent(mCurrencyId, 0, pAdditionalValue));
    }
}
