/*
 * Turns ids of currencies, gear, skills, pets, buildings and rarities into picture names and looks
 * those up among the loaded sprites. A getter builds the name from its numbers or takes it from a
 * table, then hands it to find, which fills mSprites on first need. Rarities pass through ofRarity
 * for a range check. Bad rarities and skill indexes are logged, while unknown currencies, modes,
 * buildings and rules give null quietly, so callers must be ready for null in either case.
 */
namespace Varrow.Rules;

// Pictures. Heroes count from 00 in the names of gear, and from 01 everywhere else.
public sealed partial class GeneralSetting
{
    /// <summary>
    /// These constants are sprite names. Each must match the name of a loaded sprite, though
    /// capitals may differ, because find ignores them.
    /// </summary>
    public const string ICON_CURRENCY_GOLD = "iconSmallGold", ICON_CURRENCY_GOLD_BIG = "iconBigGold";
    public const string ICON_CURRENCY_GEM = "iconSmallGem", ICON_CURRENCY_GEM_BIG = "iconBigGem";
    public const string ICON_CURRENCY_HOLYDROP = "iconSmallHolyDrop", ICON_CURRENCY_HOLYDROP_BIG = "iconBigHolyDrop";
    public const string ICON_CURRENCY_CRSYTAL = "iconSmallCrystal", ICON_CURRENCY_CRSYTAL_BIG = "iconBigCrystal";
    public const string ICON_CURRENCY_FOOD = "iconSmallPetFood", ICON_CURRENCY_FOOD_BIG = "iconBigPetFood";
    public const string ICON_CURRENCY_WOOD = "iconSmallWood", ICON_CURRENCY_WOOD_BIG = "iconBigWood";
    public const string ICON_CURRENCY_NEW_YEAR = "iconSmallFirecracker", ICON_CURRENCY_NEW_YEAR_BIG = "iconBigFirecracker";
    public const string ICON_CURRENCY_VALENTINE = "iconSmallHeart", ICON_CURRENCY_VALENTINE_BIG = "iconBigHeart";
    public const string ICON_CURRENCY_EASTER = "iconSmallEgg", ICON_CURRENCY_EASTER_BIG = "iconBigEgg";
    public const string ICON_CURRENCY_HALLOWEEN = "iconSmallMask", ICON_CURRENCY_HALLOWEEN_BIG = "iconBigMask";
    public const string ICON_CURRENCY_CHRISMAS = "iconSmallPine", ICON_CURRENCY_CHRISMAS_BIG = "iconBigPine";
    public const string ICON_CURRENCY_DUNGEON_GOLD = "iconSmallGold2", ICON_CURRENCY_DUNGEON_GOLD_BIG = "iconBigGold2";
    public const string ICON_TICKET = "iconSmallTicket", ICON_TICKET_BIG = "iconBigTicket";
    /// <summary>
    /// These two belong to GetSpecialTicketIcon: the first is the broken ticket, the second the
    /// whole one.
    /// </summary>
    public const string ICON_TICKET_BREAK = "iconTicketBreak", ICON_TICKET_MULTI_BIG = "iconTicket";
    public const string ICON_SPECIAL_GOLD = "iconFreeGold", ICON_SPECIAL_GEM = "iconFreeGem";
    public const string ICON_SPECIAL_CRYSTAL = "iconFreeCrystal", ICON_SPECIAL_EASTER = "iconFreeEgg";
    public const string ICON_BG_RARITY_NULL = "iconItemBase06";
    public const string ICON_HERO = "iconBigHero", ICON_ITEM = "iconSmallItem", ICON_PET = "iconPet";
    public const string ICON_LOCK = "iconLock", ICON_HIDE = "graphCraft02C", ICON_SKIN = "skinIcon", ICON_SET = "iconFullSetItemBig";
    public const string BANNER_EASTER_POPUP = "EasterBanner";

    /// <summary>By currency; real money has no picture.</summary>
    private static readonly (string Small, string Big)?[] CurrencyIcons =
    [
        (ICON_CURRENCY_GOLD, ICON_CURRENCY_GOLD_BIG), (ICON_CURRENCY_GEM, ICON_CURRENCY_GEM_BIG), (ICON_CURRENCY_HOLYDROP, ICON_CURRENCY_HOLYDROP_BIG),
        (ICON_CURRENCY_CRSYTAL, ICON_CURRENCY_CRSYTAL_BIG), (ICON_CURRENCY_FOOD, ICON_CURRENCY_FOOD_BIG), (ICON_CURRENCY_WOOD, ICON_CURRENCY_WOOD_BIG), null,
        (ICON_CURRENCY_NEW_YEAR, ICON_CURRENCY_NEW_YEAR_BIG), (ICON_CURRENCY_VALENTINE, ICON_CURRENCY_VALENTINE_BIG), (ICON_CURRENCY_EASTER, ICON_CURRENCY_EASTER_BIG),
        (ICON_CURRENCY_HALLOWEEN, ICON_CURRENCY_HALLOWEEN_BIG), (ICON_CURRENCY_CHRISMAS, ICON_CURRENCY_CHRISMAS_BIG), (ICON_CURRENCY_DUNGEON_GOLD, ICON_CURRENCY_DUNGEON_GOLD_BIG),
    ];

    /// <summary>From the throne hall to the mine, 1 to 5.</summary>
    private static readonly string[] BuildingIcons = ["Throne", "Tavern", "BlackSmith", "Magic", "Mine"];

    /// <summary>
    /// Indexed by rule id from 0 to 6. Ids 4 and 5 share the critical picture on purpose of
    /// position: removing the repeat would shift the cool-down from 6 to 5.
    /// </summary>
    private static readonly string[] RuleIcons =
    [
        "iconRule_ModeMeleeDMG", "iconRule_ModeRangeDMG", "iconRule_ModePhysicalDmg", "iconRule_MagicDMG",
        "iconRule_CriticalDMG", "iconRule_CriticalDMG", "iconRule_CoolDown",
    ];

    /// <summary>
    /// Laid out hero by hero, so the index is hero * SkillsOfHero + slot, both counted from 0,
    /// while the names count from 01. Index 0 is skill_01_01, and index SkillsOfHero is
    /// skill_02_01. A hero added at the end of FigureNames.Heroes leaves the earlier indexes alone;
    /// another number of skills per hero moves them.
    /// </summary>
    private static readonly string[] SkillIcons =
        [.. Enumerable.Range(0, FigureNames.Heroes.Count).SelectMany(hero => Enumerable.Range(0, SkillTreeGroup.SkillsOfHero).Select(slot => $"skill_{hero + 1:00}_{slot + 1:00}"))];

    /// <summary>
    /// Empty until find is first called. The comparer is what makes capitals irrelevant in
    /// look-ups.
    /// </summary>
    private readonly Dictionary<string, Sprite> mSprites = new(StringComparer.OrdinalIgnoreCase);

    public Sprite? GetCommonIcon(string pName) => find(pName);
    public Sprite? GetShopItemIcon(string pId) => find(pId);
    public Sprite? GetFeatureIcon(int pId) => find($"feature_{pId}");
    public Sprite? GetPowerUpIcon(int pId) => find($"powerup_{pId}");
    public Sprite? GetPowerUpSmallIcon(int pId) => find($"powerup_small_{pId}");

    /// <summary>
    /// The null rarity is picked out before the range check in ofRarity. Rarities 0 to 5 give
    /// iconItemBase00 to iconItemBase05, and the null rarity has 06.
    /// </summary>
    public Sprite? GetRarityBoxBg(int pRarity) => pRarity == IDs.RARITY_NULL ? find(ICON_BG_RARITY_NULL) : ofRarity("iconItemBase0", pRarity);
    public Sprite? GetRarityCircleBg(int pRarity) => ofRarity("rarityCircle_", pRarity);
    public Sprite? GetRarityHexIcon(int pRarity) => ofRarity("rarityHex_", pRarity);
    public Sprite? GetRarityBar(int pRarity) => ofRarity("rarityBar_", pRarity);
    public Sprite? GetRarityArtifactBg(int pRarity) => ofRarity("rarityArtifact_", pRarity);

    /// <summary>What gear is crafted of.</summary>
    public Sprite? GetElementIcon(int pRarity) => ofRarity("element_", pRarity);

    /// <summary>
    /// A bad index is logged and gives null, instead of throwing from the array.
    /// </summary>
    public Sprite? GetSkillIcon(int pIndex) => pIndex >= 0 && pIndex < SkillIcons.Length ? find(SkillIcons[pIndex]) : missing<Sprite>(pIndex);

    /// <summary>Here capitals matter. -1 when there is none.</summary>
    public int GetSkillIconIndex(string pName)
    {
        // The reverse of GetSkillIcon: skill_01_01 gives 0. Array.IndexOf compares strings
        // exactly, unlike find, and its -1 is passed on after the name is logged.
        var index = Array.IndexOf(SkillIcons, pName);
        if (index < 0) notFound(pName);
        return index;
    }

    /// <summary>
    /// The name comes ready-made from SkinData.IconName with the kind already in it, so the type
    /// plays no part in the look-up.
    /// </summary>
    public Sprite? GetSkinIcon(string pSkinName, SkinType pSkinType) => find(pSkinName);
    /// <summary>
    /// Pet 0 has the picture pet_01.
    /// </summary>
    public Sprite? GetPetIcon(int pId) => find($"pet_{pId + 1:00}");
    /// <summary>
    /// The hero id is not raised by one here: slot 2 of hero 0 at rarity 3 is item_00_2_3.
    /// </summary>
    public Sprite? GetEquipmentIcon(int pSlot, int pHeroId, int pRarity) => find($"item_{pHeroId:00}_{pSlot}_{pRarity}");

    /// <param name="pIndex">An attribute group.</param>
    public Sprite? GetArtifactIcon(int pIndex, bool pIsGroupIcon) => pIsGroupIcon ? find($"artifact_group_{pIndex}") : find($"artifact_{pIndex}");

    /// <summary>
    /// Id 6 holds a null entry and fails the pattern, so it gives null without a log line, as an id
    /// out of range does. That empty place must stay, or the currencies after it would take their
    /// neighbour's picture.
    /// </summary>
    public Sprite? GetCurrencyIcon(int pId, bool pBig) =>
        pId >= 0 && pId < CurrencyIcons.Length && CurrencyIcons[pId] is { } icon ? find(pBig ? icon.Big : icon.Small) : null;

    /// <summary>The large picture of a currency that is given away.</summary>
    public Sprite? GetSpeicalRewardIcon(int pRewardType, int pRewardId) => (pRewardType, pRewardId) switch
    {
        (IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD) => find(ICON_SPECIAL_GOLD),
        (IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM) => find(ICON_SPECIAL_GEM),
        (IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_CRYSTAL) => find(ICON_SPECIAL_CRYSTAL),
        (IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_EASTER) => find(ICON_SPECIAL_EASTER),
        _ => null,
    };

    /// <summary>
    /// Only the dungeon has tickets; any other mode gives null without a search.
    /// </summary>
    public Sprite? GetTicketIcon(int pMode, bool pBig) => pMode == IDs.MODE_DUNGEON ? find(pBig ? ICON_TICKET_BIG : ICON_TICKET) : null;
    public Sprite? GetSpecialTicketIcon(int pMode, bool pBroken) => pMode == IDs.MODE_DUNGEON ? find(pBroken ? ICON_TICKET_BREAK : ICON_TICKET_MULTI_BIG) : null;

    /// <summary>
    /// Ids start at 1 and the array at 0, hence the subtraction: building 1 gives iconRoomInfThrone
    /// and building 5 iconRoomInfMine. Id 0 is refused.
    /// </summary>
    public Sprite? GetBuildingThumb(int pId) => pId >= 1 && pId <= BuildingIcons.Length ? find("iconRoomInf" + BuildingIcons[pId - 1]) : null;
    public Sprite? GetBuildingIcon(int pId) => pId >= 1 && pId <= BuildingIcons.Length ? find("iconBuilding" + BuildingIcons[pId - 1]) : null;
    /// <summary>
    /// Unlike buildings, rules count from 0.
    /// </summary>
    public Sprite? GetRuleIcon(int pId) => pId >= 0 && pId < RuleIcons.Length ? find(RuleIcons[pId]) : null;

    /// <summary>
    /// The number of colours decides which rarities exist, so a new rarity needs an entry in
    /// RarityColors as well as its sprites. With six colours, 0 to 5 pass and 6 is reported.
    /// </summary>
    private Sprite? ofRarity(string name, int rarity) => rarity >= 0 && rarity < RarityColors.Length ? find($"{name}{rarity}") : missing<Sprite>(rarity);

    /// <summary>Capitals do not matter.</summary>
    private Sprite? find(string name)
    {
        // Runs on the first look-up, so World.Current and its content must be ready by then.
        // TryAdd keeps the first of two sprites whose names differ only in capitals, where Add
        // would throw.
        if (mSprites.Count == 0)
            foreach (var picture in World.Current.Services.Content.Sprites) mSprites.TryAdd(picture.Name, picture);
        // A miss is not remembered: asking again for the same absent name logs it again.
        if (mSprites.TryGetValue(name, out var sprite)) return sprite;
        notFound(name);
        return null;
    }

    private static void notFound(string name) => Debug.LogError($"Not found {nameof(Sprite)} with name {name}");
}
