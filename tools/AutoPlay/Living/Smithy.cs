namespace Varrow.AutoPlay;

/// <summary>Copies that nobody needs become something better, once there are crystals to spare.</summary>
public sealed class Smithy(Ledger ledger) : Place(ledger)
{
    private const int Spare = 1500, CopiesToKeep = 3;

    public override void Look(Visit visit)
    {
        var smithy = Data.buildingGroup.blacksmithData;
        if (!smithy.IsUnlocked() || Purse.GetNumberValue(IDs.CURRENCY_CRYSTAL) < Spare) return;
        for (var rarity = IDs.RARITY_UNCOMMON; rarity < IDs.RARITY_EPIC; rarity++)
        {
            var copies = Data.equipmentGroup.GetEquipments().FindAll(gear => gear.GetStockNumber(rarity) > CopiesToKeep).Take(smithy.GetBreakSlot()).ToList();
            if (copies.Count > 0 && Ledger.Book("smithy", () => smithy.Break(copies.ConvertAll(gear => gear.getId()), copies.ConvertAll(_ => rarity), copies.ConvertAll(_ => 1)))) visit.Started++;
            var elements = new Dictionary<int, int> { [rarity] = Math.Min(smithy.GetCraftSlot(), smithy.GetElementQuantity(rarity)) };
            if (elements[rarity] == smithy.GetCraftSlot() && Ledger.Book("smithy", () => smithy.Craft(elements)) != null) visit.Started++;
        }
    }
}
