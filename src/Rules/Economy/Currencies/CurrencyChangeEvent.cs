namespace Varrow.Rules;

/// <summary>Changes are signed: what was paid is negative.</summary>
public sealed class CurrencyChangeEvent(int pCurrencyId, int pAdditionalValue, BigNumberAlpha? pAdditionalValueBig) : GameEvent
{
    public readonly int currencyId = pCurrencyId;

    /// <summary>Change of a currency of whole numbers, else 0.</summary>
    public readonly int additionalValue = pAdditionalValue;

    /// <summary>Change of a currency of big numbers, else null.</summary>
    public readonly BigNumberAlpha? additionalValueBig = pAdditionalValueBig;
}
