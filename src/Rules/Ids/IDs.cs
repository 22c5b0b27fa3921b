/*
 * Gives fixed numbers to the kinds of things that the rules deal with, such as buildings, heroes,
 * currencies, rewards, counters, events and battle modes. Each commented block is a numbering of
 * its own, so the same number recurs from block to block and means something only together with
 * its kind. The values are compile-time constants, copied into the code that uses them, so an
 * assembly built against them must be rebuilt when one changes. Extend a block with a free number
 * rather than shifting those in use, because saves hold them.
 */
namespace Varrow.Rules;

/// <summary>Ids that the sheets, the saved data and the code share. Stored saves rely on these numbers.</summary>
public static partial class IDs
{
    // Buildings
    public const int BUILDING_NULL = -1;
    /// <summary>
    /// Zero is a real building, so absence has to be -1. A test such as id &gt; 0 would lose the
    /// rooftop; the same holds for leaders, pets, heroes and rarities.
    /// </summary>
    public const int BUILDING_ROOFTOP = 0;
    public const int BUILDING_THRONE = 1;
    public const int BUILDING_TAVERN = 2;
    public const int BUILDING_BLACKSMITH = 3;
    public const int BUILDING_MAGIC_LAB = 4;
    public const int BUILDING_MINE = 5;

    // Kings
    public const int LEADER_NULL = -1;
    public const int LEADER_KING = 0;
    public const int LEADER_QUEEN = 1;
    public const int LEADER_PRINCE = 2;
    public const int LEADER_PRINCESS = 3;

    // Pets
    public const int PET_NULL = -1;
    public const int PET_FROG = 0;
    public const int PET_DOG = 1;
    public const int PET_GARLIC = 2;
    /// <summary>
    /// The numbers do not follow the names here: PET_DOG_4 is 3, while PET_DOG_2 and PET_DOG_3 are
    /// 4 and 5. A pet id can't be computed from its suffix.
    /// </summary>
    public const int PET_DOG_4 = 3;
    public const int PET_DOG_2 = 4;
    public const int PET_DOG_3 = 5;
    public const int PET_TURTLE = 6;
    public const int PET_TURTLE_2 = 7;
    public const int PET_TURTLE_3 = 8;
    public const int PET_BIRD = 9;
    public const int PET_BIRD_2 = 10;
    public const int PET_BIRD_3 = 11;

    // Heroes
    public const int HERO_NULL = -1;
    public const int HERO_DRYAD = 0;
    public const int HERO_MUSKETEER = 1;
    public const int HERO_WITCH = 2;
    public const int HERO_KNIGHT = 3;
    public const int HERO_LION = 4;
    /// <summary>
    /// The duelist comes before the cannoneer and the hunter here, but after both in the blocks of
    /// hero skills.
    /// </summary>
    public const int HERO_DUELIST = 5;
    public const int HERO_CANNONEER = 6;
    public const int HERO_HUNTER = 7;

    // Equipment slots
    public const int SLOT_WEAPON = 0;
    public const int SLOT_ARMOR = 1;
    public const int SLOT_ACCESSORY = 2;

    // Attack types
    public const int ATK_TYPE_PHYSIC = 0;
    public const int ATK_TYPE_MAGIC = 1;
    public const int ATK_TYPE_TRUE = 2;

    // Currencies; the currency of seasonal event n is n + 6
    public const int CURRENCY_GOLD = 0;
    public const int CURRENCY_GEM = 1;
    public const int CURRENCY_HOLYDROP = 2;
    public const int CURRENCY_CRYSTAL = 3;
    public const int CURRENCY_FOOD = 4;
    public const int CURRENCY_BRICK = 5;
    public const int CURRENCY_REAL = 6;
    /// <summary>
    /// First of the seasonal run: EVENT_NEW_YEAR is 1 and 1 + 6 = 7, up to EVENT_CHRISTMAS with 5 +
    /// 6 = 11. EVENT_NONE would give 6, which is CURRENCY_REAL, so rule out the absence of an event
    /// before adding.
    /// </summary>
    public const int CURRENCY_NEW_YEAR = 7;
    public const int CURRENCY_VALENTINE = 8;
    public const int CURRENCY_EASTER = 9;
    public const int CURRENCY_HALLOWEEN = 10;
    public const int CURRENCY_CHRISTMAS = 11;
    /// <summary>
    /// Takes the number that an event 6 would get by the n + 6 rule, so another event can't simply
    /// follow on from 5.
    /// </summary>
    public const int CURRENCY_DUNGEON_GOLD = 12;

    // Enemy types
    public const int E_TYPE_NORMAL = 0;
    public const int E_TYPE_BOSS = 1;

    // Enemies; 99 is the gold monster
    public const int ENEMIES_0 = 0;
    public const int ENEMIES_1 = 1;
    public const int ENEMIES_2 = 2;
    public const int ENEMIES_3 = 3;
    public const int ENEMIES_4 = 4;
    public const int ENEMIES_5 = 5;
    public const int ENEMIES_6 = 6;
    public const int ENEMIES_7 = 7;
    public const int ENEMIES_8 = 8;
    public const int ENEMIES_9 = 9;
    public const int ENEMIES_10 = 10;
    public const int ENEMIES_11 = 11;
    public const int ENEMIES_12 = 12;
    public const int ENEMIES_13 = 13;
    public const int ENEMIES_14 = 14;
    /// <summary>
    /// Stands apart from the run 0 to 14, so enemy ids can't serve as positions in a list sized by
    /// their count.
    /// </summary>
    public const int ENEMIES_99 = 99;

    // Worlds
    public const int Plain = 0;
    public const int Dessert = 1;
    public const int Hell = 2;

    // Chests
    public const int CHEST_0 = 0;
    public const int CHEST_1 = 1;
    public const int CHEST_2 = 2;
    public const int CHEST_3 = 3;
    public const int CHEST_4 = 4;

    // Reward types; 6 is unused
    public const int REWARD_TYPE_CURRENCY = 1;
    /// <summary>
    /// Reward types start at 1, so a 0 left by default matches none of them.
    /// </summary>
    public const int REWARD_TYPE_CHEST = 2;
    public const int REWARD_TYPE_POWER_UP = 3;
    public const int REWARD_TYPE_POWER_UP_DURATION = 4;
    public const int REWARD_TYPE_HERO = 5;
    public const int REWARD_TYPE_UNLOCK_POWERUP = 7;
    public const int REWARD_TYPE_UNLOCK_BUNDLE = 8;
    public const int REWARD_TYPE_NORMAL_PACK = 9;
    public const int REWARD_TYPE_BUNDLE_PACK = 10;
    public const int REWARD_TYPE_FLASH_PACK = 11;
    public const int REWARD_TYPE_HERO_EQUIPMENT = 12;
    public const int REWARD_TYPE_EQUIPMENT_SETS = 13;
    public const int REWARD_TYPE_PET = 14;
    public const int REWARD_TYPE_HERO_SKIN = 15;
    public const int REWARD_TYPE_LEADER_SKIN = 16;
    public const int REWARD_TYPE_PET_SKIN = 17;
    public const int REWARD_TYPE_LEADER = 18;
    public const int REWARD_TYPE_UNLOCK_FEATURE = 19;
    public const int REWARD_TYPE_UNLOCK_BUILDING = 20;
    public const int REWARD_TYPE_MYTHICAL_ARTIFACT = 21;

    // Rarities
    public const int RARITY_NULL = -1;
    /// <summary>
    /// The rarities rise with their numbers and are compared as such: PriorKnowledge takes gear
    /// above RARITY_COMMON as a sign of use, a test that RARITY_NULL and RARITY_COMMON both fail.
    /// </summary>
    public const int RARITY_COMMON = 0;
    public const int RARITY_UNCOMMON = 1;
    public const int RARITY_RARE = 2;
    public const int RARITY_EPIC = 3;
    public const int RARITY_LEGENDARY = 4;
    public const int RARITY_MYTHICAL = 5;

    // Mine products
    public const int MINE_CRSYTAL = 0;
    /// <summary>
    /// Mine products have their own numbers: food is 1 here but 4 as a currency, so a product must
    /// be translated before it is used as a currency.
    /// </summary>
    public const int MINE_FOOD = 1;
    public const int MINE_BRICK = 2;

    // Enemy skills
    public const int TEETOTUM = 0;
    public const int STONE_GAZE = 1;
    public const int FIREBALL = 2;

    // Power-ups
    public const int POWER_UPS_SPEED = 0;
    public const int POWER_UPS_GOLD_BAG = 1;
    public const int POWER_UPS_AUTO_TAP = 2;
    public const int POWER_UPS_SKIP_WAVE = 3;
    public const int POWER_UPS_SHIELD = 4;
    public const int POWER_UPS_GOLD_BOOST = 5;
    public const int POWER_UPS_DAMAGE_BOOST = 6;
    public const int POWER_UPS_FREEZE_TIME = 7;
    public const int POWER_UPS_DOUBLE_GOLD = 8;
    public const int POWER_UPS_FAST_COOLDOWN = 9;

    // Attribute groups
    public const int AG_GLOABAL = 0;
    public const int AG_HERO = 1;
    public const int AG_KING = 2;
    public const int AG_ENEMY = 3;
    public const int AG_BONUS = 4;
    public const int AG_POWERUP = 5;
    public const int AG_MYTHICAL = 6;

    // Progress counters, and from 100 on conditions to reach
    public const int COUNT_QUEST_COMPLETED = 0;
    public const int COUNT_STAGE_PASSED = 1;
    public const int COUNT_PRESTIGE = 2;
    public const int COUNT_CHICKEN_CATCHED = 3;
    public const int COUNT_ENEMY_KILLED = 4;
    public const int COUNT_ITEM_BROKEN = 5;
    public const int COUNT_ITEM_CRAFTED = 6;
    public const int COUNT_HERO_ULTIMATE = 7;
    public const int COUNT_KING_ULTIMATE = 8;
    public const int COUNT_HERO_HEALING = 9;
    public const int COUNT_BUILDING_AT_LEVEL = 10;
    public const int COUNT_GIFT_RECEIVED = 11;
    public const int COUNT_HERO_AT_RARITY = 12;
    public const int COUNT_HERO_AT_RANK = 13;
    public const int COUNT_PET_UNLOCKED = 14;
    public const int COUNT_NORMAL_ARTIFACT = 15;
    public const int COUNT_HERO_SPECIAL_SKIN = 16;
    public const int COUNT_ARTIFACT_REROLL = 17;
    public const int COUNT_CHEST_OPEN = 18;
    public const int COUNT_HIDDEN_OBJECT = 19;
    public const int COUNT_CRITICAL_HIT = 20;
    public const int COUNT_ITEM_COLLECTED = 21;
    public const int COUNT_MYTHICAL_ARTIFACT = 22;
    public const int COUNT_GOLD_COLLECTED = 23;
    public const int COUNT_HERO_UNLOCKED = 24;
    /// <summary>
    /// Conditions begin at 100, which leaves 25 to 99 free for further counters without moving a
    /// number.
    /// </summary>
    public const int REACH_BUILDING_LEVEL = 100;
    public const int REACH_HERO_RANK = 101;
    public const int REACH_HERO_RARITY = 102;
    public const int REACH_PET_RANK = 103;

    // Skill types
    public const int SKILL_TYPE_ATTACK = 0;
    public const int SKILL_TYPE_DEFENSE = 1;
    public const int SKILL_TYPE_ULTILITIES = 2;

    // Unlock conditions
    public const int UNLOCK_BY_NONE = -1;
    /// <summary>
    /// Rank is 0, so the absence of a condition is -1. Events differ: EVENT_NONE is 0 and the real
    /// ones start at 1.
    /// </summary>
    public const int UNLOCK_BY_RANK = 0;
    public const int UNLOCK_BY_RARITY = 1;
    public const int UNLOCK_BY_PAY = 2;
    public const int UNLOCK_BY_EVENT = 3;

    // Seasonal events
    public const int EVENT_NONE = 0;
    public const int EVENT_NEW_YEAR = 1;
    public const int EVENT_VALENTINE = 2;
    public const int EVENT_EASTER = 3;
    public const int EVENT_HALLOWEEN = 4;
    public const int EVENT_CHRISTMAS = 5;

    // Shop visibility conditions
    public const int VISIBLE_IF_DAILY = 0;
    public const int VISIBLE_IF_WEEKLY = 1;
    public const int VISIBLE_IF_MONTHLY = 2;
    public const int VISIBLE_IF_WEEKEN = 3;
    public const int VISIBLE_IF_VIP = 4;
    public const int VISIBLE_IF_EVENT = 5;
    public const int VISIBLE_IF_PASS_STAGE = 6;

    // Features
    public const int FEATURE_SHOP = 0;
    public const int FEATURE_DAILY_GIFT = 1;
    public const int FEATURE_PRESTIGE = 2;
    public const int FEATURE_PET = 3;
    public const int FEATURE_BLACK_SMITH = 4;
    public const int FEATURE_DUNGEON_MODE = 5;
    public const int FEATURE_CASINO = 6;
    public const int FEATURE_DAILY_QUEST = 7;
    public const int FEATURE_MYTHICAL_ARTIFACT = 8;

    // Battle modes; only the first two exist
    public const int MODE_NORMAL = 0;
    /// <summary>
    /// BattleGroup keeps tickets for this mode and the two after it, but not for MODE_NORMAL;
    /// asking it for the tickets of mode 0 throws an exception.
    /// </summary>
    public const int MODE_DUNGEON = 1;
    /// <summary>
    /// BattleGroup creates a ticket counter under this number and the next, so both constants are
    /// in use.
    /// </summary>
    public const int MODE_XXX = 2;
    public const int MODE_YYY = 3;

    // Dungeon rules
    public const int DUNGEON_RULES_MELEE_BUFF = 0;
    public const int DUNGEON_RULES_RANGED_BUFF = 1;
    public const int DUNGEON_RULES_PHYSICAL_BUFF = 2;
    public const int DUNGEON_RULES_MAGICAL_BUFF = 3;
    public const int DUNGEON_RULES_CRITICAL_DAMAGE_BUFF = 4;
    public const int DUNGEON_RULES_CRITICAL_CHANCE_BUFF = 5;
    public const int DUNGEON_RULES_RESURRECT_BUFF = 6;

    // Chest types
    public const int CHEST_TYPE_COMENDATION = 0;
    /// <summary>
    /// These are not the CHEST_ ids above: CHEST_1 and CHEST_TYPE_COMMON are both 1 but belong to
    /// separate numberings.
    /// </summary>
    public const int CHEST_TYPE_COMMON = 1;
    public const int CHEST_TYPE_UNCOMMON = 2;
    public const int CHEST_TYPE_KING = 3;
    public const int CHEST_TYPE_ITEM = 4;

    // Free chest kinds
    public const int FREE_BY_TIME = 0;
    public const int FREE_BY_ADS = 1;

    // Shop display kinds
    public const int SHOW_NORMAL = 0;
    public const int SHOW_BUNDLE = 1;

    // Gem packs
    public const int GEM_PACK_0 = 0;
    public const int GEM_PACK_1 = 1;
    public const int GEM_PACK_2 = 2;
    public const int GEM_PACK_3 = 3;
    public const int GEM_PACK_4 = 4;

    // Bonus operations
    public const int ADD = 0;
    /// <summary>
    /// An operation left at 0, the default of an int, reads as ADD and not as this.
    /// </summary>
    public const int MULTIPLY = 1;
}
