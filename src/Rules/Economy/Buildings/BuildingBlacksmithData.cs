namespace Varrow.Rules;

/// <summary>Breaks gear into elements, and crafts gear from them. An element has the rarity of the gear that it was.</summary>
public sealed partial class BuildingBlacksmithData : BuildingData
{
    private readonly DataGroup mElementsGroup;

    public BuildingBlacksmithData(BuildingGroup.BuildingDefinition pDefinition, List<BuildingGroup.BlacksmithRankDataHelper> pRanks) : base(pDefinition, pRanks)
    {
        mElementsGroup = addData(new DataGroup(20));
        foreach (var rarity in rarities.GetRarities()) mElementsGroup.addData(new IntegerData(rarity.id));
    }

    /// <summary>How many pieces can be broken at once.</summary>
    public int GetBreakSlot() => GetBreakSlotAtRank(rank);
    public int GetBreakSlotAtRank(int pRank) => valueAtRank<BuildingGroup.BlacksmithRankDataHelper>(pRank, row => row.BreakSlot);

    /// <summary>How many elements can go into one piece.</summary>
    public int GetCraftSlot() => GetCraftSlotAtRank(rank);
    public int GetCraftSlotAtRank(int pRank) => valueAtRank<BuildingGroup.BlacksmithRankDataHelper>(pRank, row => row.CraftSlot);

    public int GetElementQuantity(int pRarity) => mElementsGroup.getDataById<IntegerData>(pRarity)?.getValue() ?? 0;
    public void AddElement(int pRarity, int pValue) => mElementsGroup.getDataById<IntegerData>(pRarity)?.addValue(pValue).save();

    /// <summary>Crystals. Place by place the lists tell of one stack.</summary>
    public int GetBreakCost(List<int> pGearRarities, List<int> pBreakNumbers) =>
        pGearRarities.Zip(pBreakNumbers, (rarity, number) => rarities.GetRarity(rarity)!.breakEquipmentCost * number).Sum();

    /// <summary>Each copy gives an element. False, and nothing happens, without the copies or the crystals.</summary>
    public bool Break(List<int> pGearIds, List<int> pGearRarities, List<int> pBreakNumbers)
    {
        var stacks = pGearIds.Zip(pGearRarities, pBreakNumbers)
            .Select(stack => (gear: gameData.equipmentGroup.GetEquipment(stack.First), rarity: stack.Second, number: stack.Third)).ToList();
        var isInStock = stacks.GroupBy(stack => (stack.gear, stack.rarity)).All(same => same.Key.gear?.GetStockNumber(same.Key.rarity) >= same.Sum(stack => stack.number));
        if (!isInStock || !gameData.currencyGroup.payCrystal(GetBreakCost(pGearRarities, pBreakNumbers))) return false;
        foreach (var (gear, rarity, number) in stacks)
        {
            gear!.Add(rarity, -number);
            AddElement(rarity, number);
        }
        TGame.raiseEvent(new EquipmentBrokenEvent(pGearIds, pGearRarities, pBreakNumbers));
        return true;
    }

    private static Rarities rarities => gameData.rarities;
}
