namespace Varrow.Rules;

/// <summary>A row of the sheets "BundleRewards", "NormalPackRewards" and "FlashPackRewards". The first of a pack is its main reward.</summary>
public sealed class PackRewardDefinition : RewardDefinition
{
    public int id { get; init; }
    public int packId { get; init; }
}
