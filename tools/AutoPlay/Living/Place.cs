namespace Varrow.AutoPlay;

/// <summary>Somewhere at home where the player looks after things.</summary>
public abstract class Place(Ledger ledger)
{
    protected Ledger Ledger => ledger;
    protected static GameData Data => GameData.getInstance();
    protected static CurrencyGroup Purse => Data.currencyGroup;

    public abstract void Look(Visit visit);
}
