namespace Varrow.Rules;

// Crafting. What goes in is told as the number of elements of each rarity.
public sealed partial class BuildingBlacksmithData
{
    /// <summary>A copy of a gear piece.</summary>
    public sealed record CraftResult(int gearId, int rarity);

    /// <summary>Crystals.</summary>
    public int GetCraftCost(Dictionary<int, int> pElements) => pElements.Sum(element => rarities.GetRarity(element.Key)!.craftEquipmentCost * element.Value);

    public int ConvertElementsToValue(Dictionary<int, int> pElements) =>
        pElements.Sum(element => rarities.GetRarity(element.Key) is var row ? (int)(row!.craftMultiplier * row.elementValue * element.Value) : 0);

    /// <summary>Whether they are worth the lowest rarity that can be crafted.</summary>
    public bool CanCraft(Dictionary<int, int> pElements) => ConvertElementsToValue(pElements) >= craftThreshold(rarities.GetRarity(IDs.RARITY_UNCOMMON)!);

    /// <summary>Whether elements of one rarity, and the crystals for them, are there for some piece.</summary>
    public bool CanCraftSomething() => rarities.GetRarities()
        .SelectMany(rarity => Enumerable.Range(1, Math.Min(GetElementQuantity(rarity.id), GetCraftSlot())).Select(number => new Dictionary<int, int> { [rarity.id] = number }))
        .Any(elements => CanCraft(elements) && gameData.currencyGroup.canPayCrystal(GetCraftCost(elements)));

    /// <summary>
    /// Percentages, by rarity from common to legendary; null without any element. Only the two come out between whose prices
    /// the elements lie, so that another element never makes worse gear. Beyond the price of a legendary piece it adds nothing.
    /// </summary>
    public float[]? GetCraftChances(Dictionary<int, int> pElements)
    {
        if (pElements.Count == 0) return null;
        var value = Math.Min(ConvertElementsToValue(pElements), craftThreshold(rarities.GetRarity(IDs.RARITY_LEGENDARY)!));
        var highest = Math.Min(rarities.GetRarityNextToCraftValue(value)!.id, IDs.RARITY_LEGENDARY);
        var chances = rarities.GetRaritiesExceptMythical().ConvertAll(rarity => rarity.id > IDs.RARITY_COMMON && highest - rarity.id is 0 or 1 ? closeness(craftThreshold(rarity)) : 0).ToArray();
        var sum = chances.Sum();
        return sum > 0 ? Array.ConvertAll(chances, chance => chance / sum * 100) : chances;

        float closeness(float threshold)
        {
            if (threshold == value) value++;
            return 1 / MathF.Abs(threshold - value);
        }
    }

    /// <summary>A random piece for a hero whom the player has. Null, and nothing is taken, when something is missing.</summary>
    public CraftResult? Craft(Dictionary<int, int> pElements)
    {
        var isInStock = pElements.All(element => element.Value <= GetElementQuantity(element.Key));
        if (!isInStock || !CanCraft(pElements) || gameData.equipmentGroup.GetRandom(true) is not { } gear) return null;
        if (!gameData.currencyGroup.payCrystal(GetCraftCost(pElements))) return null;
        foreach (var (element, number) in pElements) AddElement(element, -number);
        var rarity = LogicGeneral.CalcRandomWithChances(GetCraftChances(pElements)!);
        gear.Add(rarity, 1);
        gear.save();
        var result = new CraftResult(gear.getId(), rarity);
        TGame.raiseEvent(new EquipmentCraftedEvent(result));
        return result;
    }

    private static float craftThreshold(RarityDefinition pRarity) => pRarity.craftMultiplier * pRarity.craftEquipmentCeil;
}
