namespace Varrow.Rules;

/// <summary>All gear.</summary>
public sealed class EquipmentGroup : DataGroup
{
    public const string FILE_PATH = "Data/Equipment";

    private readonly DataGroup mEquipmentGroup;

    /// <summary>By hero, in the order of the slots.</summary>
    private readonly Dictionary<int, List<EquipmentData>> mEquipmentsDict;

    public EquipmentGroup(int pId) : base(pId)
    {
        mEquipmentGroup = addData(new DataGroup(0));
        var all = new List<EquipmentData>();
        ParserUtils.parser<EquipmentDefinition>(FILE_PATH, gear => all.Add(mEquipmentGroup.addData(new EquipmentData(gear.ID, gear))));
        mEquipmentsDict = all.GroupBy(gear => gear.baseData.HeroId).ToDictionary(hero => hero.Key, hero => hero.Order().ToList());
    }

    /// <summary>Null for a hero without gear.</summary>
    public List<EquipmentData>? GetEquipments(int pHeroId) => mEquipmentsDict.GetValueOrDefault(pHeroId);

    /// <summary>A new list, hero by hero.</summary>
    public List<EquipmentData> GetEquipments() => [.. mEquipmentsDict.Values.SelectMany(gears => gears)];
    public EquipmentData? GetEquipment(int pId) => mEquipmentGroup.getDataById<EquipmentData>(pId);

    /// <summary>Null when there is none to choose from.</summary>
    public EquipmentData? GetRandom(bool pOnlyUnlockedHero)
    {
        var gears = GetEquipments();
        if (pOnlyUnlockedHero) gears.RemoveAll(gear => gear.GetOwner()?.isUnlocked() != true);
        return gears.Random(out _);
    }

    /// <summary>What can be broken up: a row for each rarity above common that is in stock.</summary>
    public List<EquipmentRarityCopy> GetAllEquipmentsCopies()
    {
        var copies = new List<EquipmentRarityCopy>();
        foreach (var gear in GetEquipments())
            for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_LEGENDARY; rarity++)
                if (gear.GetStockNumber(rarity) is > 0 and var stock)
                    copies.Add(new EquipmentRarityCopy(gear.baseData.HeroId, gear.getId(), rarity, stock, gear.GetCurrentRarity() == rarity));
        copies.Sort();
        return copies;
    }
}
