namespace Varrow.Game;

/// <summary>Says in words what a reward is.</summary>
internal static class RewardText
{
    /// <summary>"Knight: cards x5", "10 to 20 gems". Both amounts are the same where nothing is left to chance.</summary>
    /// <param name="id">-1 for one at random.</param>
    public static string Of(int type, int id, int min, int max)
    {
        var isGold = type == IDs.REWARD_TYPE_CURRENCY && id == IDs.CURRENCY_GOLD;
        if (isGold) return Utils.formatString(Localization.Get(min == max ? Localization.ID.REWARD_GOLD_WAVES : Localization.ID.REWARD_GOLD_WAVES_RANGE), min, max);
        var form = LocalizationGetter.GetCached(RewardInfo.FindDescription(type, id, min != max));
        var name = new RewardInfo(type, id, min).GetName();
        return min == max ? Utils.formatString(form, min, name) : Utils.formatString(form, min, max, name);
    }

    public static string Of(RewardInfo reward) => reward.bigAmount is { } big
        ? Utils.formatString(Localization.Get(Localization.ID.REWARD_DESCRIPTION_SPECIFIC_1), big.GetKKKString(), reward.GetName())
        : Of(reward.type, reward.id, reward.amount, reward.amount);

    /// <summary>The same, but gear says whose it is: "Singed Jacket (Cannoneer) x1".</summary>
    public static string WithOwner(RewardInfo reward) => FindGear(reward) is { } gear
        ? Utils.formatString(Localization.Get(Localization.ID.REWARD_DESCRIPTION_SPECIFIC_12), reward.amount, GearTexts.NameWithOwner(gear))
        : Of(reward);

    /// <summary>"(you have 26)" for power-ups and for gear of the same rarity, which wait where the shop does not show them. Empty with none.</summary>
    public static string StockOf(RewardInfo reward)
    {
        var stock = reward.type == IDs.REWARD_TYPE_POWER_UP ? GameData.getInstance().shopItemGroup.GetPowerUpItemQuantity(reward.id)
            : FindGear(reward)?.GetStockNumber(reward.rarity) ?? 0;
        return stock > 0 ? Utils.formatString(Localization.Get(Localization.ID.YOU_HAVE), stock) : "";
    }

    /// <summary>What must come first before it is of any use: "(Hero rank 7)" for gear that its hero may not wear yet. Empty when nothing must.</summary>
    public static string NeedOf(RewardInfo reward)
    {
        var data = GameData.getInstance();
        return reward.type switch
        {
            IDs.REWARD_TYPE_HERO_EQUIPMENT when FindGear(reward) is { } gear && !gear.IsUnlocked(reward.rarity) => $"({gear.GetWearRequirementMessage(reward.rarity)})",
            IDs.REWARD_TYPE_CURRENCY when reward.id == IDs.CURRENCY_FOOD && !data.petsGroup.Unlocked && data.challengeGroup.GetLockFeature(IDs.FEATURE_PET) is { } pets =>
                Utils.formatString(Localization.Get(Localization.ID.PETS_COME_AT), pets.baseData.stage),
            _ => "",
        };
    }

    private static EquipmentData? FindGear(RewardInfo reward) =>
        reward.type == IDs.REWARD_TYPE_HERO_EQUIPMENT ? GameData.getInstance().equipmentGroup.GetEquipment(reward.id) : null;
}
