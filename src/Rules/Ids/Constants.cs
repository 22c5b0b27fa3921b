/*
 * Gathers the balance numbers of levels, enemies, battle, prestige, buildings, shop and tickets in
 * one place. It holds no logic and checks nothing, so a changed value acts directly wherever it is
 * read. Mind the types: two int constants divide as whole numbers, while a float draws the
 * calculation to float. Values of constants are compiled into the code that uses them, so a
 * separate assembly must be rebuilt after a change.
 */
namespace Varrow.Rules;

/// <summary>Numbers that tune the whole game. Times are in seconds, growth is a factor per step.</summary>
public static partial class Constants
{
    // Levels and ranks
    public const float UPGRADE_GROWTH = 1.4f;
    /// <summary>
    /// Two steps multiply by 25, against 1.96 for two steps of UPGRADE_GROWTH.
    /// </summary>
    public const float LEVEL_GROWTH = 5f;
    public const float RANK_GROWTH = 1.5f;
    public const int HERO_LEVEL_UPGRADE_BREAK = 10;
    /// <summary>
    /// Higher than UPGRADE_GROWTH, so cost outruns gain: ten steps multiply by about 80 here and by
    /// about 29 there.
    /// </summary>
    public const float UPGRADE_COST_GROWTH = 1.55f;
    /// <summary>
    /// Lower than LEVEL_GROWTH, the other way round from upgrades.
    /// </summary>
    public const float LEVEL_COST_GROWTH = 4f;
    public const float RANK_COST_COEFFIENCE = 1.5f;
    public const int BASE_RANK_COST = 2;
    public const int BASE_RANK_UP_COST = 10;
    public const int BASE_EVOLE_HERO_COST = 10;
    public const int BASE_PET_RANK_COST = 100;

    // What nobody needs, at half the price of the flash deals
    public const int FOOD_FOR_PET_PIECE = 100;
    public const int CRYSTALS_FOR_HERO_CARD = 10;

    // The king
    public const float KING_UPGRADE_GROWTH = 1.4f;
    /// <summary>
    /// The king's upgrade and level factors equal the unprefixed ones above but are constants of
    /// their own, so tuning one set leaves the other alone.
    /// </summary>
    public const float KING_LEVEL_GROWTH = 5f;
    public const float KING_UPGRADE_COST_GROWTH = 1.55f;
    public const float KING_LEVEL_COST_GROWTH = 4f;
    public const float KING_HP_GROWTH = 1.3f;
    public const float KING_WORLD_HP_GROWTH = 2f;
    public const float KING_SAFE_ZONE_SIZE = 8f;

    // Enemies and their gold
    public const float ENEMY_GROWTH = 1.3f;
    public const float ENEMY_WORLD_GROWTH = 5f;
    public const float GOLDEN_MONSTER_CHANCE = 1f;             // percent
    /// <summary>
    /// One in a thousand, not one in ten; compared with a roll from 0 to 1 it must first be divided
    /// by 100.
    /// </summary>
    public const float GOLDEN_MONSTER_WAVE_CHANCE = 0.1f;      // percent
    public const float BOSS_GIFT_DROP_CHANCE = 1f;

    // Battle
    public const int BOSS_TIME_LIMIT = 60;
    public const int BASE_WAVE_TIME = 20;
    public const float RESPAWN_TIME = 15f;
    public const int MAX_EQUIP_ALLIES_TYPE = 5;
    public const float BULLET_SPEED = 21f;
    public const float GRAVITY = 30f;
    public const float ELLIPSE_FACTOR = 0.5f;
    public const float BOSS_DISTANCE_RATIO = 0.2f;
    public const int COURIER_INTERVAL = 90;
    public const int MIN_TIME_CHECK_OFFLINE = 300;

    // Prestige
    public const int BASE_HOLY_DROP = 200;
    public const int RESET_STAGE_STEP = 30;
    public const float RESET_GROW_FACTOR = 1.5f;
    public const int RESET_DOUBLE_GEM_COST = 100;

    // Artifacts
    public const int ARTIFACT_ROLL_COST = 100;
    public const float ARTIFACT_MYTH_ROLL_COST = 200000f;
    public const float ARTIFACT_MYTH_UPGRADE_COST = 150000f;
    public const float ARTIFACT_MYTH_UPGRADE_COST_PER_LEVEL = 50000f;
    public const int QP_CAP = 18000;
    public const int QP_MILESTONE = 10000;
    public const int QP_GROWSTEP = 10000;

    // Home buildings
    public const int BUILDING_ADS_VALUE = 600;
    public const int BUILDING_BLOCK_DURATION = 300;
    /// <summary>
    /// Must not exceed the maximum below. The pair spans two and a half to five minutes.
    /// </summary>
    public const int BUILDING_REWARD_INTERVAL_MIN = 150;
    public const int BUILDING_REWARD_INTERVAL_MAX = 300;
    public const int BUILDING_SPEEDUP_AD_DURATION = 900;
    public const int BUILDING_SPEEDUP_COST = 25;
    public const int BUILDING_SPEEDUP_DURATION = 900;

    // Shop, roulette and events
    public const int FLASH_DURATION = 7200;
    public const int FLASH_REFRESH_COST = 15;
    public const int CHEST_ADS_COUNTDOWN = 3600;
    public const int ADS_REWARD_COOLDOWN = 7200;
    public const int ADS_REWARD_TOTAL_CHANCES = 5;
    public const int ADS_REWARD_VALUE = 10;
    public const int CASINO_COST = 50;
    public const int CASINO_COST_INC = 25;

    // Dungeon tickets
    public const int MAXIMUM_TICKET = 3;
    public const int REFILL_COST = 50;
    public const int TICKET_COUNTDOWN = 3600;
}
