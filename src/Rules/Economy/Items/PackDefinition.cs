namespace Varrow.Rules;

/// <summary>A row of the sheets "Bundles" and "NormalPacks".</summary>
public class PackDefinition : ConsumableItemDefinition
{
    public int showType { get; init; }

    /// <summary>What the store calls it, if it costs real money.</summary>
    public string packageId { get; init; } = "";

    /// <summary>Listed in the shop.</summary>
    public bool active { get; init; }
    public string iconName { get; init; } = "";

    /// <summary>The tab of the event market that lists it.</summary>
    public int tabEvent { get; init; }

    /// <summary>Filled at load from the sheet of the pack's rewards.</summary>
    public List<PackRewardDefinition> rewards { get; set; } = [];

    public PackRewardDefinition? GetMainReward() => rewards.FirstOrDefault();
}
