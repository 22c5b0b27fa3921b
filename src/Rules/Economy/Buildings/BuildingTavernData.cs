namespace Varrow.Rules;

/// <summary>No hero outranks it.</summary>
public sealed class BuildingTavernData(BuildingGroup.BuildingDefinition pDefinition, List<BuildingGroup.TavernRankDataHelper> pRanks)
    : BuildingData(pDefinition, pRanks);
