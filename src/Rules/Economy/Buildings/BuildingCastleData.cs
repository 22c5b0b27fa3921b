namespace Varrow.Rules;

/// <summary>Its rank says how long the gold goes on coming in while the player is away.</summary>
public sealed class BuildingCastleData(BuildingGroup.BuildingDefinition pDefinition, List<BuildingGroup.CastleRankDataHelper> pRanks)
    : BuildingData(pDefinition, pRanks)
{
    /// <summary>At the highest rank, which has no row of its own.</summary>
    public const int LongestOfflineSeconds = 4 * TimeUtils.SECONDS_PER_HOUR;

    public int GetMaxOfflineSeconds() => GetMaxOfflineSeconds(rank);

    /// <summary>Here the first row counts for the locked castle, so each rank reads the row after its own.</summary>
    public int GetMaxOfflineSeconds(int pRank) =>
        pRank < HighestRank ? valueAtRank<BuildingGroup.CastleRankDataHelper>(pRank + 1, row => row.MaxOfflineSeconds) : LongestOfflineSeconds;
}
