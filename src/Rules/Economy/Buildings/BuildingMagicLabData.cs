/*
 * Reads the normal and mythical slots from the row of a rank, so they stay at the last row's
 * numbers beyond the table.
 */
namespace Varrow.Rules;

/// <summary>Has room for more artifacts with each rank.</summary>
public sealed class BuildingMagicLabData(BuildingGroup.BuildingDefinition pDefinition, List<BuildingGroup.MagicLabRankDataHelper> pRanks)
    : BuildingData(pDefinition, pRanks)
{
    public int GetMaxNormalSlot() => GetMaxNormalSlotAtRank(rank);
    public int GetMaxNormalSlotAtRank(int pRank) => valueAtRank<BuildingGroup.MagicLabRankDataHelper>(pRank, row => row.ArtifactSlot);

    public int GetMaxMythSlot() => GetMaxMythSlotAtRank(rank);
    public int GetMaxMythSlotAtRank(int pRank) => valueAtRank<BuildingGroup.MagicLabRankDataHelper>(pRank, row => row.MythicalArtifactSlot);

    /// <summary>
    /// With 0, 0 and 1 slots in the first three rows it answers 3; without any slots, one more than
    /// the highest rank.
    /// </summary>
    public int GetRankOfFirstSlot(bool pIsMyth) =>
        firstRankWith<BuildingGroup.MagicLabRankDataHelper>(row => pIsMyth ? row.MythicalArtifactSlot : row.ArtifactSlot);
}
