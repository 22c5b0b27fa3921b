namespace Varrow.Rules;

/// <summary>A row of the sheet "CasinoRewards".</summary>
public sealed class CasinoRewardDefinition : RewardDefinition, IComparable<CasinoRewardDefinition>
{
    public int id { get; init; }

    /// <summary>The wheel, from 1.</summary>
    public int rank { get; init; }

    /// <summary>How often it is drawn, compared with the others of its wheel.</summary>
    public float ratio { get; init; }

    public RewardInfo GetReward() => new RewardInfo(this).Foresee();

    /// <summary>The rarity in whose frame it is shown: what comes least often looks it.</summary>
    public int GetFrame() => ratio <= 1 ? IDs.RARITY_LEGENDARY : GetReward().frameRarity;

    /// <summary>The last wheel first, and within it what comes most often.</summary>
    public int CompareTo(CasinoRewardDefinition? other) => other == null ? 1 : (other.rank, other.ratio).CompareTo((rank, ratio));
}
