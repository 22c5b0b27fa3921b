namespace Varrow.Rules;

/// <summary>What every sheet of things that are bought and used has.</summary>
public class ConsumableItemDefinition : MerchadiseAttributes, IComparable<ConsumableItemDefinition>
{
    public int id { get; init; }

    /// <summary>Where the language has no name, and in reports.</summary>
    public string defaultName { get; init; } = "";

    /// <summary>Paid without its decimals.</summary>
    public float defaultPrice { get; init; }

    /// <summary><see cref="IDs.CURRENCY_REAL"/> for what the store sells.</summary>
    public int currencyId { get; init; }

    /// <summary>By currency, then the cheaper first.</summary>
    public int CompareTo(ConsumableItemDefinition? other)
    {
        if (other == null) return 1;
        var byCurrency = currencyId.CompareTo(other.currencyId);
        if (byCurrency != 0) return byCurrency;
        var byPrice = defaultPrice.CompareTo(other.defaultPrice);
        return byPrice != 0 ? byPrice : id.CompareTo(other.id);
    }
}
