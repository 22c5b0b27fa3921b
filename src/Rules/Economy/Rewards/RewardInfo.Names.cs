namespace Varrow.Rules;

// What the player reads, and the frame around the picture.
public partial class RewardInfo
{
    private static readonly Localization.ID[] FeatureNames =
    [
        Localization.ID.P_TITLE_SHOP, Localization.ID.P_TITLE_DAILY_CHECKIN, Localization.ID.P_TITLE_GO_HOME, Localization.ID.PET, Localization.ID.P_TITLE_BLACKSMITH,
        Localization.ID.DUNGEON, Localization.ID.P_TITLE_CASINO, Localization.ID.DAILY_QUEST, Localization.ID.MYTHICAL_ARTIFACTS,
    ];

    /// <summary>The name of the text that tells in a list what is given.</summary>
    /// <param name="pId">-1 for one at random.</param>
    /// <param name="pIsRange">Between two amounts.</param>
    public static string FindDescription(int pType, int pId, bool pIsRange = false) =>
        $"REWARD_DESCRIPTION_{(pId == -1 ? "RANDOM" : "SPECIFIC")}{(pIsRange ? "_RANGE" : "")}_{pType}";

    /// <summary>Of a currency, a chest, a feature, a building, or of who or what is meant. Empty for what will be drawn.</summary>
    public string GetName()
    {
        var data = GameData.getInstance();
        return mType switch
        {
            IDs.REWARD_TYPE_CURRENCY => Localization.Get(Localization.CURRENCY_NAME_0 + mId),
            IDs.REWARD_TYPE_CHEST => data.shopItemGroup.GetChest(mId)?.GetName(),
            IDs.REWARD_TYPE_UNLOCK_FEATURE => Localization.Get(FeatureNames[mId]),
            IDs.REWARD_TYPE_UNLOCK_BUILDING => data.buildingGroup.GetBuildingById(mId)?.GetName(),
            IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION or IDs.REWARD_TYPE_UNLOCK_POWERUP => nameOf(data.shopItemGroup.GetPowerUp(mId)),
            IDs.REWARD_TYPE_HERO or IDs.REWARD_TYPE_EQUIPMENT_SETS => data.heroesGroup.getHero(mId)?.getName(),
            IDs.REWARD_TYPE_HERO_EQUIPMENT => data.equipmentGroup.GetEquipment(mId)?.GetName(),
            IDs.REWARD_TYPE_LEADER => data.leadersGroup.GetLeader(mId)?.getName(),
            IDs.REWARD_TYPE_PET => data.petsGroup.GetPet(mId)?.GetName(),
            _ => null,
        } ?? "";
    }

    /// <summary>The rarity in whose frame it is shown: its own, or what it is worth beside other rewards.</summary>
    public int frameRarity => mRarity >= 0 ? mRarity : mType switch
    {
        IDs.REWARD_TYPE_CURRENCY => mId switch
        {
            IDs.CURRENCY_GEM => IDs.RARITY_RARE,
            IDs.CURRENCY_BRICK => IDs.RARITY_COMMON,
            _ => IDs.RARITY_UNCOMMON,
        },
        IDs.REWARD_TYPE_HERO => GameData.getInstance().heroesGroup.getHero(mId)?.rarity ?? IDs.RARITY_EPIC,
        IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION or IDs.REWARD_TYPE_UNLOCK_POWERUP => IDs.RARITY_RARE,
        _ => IDs.RARITY_EPIC,
    };

    /// <summary>With the place, when it is of use in the dungeon alone.</summary>
    private static string? nameOf(PowerUpData? pPowerUp) =>
        pPowerUp?.baseData.gameMode == IDs.MODE_DUNGEON ? $"{pPowerUp.GetName()} ({Localization.Get(Localization.ID.DUNGEON)})" : pPowerUp?.GetName();
}
