namespace Varrow.Rules;

// The rows of the buildings' sheets.
public sealed partial class BuildingGroup
{
    /// <summary>A row of the sheet "Buildings".</summary>
    public sealed class BuildingDefinition
    {
        public int id { get; init; }
        public string name { get; init; } = "";

        /// <summary>Stands from the beginning.</summary>
        public bool unlockByDefault { get; init; }

        /// <summary>Can be bought with its first row; otherwise a reward opens it.</summary>
        public bool unlockByPay { get; init; }
    }

    /// <summary>What one step up takes. The first row leads to rank 1.</summary>
    public abstract class RankDataHelper
    {
        /// <summary>For whoever reads the sheet: the order of the rows decides.</summary>
        public int Rank { get; init; }

        /// <summary>Another building and the rank it must have; -1 for none.</summary>
        public int Requirement1 { get; init; } = IDs.BUILDING_NULL;
        public int Level1 { get; init; }
        public int Requirement2 { get; init; } = IDs.BUILDING_NULL;
        public int Level2 { get; init; }

        /// <summary>Bricks.</summary>
        public int Cost { get; init; }

        /// <summary>Seconds.</summary>
        public int BuildTime { get; init; }
    }

    /// <summary>A row of the sheet "Castle".</summary>
    public sealed class CastleRankDataHelper : RankDataHelper
    {
        public int MaxOfflineSeconds { get; init; }
    }

    /// <summary>A row of the sheet "Tavern".</summary>
    public sealed class TavernRankDataHelper : RankDataHelper
    {
        public int HeroesRankMax { get; init; }
    }

    /// <summary>A row of the sheet "Blacksmith".</summary>
    public sealed class BlacksmithRankDataHelper : RankDataHelper
    {
        public int BreakSlot { get; init; }
        public int BreakSlotCapacity { get; init; }
        public int CraftSlot { get; init; }
        public int CraftSlotCapacity { get; init; }
    }

    /// <summary>A row of the sheet "Museum".</summary>
    public sealed class MagicLabRankDataHelper : RankDataHelper
    {
        public int ArtifactSlot { get; init; }
        public int MythicalArtifactSlot { get; init; }
    }

    /// <summary>A row of the sheet "Mine". The resources are crystals, food and bricks.</summary>
    public sealed class MineRankDataHelper : RankDataHelper
    {
        public int NumberMiner { get; init; }

        /// <summary>What one load brings, and its seconds.</summary>
        public int Resource1MiningRate { get; init; }
        public int Resource1MiningTime { get; init; }
        public int Resource2MiningRate { get; init; }
        public int Resource2MiningTime { get; init; }
        public int Resource3MiningRate { get; init; }
        public int Resource3MiningTime { get; init; }
    }
}
