namespace Varrow.Rules;

/// <summary>A row of the sheet "ChestRewards". Its lists belong together: each place is one thing that can be drawn.</summary>
public sealed class ChestRewardDefinition
{
    public int id { get; init; }
    public int chestId { get; init; }
    public string name { get; init; } = "";

    /// <summary>How often the row is drawn from.</summary>
    public int chance { get; init; }
    public int rewardType { get; init; }
    public int[] rewardRarities { get; init; } = [];

    /// <summary>-1 for one at random.</summary>
    public int[] rewardIds { get; init; } = [];
    public int[] ratios { get; init; } = [];
    public int[] amountsMin { get; init; } = [];
    public int[] amountsMax { get; init; } = [];
    public string defaultDescription { get; init; } = "";
}
