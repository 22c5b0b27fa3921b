/*
 * Builds gift sheets by one recipe, Gifts, which BuildingSheets also uses for its rewards.
 */
namespace Varrow.ContentBuilder;

/// <summary>What couriers and enemies with a bounty bring.</summary>
internal static class GiftSheets
{
    public static IEnumerable<Sheet> Make() => [Gifts("CourierRewards"), Gifts("BountyRewards")];

    /// <summary>
    /// The name also decides a rule: hasAd passes just in "CourierRewards". The row that can always
    /// come needs stageUnlock up to 1, no video and no daily limit.
    /// </summary>
    public static Sheet<GiftDefinition> Gifts(string name) => new Sheet<GiftDefinition>(name, g => g.id).Rewards()
        .Rule("rate must be above 0.", g => g.rate > 0)
        .Rule("Only the courier shows videos.", g => !g.hasAd || name == "CourierRewards")
        .Whole(rows => rows.Any(g => g is { stageUnlock: <= 1, hasAd: false, limitDaily: <= 0 }) ? null : "One row at least must always be able to come.");
}
