/*
 * Declares the sheets for chests, packs, bundles and flash packs, and for what is inside them.
 * Items holds the rules for whatever has a price, Packs adds one for events, and Inside ties a
 * reward row to its pack. Chest rows keep their rewards in parallel lists, which Drawn turns into
 * single rewards so that they pass the same checks as others. Locked compares the milestones with
 * the start of the sale, so a change in Milestones can make a shop row fail.
 */
namespace Varrow.ContentBuilder;

/// <summary>What the shop sells, and what is inside.</summary>
internal static class ShopSheets
{
    /// <summary>
    /// A chest that is free by time must wait less than this, at most 86399 seconds.
    /// </summary>
    private const int SecondsOfDay = 86400;

    /// <summary>Whatever is counted in whole pieces.</summary>
    private static readonly int[] Payable =
    [
        IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_FOOD, IDs.CURRENCY_BRICK,
        IDs.CURRENCY_NEW_YEAR, IDs.CURRENCY_VALENTINE, IDs.CURRENCY_EASTER, IDs.CURRENCY_HALLOWEEN, IDs.CURRENCY_CHRISTMAS,
    ];

    /// <summary>
    /// In ChestRewards, entry i of each list describes the same reward, so all lists need the
    /// length of rewardIds. Each drawn reward goes through Fault first and through Locked if that
    /// finds nothing; the first complaint is reported for the row. Chests belong to no pack, hence
    /// the null.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        Items<ChestDefinition>("Chests").Exactly(Enumerable.Range(IDs.CHEST_0, IDs.CHEST_4 + 1)).Says("CHEST_NAME_")
            .Between("type", IDs.CHEST_TYPE_COMENDATION, IDs.CHEST_TYPE_ITEM, c => c.type)
            .Between("freeCondition", ChestDefinition.FREE_BY_TIME, ChestDefinition.FREE_BY_SCORE, c => c.freeCondition)
            .Rule("A chest needs an iconName.", c => c.iconName.Length > 0)
            .Rule("Who comes once a day must find a free chest.", c => c.freeCondition != ChestDefinition.FREE_BY_TIME || c.freeConditionValue < SecondsOfDay)
            .Whole(rows => rows.Any(c => c is { active: true, freeCondition: ChestDefinition.FREE_BY_TIME, freeConditionValue: > 0 })
                ? null : "One chest at least must be free after some time: the first lesson opens it."),
        new Sheet<ChestRewardDefinition>("ChestRewards", r => r.id).Fills("chestId", "Chests", r => r.chestId)
            .Says(r => r.rewardIds.SelectMany(id => new[] { RewardInfo.FindDescription(r.rewardType, id), RewardInfo.FindDescription(r.rewardType, id, pIsRange: true) }))
            .Rule("chance must be 1 or more.", r => r.chance >= 1)
            .Rule("The lists must be equally long, and not empty.", r => r.rewardIds.Length > 0
                && new[] { r.rewardRarities, r.ratios, r.amountsMin, r.amountsMax }.All(list => list.Length == r.rewardIds.Length))
            .Rule("Every ratio must be 1 or more.", r => r.ratios.All(ratio => ratio >= 1))
            .Rule("An amountsMin lies above its amountsMax.", r => r.amountsMin.Zip(r.amountsMax).All(a => a.First <= a.Second))
            .Rule((r, all) => Drawn(r).Select(reward => RewardRules.Fault(reward, all) ?? Locked(reward, null, all)).FirstOrDefault(fault => fault != null)),

        Packs<PackDefinition>("NormalPacks").Says("NORMAL_PACK_NAME_"), Inside<PackDefinition>("NormalPackRewards", "NormalPacks"),
        Packs<PackDefinition>("Bundles").Says("BUNDLE_NAME_"), Inside<PackDefinition>("BundleRewards", "Bundles"),
        Packs<FlashPackDefinition>("FlashPacks").Says("FLASH_PACK_NAME_")
            .Whole(rows => rows.GroupBy(p => p.slot).All(slot => slot.Count() > 1) ? null : "A slot needs two packs at least, to change between."),
        Inside<FlashPackDefinition>("FlashPackRewards", "FlashPacks").Says(r => [RewardInfo.FindDescription(r.rewardType, r.rewardId)]),
    ];

    /// <summary>
    /// A price of 0 passes, but even then the currency must be one from Payable.
    /// </summary>
    private static Sheet<T> Items<T>(string name) where T : ConsumableItemDefinition => new Sheet<T>(name, item => item.id)
        .Attributes(item => item.Attributes)
        .Rule("What is sold needs a name.", item => item.defaultName.Length > 0)
        .Rule("A price is a whole number in gems, crystals, food, bricks or the currency of a season.",
            item => item.defaultPrice >= 0 && float.IsInteger(item.defaultPrice) && Payable.Contains(item.currencyId));

    /// <summary>
    /// An EventType of -1 means that the pack names no event.
    /// </summary>
    private static Sheet<T> Packs<T>(string name) where T : PackDefinition => Items<T>(name)
        .Rule("What is on show during an event needs ATT_EVENT_TYPE.", p => p.VisibleCondition != IDs.VISIBLE_IF_EVENT || p.EventType != -1);

    /// <summary>
    /// TPack tells which type the rows of the pack sheet have. If no pack matches packId, Locked
    /// gets null and goes by the opening of the shop alone.
    /// </summary>
    private static Sheet<PackRewardDefinition> Inside<TPack>(string name, string packs) where TPack : PackDefinition =>
        new Sheet<PackRewardDefinition>(name, r => r.id).Rewards().Fills("packId", packs, r => r.packId)
            .Rule((r, all) => Locked(r, all.Rows<TPack>(packs).FirstOrDefault(p => p.id == r.packId), all));

    /// <summary>Whoever can buy a power-up must be able to use it.</summary>
    private static string? Locked(RewardDefinition reward, PackDefinition? pack, SheetSet all)
    {
        // Other rewards can be used at once as far as this check goes.
        if (reward.rewardType is not (IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION)) return null;
        // The sale starts when both the shop and the pack are open. A pack shown after passing
        // stage 20 is open from 21, so with the shop at 5 this gives 21.
        var onSale = Math.Max(Opening(IDs.REWARD_TYPE_UNLOCK_FEATURE, IDs.FEATURE_SHOP), pack is { VisibleCondition: IDs.VISIBLE_IF_PASS_STAGE } ? pack.VisibleConditionValue + 1 : 0);
        // Unlocking at the very stage of the sale is early enough: with a sale from 21, a power-up
        // opened at 21 passes and one at 22 is reported.
        return Opening(IDs.REWARD_TYPE_UNLOCK_POWERUP, reward.rewardId) <= onSale ? null : $"This is on sale from stage {onSale} on, when power-up {reward.rewardId} is still locked.";

        // Takes the stage of the first milestone that unlocks this. Without one the answer is the
        // largest int, later than any real stage, so a power-up that no milestone brings counts as
        // locked.
        int Opening(int type, int id) => all.Rows<MilestoneDefinition>("Milestones").FirstOrDefault(m => m.rewardType == type && m.rewardId == id)?.stage ?? int.MaxValue;
    }

    /// <summary>
    /// All rewards share the type of the row. Zip ends with the shorter list, so uneven lists are
    /// caught by the length rule, not here. The amount is just filled in; neither Fault nor Locked
    /// reads it.
    /// </summary>
    private static IEnumerable<RewardDefinition> Drawn(ChestRewardDefinition row) => row.rewardIds.Zip(row.rewardRarities, (id, rarity) =>
        new RewardDefinition { rewardType = row.rewardType, rewardId = id, rewardRarity = rarity, rewardAmount = 1 });
}
