/*
 * Checks that a reward gives something that exists. Rewards hangs the checks on a sheet of reward
 * rows, while ShopSheets calls Fault directly for what chests hold. Targets links a reward type to
 * the sheet that lists its targets.
 */
namespace Varrow.ContentBuilder;

/// <summary>Rules for rows that give something.</summary>
internal static class RewardRules
{
    /// <summary>
    /// As rewardId this leaves open which row is given, for the types in CanBeAny.
    /// </summary>
    private const int AnyTarget = -1;

    /// <summary>These give nothing to the player.</summary>
    private static readonly int[] Empty = [IDs.REWARD_TYPE_UNLOCK_BUNDLE, IDs.REWARD_TYPE_MYTHICAL_ARTIFACT];
    private static readonly int[] CanBeAny = [IDs.REWARD_TYPE_HERO, IDs.REWARD_TYPE_HERO_EQUIPMENT, IDs.REWARD_TYPE_EQUIPMENT_SETS, IDs.REWARD_TYPE_PET];

    /// <summary>Where the target of a reward is listed.</summary>
    private static readonly Dictionary<int, string> Targets = new()
    {
        [IDs.REWARD_TYPE_CHEST] = "Chests",
        [IDs.REWARD_TYPE_POWER_UP] = "PowerUps",
        [IDs.REWARD_TYPE_POWER_UP_DURATION] = "PowerUps",
        [IDs.REWARD_TYPE_HERO] = "Heroes",
        [IDs.REWARD_TYPE_UNLOCK_POWERUP] = "PowerUps",
        [IDs.REWARD_TYPE_NORMAL_PACK] = "NormalPacks",
        [IDs.REWARD_TYPE_BUNDLE_PACK] = "Bundles",
        [IDs.REWARD_TYPE_FLASH_PACK] = "FlashPacks",
        [IDs.REWARD_TYPE_HERO_EQUIPMENT] = "Equipment",
        [IDs.REWARD_TYPE_EQUIPMENT_SETS] = "Heroes",
        [IDs.REWARD_TYPE_PET] = "Pets",
        [IDs.REWARD_TYPE_HERO_SKIN] = "HeroSkins",
        [IDs.REWARD_TYPE_LEADER_SKIN] = "KingSkins",
        [IDs.REWARD_TYPE_PET_SKIN] = "PetSkins",
        [IDs.REWARD_TYPE_LEADER] = "Kings",
        [IDs.REWARD_TYPE_UNLOCK_BUILDING] = "Buildings",
    };

    /// <summary>
    /// Fault has the shape of a rule with row and sheets, so it is passed as it is.
    /// </summary>
    public static Sheet<T> Rewards<T>(this Sheet<T> sheet) where T : RewardDefinition => sheet
        .Rule("A reward needs an amount of 1 or more.", row => row.rewardAmount >= 1)
        .Rule(Fault);

    /// <summary>
    /// Gives the first fault, or null if there is none. The order matters: types without a sheet
    /// are settled first, then the gear's rarity, then the open target, and last the lookup.
    /// </summary>
    public static string? Fault(RewardDefinition row, SheetSet all)
    {
        var (type, id) = (row.rewardType, row.rewardId);
        switch (type)
        {
            // Currencies and features are ranges of ids, not rows, and must return before the
            // lookup in Targets, where they have no entry.
            case IDs.REWARD_TYPE_CURRENCY:
                return id is >= IDs.CURRENCY_GOLD and <= IDs.CURRENCY_DUNGEON_GOLD and not IDs.CURRENCY_REAL ? null : $"Currency {id} cannot be given.";
            case IDs.REWARD_TYPE_UNLOCK_FEATURE:
                return id is >= IDs.FEATURE_SHOP and <= IDs.FEATURE_MYTHICAL_ARTIFACT ? null : $"There is no feature {id}.";
        }
        // A new reward type is refused here until it gets an entry in Targets or a case above.
        if (Empty.Contains(type) || !Targets.TryGetValue(type, out var target)) return $"A reward of type {type} gives nothing.";
        // The first "or" belongs to the type pattern, so the rarity counts for both kinds of gear.
        // Standing before the check for AnyTarget, it also holds for gear with an open target.
        if (type is IDs.REWARD_TYPE_HERO_EQUIPMENT or IDs.REWARD_TYPE_EQUIPMENT_SETS && row.rewardRarity is < IDs.RARITY_UNCOMMON or > IDs.RARITY_LEGENDARY)
            return "Gear needs a rarity from uncommon to legendary.";
        // Must come before the lookup, or -1 would be sought as a row.
        if (id == AnyTarget && CanBeAny.Contains(type)) return null;
        // Asked before Has, so that a missing sheet gets its own message and not one about a wrong
        // rewardId.
        if (!all.Knows(target)) return $"Rewards of type {type} need the sheet {target}, which is not there yet.";
        return all.Has(target, id) ? null : $"rewardId {id} is no row of {target}.";
    }
}
