/*
 * Empties the chests, then spends on offers and deals, each within its own limit. Look asks for
 * the limit again before each purchase, since the one before has changed the purse. Claims go
 * through Ledger.Receive, which throws when the purse does not match what was given and paid.
 */
namespace Varrow.AutoPlay;

/// <summary>Free chests, good offers, and deals for what lies about.</summary>
public sealed class Market(Ledger ledger) : Place(ledger)
{
    /// <summary>How many times its price the purse must hold before an offer is taken; more while the player saves for a mythical slot.</summary>
    private const int Wealthy = 3, Saving = 8;

    private static bool SavesForSlot => !Data.artifactGroup.IsMaxSlot(true);

    public override void Look(Visit visit)
    {
        foreach (var chest in Data.shopItemGroup.GetChests())
            while (chest.stockNumber > 0 || Data.shopItemGroup.Unlocked && chest.IsFreeNow())
            {
                Ledger.Receive("chests", chest.Claim);
                visit.Collected++;
            }
        if (!Data.shopItemGroup.Unlocked) return;
        foreach (var offer in Data.shopItemGroup.GetBundles(true))
            if (!IsCloseToSlot && Has(offer, SavesForSlot ? Saving : Wealthy)) Buy("offers", offer, visit);
        foreach (var deal in Data.shopItemGroup.GetFlashPacks(true))
            if (HasToSpare(deal)) Buy("deals", deal, visit);
    }

    /// <summary>
    /// Never for real money. At a price of 100 the purse must hold 300, or 800 while a mythical
    /// slot is still to be bought.
    /// </summary>
    private static bool Has(PackData pack, int times) =>
        pack.baseData.currencyId != IDs.CURRENCY_REAL && Purse.GetNumberValue(pack.baseData.currencyId) >= pack.baseData.defaultPrice * times;

    private static bool HasToSpare(PackData pack)
    {
        // What must be left after paying. Infinity rules out all other currencies, and gems too
        // while he saves for a slot.
        var kept = pack.baseData.currencyId switch
        {
            IDs.CURRENCY_BRICK => (Tower.FindNext(Data.buildingGroup.GetBuildings())?.GetUpgradeCost() ?? 0) * 1.2f,
            IDs.CURRENCY_CRYSTAL => 500 + NextRankCost,
            IDs.CURRENCY_FOOD => 1500,
            IDs.CURRENCY_GEM when !SavesForSlot => 600,
            _ => float.PositiveInfinity,
        };
        return Purse.GetNumberValue(pack.baseData.currencyId) > kept + pack.baseData.defaultPrice;
    }

    private void Buy(string name, PackData pack, Visit visit)
    {
        if (!pack.CanBuyOrUse()) return;
        Ledger.Receive(name, pack.Claim, pack.baseData.currencyId, (int)pack.baseData.defaultPrice);
        visit.Started++;
    }
}
