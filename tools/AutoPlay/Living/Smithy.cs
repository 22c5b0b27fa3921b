namespace Varrow.AutoPlay;

/// <summary>Copies that nobody needs become something better, once there are crystals to spare beside the next rank's.</summary>
public sealed class Smithy(Ledger ledger) : Place(ledger)
{
    /// <summary>How many elements are worth a piece of the next rarity.</summary>
    private const int Elements = 6;
    private const int Spare = 1500, CopiesToKeep = 3;

    private static BuildingBlacksmithData House => Data.buildingGroup.blacksmithData;
    private static bool HasToSpare => Purse.GetNumberValue(IDs.CURRENCY_CRYSTAL) > Spare + NextRankCost;
    private static int Needed => Math.Min(House.GetCraftSlot(), Elements);

    public override void Look(Visit visit)
    {
        if (!House.IsUnlocked()) return;
        Forge(visit);
        for (var rarity = IDs.RARITY_UNCOMMON; rarity < IDs.RARITY_EPIC; rarity++)
            while (HasToSpare && Break(rarity) && Craft(rarity)) visit.Started++;
    }

    /// <summary>Three copies that nobody wears become the next rarity, which the hero may only wear some weeks later.</summary>
    private void Forge(Visit visit)
    {
        foreach (var gear in Data.equipmentGroup.GetEquipments().FindAll(gear => gear.GetOwner()!.isUnlocked()))
            for (var rarity = IDs.RARITY_UNCOMMON; rarity < IDs.RARITY_LEGENDARY; rarity++)
                while (HasToSpare && gear.GetStockNumber(rarity) > CopiesToKeep && Ledger.Book("gear", () => gear.CraftFromPieces(rarity + 1))) visit.Started++;
    }

    /// <summary>One piece of each kind, as many as are needed to craft.</summary>
    private bool Break(int rarity)
    {
        var missing = Needed - House.GetElementQuantity(rarity);
        if (missing <= 0) return true;
        var spare = Data.equipmentGroup.GetEquipments().FindAll(gear => gear.GetStockNumber(rarity) > (gear.ManualRarityEquipped > rarity ? 0 : CopiesToKeep));
        var broken = spare.Take(Math.Min(missing, House.GetBreakSlot())).ToList();
        return broken.Count == missing && Ledger.Book("smithy", () => House.Break(broken.ConvertAll(gear => gear.getId()), broken.ConvertAll(_ => rarity), broken.ConvertAll(_ => 1)));
    }

    private bool Craft(int rarity) => Ledger.Book("smithy", () => House.Craft(new Dictionary<int, int> { [rarity] = Needed })) != null;
}
