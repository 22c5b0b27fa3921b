namespace Varrow.Rules;

/// <summary>Its rank says how long the gold goes on coming in while the player is away.</summary>
public sealed class BuildingCastleData(BuildingGroup.BuildingDefinition pDefinition, List<BuildingGroup.CastleRankDataHelper> pRanks)
    : BuildingData(pDefinition, pRanks)
{
    public int GetMaxOfflineSeconds() => GetMaxOfflineSeconds(rank);

    /// <summary>Here the first row counts for the locked castle, so each rank reads the row after its own.</summary>
    public int GetMaxOfflineSeconds(int pRank) => valueAtRank<BuildingGroup.CastleRankDataHelper>(pRank + 1, row => row.MaxOfflineSeconds);
}
