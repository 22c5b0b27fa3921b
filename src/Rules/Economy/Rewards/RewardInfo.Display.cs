/*
 * Turns a reward's mType and mId into a picture for the screen and into text for reports. The kind
 * in mType decides which group of GameData, or which table of GeneralSetting, mId is looked up in,
 * so the same number means different things under different kinds. GetTrackName joins the texts of
 * GetTypeTrackName and GetRewardTrackName. FindSkin serves the three skin kinds in both pictures
 * and names, and PackData also uses it to see whether a pack's main reward is already owned.
 * Nothing here changes the reward.
 */
namespace Varrow.Rules;

// Pictures and names.
public partial class RewardInfo
{
    /// <summary>
    /// Read anew at each use, so no reference to the settings is kept here.
    /// </summary>
    private static GeneralSetting Art => GeneralSetting.instance;

    /// <summary>
    /// Goes through the virtual GetIcon, so an override changes this picture too.
    /// </summary>
    public Sprite? icon => GetIcon();

    /// <summary>For what is given after a video; null where there is no picture of its own.</summary>
    public Sprite? iconForAd => mType != IDs.REWARD_TYPE_CURRENCY ? null : mId switch
    {
        IDs.CURRENCY_GOLD or IDs.CURRENCY_GEM or IDs.CURRENCY_CRYSTAL or IDs.CURRENCY_EASTER => Art.GetCurrencyIcon(mId, true),
        _ => null,
    };

    /// <summary>Null when the target does not exist.</summary>
    public virtual Sprite? GetIcon()
    {
        var data = GameData.getInstance();
        // A new kind of reward needs its own case here and arms in both track name methods;
        // without them it has no picture and adds no text to reports.
        switch (mType)
        {
            case IDs.REWARD_TYPE_CURRENCY: return Art.GetCurrencyIcon(mId, true);
            case IDs.REWARD_TYPE_CHEST: return data.shopItemGroup.GetChest(mId)?.GetIcon();
            case IDs.REWARD_TYPE_UNLOCK_BUNDLE or IDs.REWARD_TYPE_BUNDLE_PACK: return data.shopItemGroup.GetBundle(mId)?.GetIcon();
            case IDs.REWARD_TYPE_NORMAL_PACK: return data.shopItemGroup.GetNormalPack(mId)?.GetIcon();
            case IDs.REWARD_TYPE_FLASH_PACK: return data.shopItemGroup.GetFlashPack(mId)?.GetIcon();
            // The picture is found by id alone, so the three power-up kinds share it and no
            // PowerUpData is looked up.
            case IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION or IDs.REWARD_TYPE_UNLOCK_POWERUP: return Art.GetPowerUpIcon(mId);
            case IDs.REWARD_TYPE_HERO: return special(data.heroesGroup.getHero(mId)?.GetIcon(), GeneralSetting.ICON_HERO);
            // A rarity below 0 means that none is set, as in frameRarity; it is raised to 0 here,
            // so -1 asks for the picture of rarity 0.
            case IDs.REWARD_TYPE_HERO_EQUIPMENT: return special(data.equipmentGroup.GetEquipment(mId)?.GetIcon(Math.Max(mRarity, 0)), GeneralSetting.ICON_ITEM);
            // One picture stands for every set, whatever mId is, though the names read mId as a
            // hero's id.
            case IDs.REWARD_TYPE_EQUIPMENT_SETS: return Art.GetCommonIcon(GeneralSetting.ICON_SET);
            case IDs.REWARD_TYPE_PET: return special(data.petsGroup.GetPet(mId)?.GetIcon(), GeneralSetting.ICON_PET);
            // FindSkin picks the SkinType from mType, so the three kinds can share one case.
            case IDs.REWARD_TYPE_HERO_SKIN or IDs.REWARD_TYPE_LEADER_SKIN or IDs.REWARD_TYPE_PET_SKIN: return special(FindSkin()?.GetIcon(), GeneralSetting.ICON_SKIN);
            // Unlike heroes and pets, a leader has no common picture to fall back on: an unknown
            // id gives null.
            case IDs.REWARD_TYPE_LEADER: return data.leadersGroup.GetLeader(mId)?.GetIcon();
            case IDs.REWARD_TYPE_UNLOCK_FEATURE: return Art.GetFeatureIcon(mId);
            case IDs.REWARD_TYPE_UNLOCK_BUILDING: return Art.GetBuildingIcon(mId);
            default: return null;
        }

        // The common picture of the kind is used when useDefaultIcon asks for it, and also when
        // the target is missing or has no picture. A hero id that getHero does not find therefore
        // still shows ICON_HERO rather than nothing.
        Sprite? special(Sprite? pOfTarget, string pOfKind) => (useDefaultIcon ? null : pOfTarget) ?? Art.GetCommonIcon(pOfKind);
    }

    /// <summary>The kind, as reports name it.</summary>
    public string GetTypeTrackName() => mType switch
    {
        IDs.REWARD_TYPE_CURRENCY => "Currency",
        IDs.REWARD_TYPE_CHEST => "Chest",
        IDs.REWARD_TYPE_POWER_UP => "Powerup",
        IDs.REWARD_TYPE_POWER_UP_DURATION => "Powerup Duration",
        IDs.REWARD_TYPE_HERO => "Hero",
        IDs.REWARD_TYPE_UNLOCK_POWERUP => "Unlock Powerup",
        IDs.REWARD_TYPE_NORMAL_PACK => "Normal Pack",
        IDs.REWARD_TYPE_BUNDLE_PACK => "Bundle Pack",
        IDs.REWARD_TYPE_FLASH_PACK => "Flash Pack",
        IDs.REWARD_TYPE_HERO_EQUIPMENT => "Equipment",
        IDs.REWARD_TYPE_EQUIPMENT_SETS => "Equipment Set",
        IDs.REWARD_TYPE_PET => "Pet",
        IDs.REWARD_TYPE_HERO_SKIN => "Hero Skin",
        IDs.REWARD_TYPE_LEADER_SKIN => "Leader Skin",
        IDs.REWARD_TYPE_PET_SKIN => "Pet Skin",
        IDs.REWARD_TYPE_LEADER => "Leader",
        IDs.REWARD_TYPE_UNLOCK_FEATURE => "Unlock Feature",
        IDs.REWARD_TYPE_UNLOCK_BUILDING => "Unlock Building",
        _ => "",
    };

    /// <summary>The target, as reports name it.</summary>
    public string GetRewardTrackName()
    {
        var data = GameData.getInstance();
        // The fallback after the switch covers both a target that is not found and a kind without
        // an arm. REWARD_TYPE_UNLOCK_FEATURE has none, so GetTrackName gives "unlock feature" for
        // every mId.
        return mType switch
        {
            IDs.REWARD_TYPE_CURRENCY => Art.GetCurrencyName(mId),
            IDs.REWARD_TYPE_CHEST => data.shopItemGroup.GetChest(mId)?.baseData.defaultName,
            IDs.REWARD_TYPE_NORMAL_PACK => data.shopItemGroup.GetNormalPack(mId)?.baseData.defaultName,
            IDs.REWARD_TYPE_BUNDLE_PACK => data.shopItemGroup.GetBundle(mId)?.baseData.defaultName,
            IDs.REWARD_TYPE_FLASH_PACK => data.shopItemGroup.GetFlashPack(mId)?.baseData.defaultName,
            IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION or IDs.REWARD_TYPE_UNLOCK_POWERUP => data.shopItemGroup.GetPowerUp(mId)?.baseData.defaultName,
            IDs.REWARD_TYPE_HERO or IDs.REWARD_TYPE_EQUIPMENT_SETS => data.heroesGroup.getHero(mId)?.GetDefaultName(),
            IDs.REWARD_TYPE_HERO_EQUIPMENT => data.equipmentGroup.GetEquipment(mId)?.baseData.Name,
            IDs.REWARD_TYPE_PET => data.petsGroup.GetPet(mId)?.baseData.name,
            IDs.REWARD_TYPE_HERO_SKIN or IDs.REWARD_TYPE_LEADER_SKIN or IDs.REWARD_TYPE_PET_SKIN => FindSkin()?.baseData.name,
            IDs.REWARD_TYPE_LEADER => data.leadersGroup.GetLeader(mId)?.baseData.name,
            IDs.REWARD_TYPE_UNLOCK_BUILDING => data.buildingGroup.GetBuildingById(mId)?.GetDefaultName(),
            _ => null,
        } ?? "";
    }

    /// <summary>Kind and target in one word for reports: lower case, without underscores.</summary>
    public string GetTrackName() => (GetTypeTrackName() + GetRewardTrackName()).ToLowerInvariant().Replace("_", "");

    /// <summary>Null when the reward is no skin.</summary>
    public SkinData? FindSkin() => mType switch
    {
        IDs.REWARD_TYPE_HERO_SKIN => GameData.getInstance().skinGroup.GetSkin(mId, SkinType.HeroSkin),
        IDs.REWARD_TYPE_LEADER_SKIN => GameData.getInstance().skinGroup.GetSkin(mId, SkinType.LeaderSkin),
        IDs.REWARD_TYPE_PET_SKIN => GameData.getInstance().skinGroup.GetSkin(mId, SkinType.PetSkin),
        _ => null,
    };
}
