namespace Varrow.AutoPlay;

/// <summary>Somewhere at home where the player looks after things.</summary>
public abstract class Place(Ledger ledger)
{
    protected Ledger Ledger => ledger;
    protected static GameData Data => GameData.getInstance();
    protected static CurrencyGroup Purse => Data.currencyGroup;

    /// <summary>Half of a mythical slot's price is there, or a fifth for whoever knows what one is worth: the rest of his gems goes the same way.</summary>
    protected static bool IsCloseToSlot =>
        !Data.artifactGroup.IsMaxSlot(true) && Purse.GetNumberValue(IDs.CURRENCY_GEM) > Data.artifactGroup.GetNewSlotCost(true) / (Data.artifactGroup.totalMythicalSlots > 0 ? 5 : 2);

    /// <summary>Crystals that he keeps for the hero who rises next; 0 once nobody can.</summary>
    protected static int NextRankCost => Data.heroesGroup.getUnlockedHeroes().Where(hero => !hero.IsMaxRank()).Select(hero => hero.GetRankUpCost()).DefaultIfEmpty().Min();

    public abstract void Look(Visit visit);
}
