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
        var form = LocalizationGetter.GetCached($"REWARD_DESCRIPTION_{(id == -1 ? "RANDOM" : "SPECIFIC")}{(min == max ? "" : "_RANGE")}_{type}");
        return min == max ? Utils.formatString(form, min, NameOf(type, id)) : Utils.formatString(form, min, max, NameOf(type, id));
    }

    public static string Of(RewardInfo reward) => reward.bigAmount is { } big
        ? Utils.formatString(Localization.Get(Localization.ID.REWARD_DESCRIPTION_SPECIFIC_1), big.GetKKKString(), NameOf(reward.type, reward.id))
        : Of(reward.type, reward.id, reward.amount, reward.amount);

    /// <summary>Empty for what does not exist.</summary>
    public static string NameOf(int type, int id)
    {
        var data = GameData.getInstance();
        return type switch
        {
            IDs.REWARD_TYPE_CURRENCY => Localization.Get(Localization.ID.CURRENCY_NAME_0 + id),
            IDs.REWARD_TYPE_CHEST => data.shopItemGroup.GetChest(id)?.GetName(),
            IDs.REWARD_TYPE_POWER_UP => data.shopItemGroup.GetPowerUp(id)?.GetName(),
            IDs.REWARD_TYPE_HERO or IDs.REWARD_TYPE_EQUIPMENT_SETS => data.heroesGroup.getHero(id)?.getName(),
            IDs.REWARD_TYPE_HERO_EQUIPMENT => data.equipmentGroup.GetEquipment(id)?.GetName(),
            IDs.REWARD_TYPE_PET => data.petsGroup.GetPet(id)?.GetName(),
            _ => null,
        } ?? "";
    }
}
