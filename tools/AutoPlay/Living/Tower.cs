namespace Varrow.AutoPlay;

/// <summary>The buildings: loads and hidden gifts to take, and always something to build.</summary>
public sealed class Tower(Ledger ledger) : Place(ledger)
{
    /// <summary>How many times the price of another building the tavern may cost: heroes wait for it.</summary>
    private const float TavernIsWorth = 1.6f;

    private int ranks;

    public override void Look(Visit visit)
    {
        var buildings = Data.buildingGroup.GetBuildings();
        if (ranks > 0) visit.Finished += buildings.Sum(building => building.rank) - ranks;
        Mine(visit);
        if (Data.buildingGroup.HasGift())
            visit.Collected += Ledger.Receive("hidden gifts", () => Data.buildingGroup.TakeGift(IDs.BUILDING_THRONE) is { } gift ? [gift] : null).Count;
        if (FindNext(buildings) is { } next && Ledger.Book("buildings", next.Upgrade)) visit.Started++;
        ranks = buildings.Sum(building => building.rank);
    }

    /// <summary>The cheapest that is allowed. He saves for it.</summary>
    public static BuildingData? FindNext(IEnumerable<BuildingData> buildings) => buildings
        .Where(building => building.IsUnlocked() && !building.IsMaxRank() && building.GetNextUpgradeRequirement().TrueForAll(required => required.IsMet))
        .MinBy(building => building.GetUpgradeCost() / (building is BuildingTavernData ? TavernIsWorth : 1));

    private void Mine(Visit visit)
    {
        var mine = Data.buildingGroup.mineData;
        foreach (var type in BuildingMineData.MINE_TYPES)
            if (mine.CanCollect(type) && Ledger.Book("mine", () => mine.CollectMinedResource(type)) > 0) visit.Collected++;
    }
}
