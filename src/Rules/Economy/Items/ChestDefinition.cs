namespace Varrow.Rules;

/// <summary>A row of the sheet "Chests".</summary>
public sealed class ChestDefinition : ConsumableItemDefinition
{
    public const int FREE_BY_TIME = 0, FREE_BY_SCORE = 1;

    /// <summary>What the store calls it, if it costs real money.</summary>
    public string packageId { get; init; } = "";

    /// <summary>Listed in the shop.</summary>
    public bool active { get; init; }

    /// <summary>How it looks: one of the ids CHEST_TYPE.</summary>
    public int type { get; init; }
    public int freeCondition { get; init; }

    /// <summary>Seconds of the countdown, or points needed; 0 for never free.</summary>
    public int freeConditionValue { get; init; }

    /// <summary>Others are opened from stock or for free only.</summary>
    public bool canBuy { get; init; }
    public string iconName { get; init; } = "";

    /// <summary>Filled at load from the sheet "ChestRewards".</summary>
    public List<ChestRewardDefinition> rewards { get; set; } = [];

    /// <summary>What one opening gives, drawn anew.</summary>
    public List<RewardInfo> GetRewards() => [.. rewards.SelectMany(row => row.CalculateRewards())];
}
