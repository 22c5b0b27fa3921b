/*
 * Gives each attribute the number by which data rows and look-ups find each other. Nothing runs
 * here; the values only have to be distinct and to agree with the data. They run from 0 to 206
 * without a gap, then from 1001 to 1010 for shop conditions, with -1 for none. The numbers rise
 * down the list while the headings go by subject, so a heading can return further down and a
 * subject need not be one unbroken range. Renumbering an entry changes what existing rows with
 * that number mean.
 */
namespace Varrow.Rules;

// Attribute ids: the sheets' attribute rows and every look-up of a stat use them.
public static partial class IDs
{
    /// <summary>
    /// Zero cannot stand for none, because it is ATT_BASE_HP. An int left at its default therefore
    /// reads as hit points, and whoever means no attribute must set -1.
    /// </summary>
    public const int ATT_NULL = -1;

    // Base stats
    public const int ATT_BASE_HP = 0;
    public const int ATT_BASE_MOVE_SPD = 1;
    /// <summary>
    /// Melee and ranged attacks have separate ids for strength, reach and speed, 2 to 4 and 5 to 8,
    /// so a look-up has to choose the kind first.
    /// </summary>
    public const int ATT_BASE_MELEE_ATTACK = 2;
    public const int ATT_BASE_MELEE_RANGE = 3;
    public const int ATT_BASE_MELEE_ATTACK_SPD = 4;
    public const int ATT_BASE_RANGED_ATTACK = 5;
    /// <summary>
    /// The maximum has the lower id of the two, so a loop over 6 and 7 meets the far limit before
    /// the near one.
    /// </summary>
    public const int ATT_BASE_MAXIMUM_RANGE = 6;
    public const int ATT_BASE_MINIMUM_RANGE = 7;
    public const int ATT_BASE_RANGED_ATTACK_SPD = 8;
    public const int ATT_BASE_ARMOR = 9;
    public const int ATT_BASE_RESISTANCE = 10;
    public const int ATT_BASE_ATTACK_TYPE = 11;
    public const int ATT_BASE_LEVEL_UP_COST = 12;
    public const int ATT_BASE_GOLD_DROP = 13;
    public const int ATT_BASE_FEMALE = 14;
    /// <summary>
    /// Critical chance and damage recur under other ids for artifacts, the king and equipment. A
    /// value stored under one of them is not found by asking for another.
    /// </summary>
    public const int ATT_BASE_CRITICAL_CHANCE = 15;
    public const int ATT_BASE_CRITICAL_DAMAGE = 16;

    // Common and skill modifiers
    public const int ATT_COMMON_ATTACK_PERCENTAGE = 17;
    public const int ATT_COMMON_MELEE_ATTACK_PERCENTAGE = 18;
    public const int ATT_COMMON_ATTACK_SPEED_PERCENTAGE = 19;
    public const int ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE = 20;
    public const int ATT_COMMON_HP_PERCENTAGE = 21;
    public const int ATT_COMMON_GOLD_PERCENTAGE = 22;
    public const int ATT_SKILL_SKILL_COOLDOWN_SPEED = 23;
    public const int ATT_SKILL_SKILL_DAMAGE_PERCENTAGE = 24;
    /// <summary>
    /// Separate from ATT_COMMON_EFFECT_DURATION, 33, despite the similar name.
    /// </summary>
    public const int ATT_COMMON_BUFF_DURATION = 25;
    public const int ATT_SKILL_HEALING_DONE = 26;
    public const int ATT_SKILL_HEALING_RECEIVED = 27;
    public const int ATT_SKILL_SKILL_CRITTICAL_CHANCE = 28;
    /// <summary>
    /// The ids up to 32 form two pairs, healing and regeneration, each with an attack percentage
    /// first and a target hit point percentage second.
    /// </summary>
    public const int ATT_SKILL_HEALING_ATTACK_PERCENTAGE = 29;
    public const int ATT_SKILL_HEALING_TARGET_HP_PERCENTAGE = 30;
    public const int ATT_SKILL_REGEN_ATTACK_PERCENTAGE = 31;
    public const int ATT_SKILL_REGEN_TARGET_HP_PERCENTAGE = 32;
    public const int ATT_COMMON_EFFECT_DURATION = 33;
    /// <summary>
    /// Not the same as ATT_SKILL_SKILL_COOLDOWN_SPEED, 23; rows for one do not feed a look-up of
    /// the other.
    /// </summary>
    public const int ATT_COMMON_COOL_DOWN = 34;
    public const int ATT_SKILL_SLEEP_CHANCE = 35;
    /// <summary>
    /// Full and half damage have a radius each. The king's special attack has its own pair, 92 and
    /// 93.
    /// </summary>
    public const int ATT_COMMON_AOE_FULL_DAMAGE_RADIUS = 36;
    public const int ATT_COMMON_AOE_HALF_DAMAGE_RADIUS = 37;
    public const int ATT_SKILL_SHIELD_ATTACK_PERCENTAGE = 38;
    public const int ATT_SKILL_REFLECT_DAMAGE_ATTACK_PERCENTAGE = 39;
    public const int ATT_SKILL_REFLECT_DAMAGE_PERCENTAGE = 40;
    public const int ATT_SKILL_MAXIMUM_TARGET = 41;
    public const int ATT_SKILL_ARMOR_REDUCTION = 42;
    public const int ATT_SKILL_SLOW_ATTACKER = 43;
    public const int ATT_COMMON_DODGE_CHANCE = 44;
    public const int ATT_COMMON_ACCURACY = 45;
    public const int ATT_SKILL_BLOCK_CHANCE = 46;
    /// <summary>
    /// The blocked amount has two ids, 47 for a percentage of the own attack and 48 for one of the
    /// damage, next to the chance in 46.
    /// </summary>
    public const int ATT_SKILL_BLOCK_AMOUNT_OWN_ATTACK_PERCENTAGE = 47;
    public const int ATT_SKILL_BLOCK_AMOUNT_DAMAGE_PERCENTAGE = 48;
    public const int ATT_SKILL_BOSS_HP_DAMAGE_PERCENTAGE = 49;
    public const int ATT_SKILL_INSTANT_KILL_MINION_CHANCE = 50;
    public const int ATT_COMMON_CONE_ATTACK_LENGTH = 51;
    public const int ATT_COMMON_CONE_ATTACK_ANGLE = 52;
    public const int ATT_COMMON_CONE_ATTACK_DAMAGE = 53;
    public const int ATT_SKILL_IGNORE_ARMOR = 54;
    /// <summary>
    /// Stun chance has three numbers: 55 as an attribute, 23 as an effect and 2 as an attack extra,
    /// the last two in the class ID. Translate between them by name, never by number.
    /// </summary>
    public const int ATT_SKILL_STUN_CHANCE = 55;
    public const int ATT_SKILL_AIMED_SHOOT_STUN_CHANCE = 56;
    public const int ATT_SKILL_STUN_DURATION = 57;
    /// <summary>
    /// A base stat by prefix, yet outside 0 to 16, so a range test for base stats would miss it.
    /// </summary>
    public const int ATT_BASE_MELEE_DAMAGE = 58;
    public const int ATT_SKILL_HEX_CHANCE = 59;
    public const int ATT_SKILL_HEX_DURATION = 60;
    public const int ATT_SKILL_HEX_DAMAGE_INCREASE = 61;
    public const int ATT_SKILL_ALLIES_RESISTANCE = 62;
    public const int ATT_SKILL_CHARM_DURATION = 63;
    public const int ATT_SKILL_CHARM_HP_LIMIT = 64;
    public const int ATT_SKILL_CHARMED_ATTACK_BUFF = 65;
    public const int ATT_SKILL_TARGET_ATTACK_DOWN = 66;
    public const int ATT_SKILL_ALLIES_DODGE = 67;
    public const int ATT_SKILL_DAMAGE_ALL = 68;
    /// <summary>
    /// A rectangle is described by two ids, a cone by three, 51 to 53, the third being its damage.
    /// </summary>
    public const int ATT_COMMON_RECT_ATTACK_LENGTH = 69;
    public const int ATT_COMMON_RECT_ATTACK_WIDTH = 70;
    public const int ATT_SKILL_PROTECT_ALLIES_AOE = 71;
    public const int ATT_SKILL_PROTECT_ALLIES_FEMALE = 72;
    public const int ATT_SKILL_BLOCK_COUNTER_CHANCE = 73;
    public const int ATT_SKILL_BLIND_CHANCE = 74;
    public const int ATT_SKILL_TAUNT_AOE = 75;
    public const int ATT_SKILL_GAIN_CHARGE_ON_ATTACKED = 76;
    public const int ATT_SKILL_REDUCE_DAMAGE_TAKEN = 77;
    public const int ATT_SKILL_MAXIMUM_CHARGE = 78;
    /// <summary>
    /// The values per charge are 79, 80 and 82; 81 is a counter chance and does not belong to them.
    /// </summary>
    public const int ATT_SKILL_ATTACK_PER_CHARGE = 79;
    public const int ATT_SKILL_ATTACK_SPD_PER_CHARGE = 80;
    public const int ATT_SKILL_COUNTER_CHANCE = 81;
    public const int ATT_SKILL_REGEN_PER_CHARGE = 82;
    public const int ATT_SKILL_ALLIES_ATTACK = 83;
    public const int ATT_SKILL_AVOID_DEATH_CHANCE = 84;

    // Taps of the king
    public const int ATT_KING_MAXIMUM_ENERGY = 85;
    public const int ATT_KING_ENERGY_PER_TAP = 86;
    public const int ATT_KING_ENERGY_PER_ACTIVE_SECOND = 87;
    public const int ATT_KING_ENERGY_PER_INACTIVE_SECOND = 88;
    public const int ATT_KING_INACTIVE_THRESHOLD = 89;
    public const int ATT_KING_SPECIAL_DAMAGE_MULTIPLIER = 90;
    public const int ATT_KING_SPECIAL_STUN_CHANCE = 91;
    public const int ATT_KING_SPECIAL_FULL_DAMAGE_AOE = 92;
    public const int ATT_KING_SPECIAL_HALF_DAMAGE_AOE = 93;
    public const int ATT_KING_SPECIAL_TRIGGER_ATTACK_COUNT = 94;
    public const int ATT_KING_EFFECT_LIVE_TIME = 95;
    public const int ATT_KING_ATTACK_PER_SECOND = 96;
    public const int ATT_KING_SPECIAL_ATTACK_PER_SECOND = 97;

    // Artifact bonuses, in percent
    public const int ATT_ARTIFACT_ATTACK_PERCENTAGE = 98;
    public const int ATT_ARTIFACT_HP_PERCENTAGE = 99;
    public const int ATT_ARTIFACT_GOLD_PERCENTAGE = 100;
    public const int ATT_ARTIFACT_KING_DAMAGE = 101;
    public const int ATT_ARTIFACT_HERO_DAMAGE = 102;
    public const int ATT_ARTIFACT_MELEE_DAMAGE = 103;
    public const int ATT_ARTIFACT_RANGED_DAMAGE = 104;
    public const int ATT_ARTIFACT_PHYSICAL_DAMAGE = 105;
    public const int ATT_ARTIFACT_MAGICAL_DAMAGE = 106;
    public const int ATT_ARTIFACT_ENEMY_DAMAGE = 107;
    public const int ATT_ARTIFACT_BOSS_DAMAGE = 108;
    /// <summary>
    /// The order turns round here: enemy precedes boss for damage, but boss precedes enemy for
    /// health. No fixed step leads from a damage id to its health id.
    /// </summary>
    public const int ATT_ARTIFACT_BOSS_HEALTH = 109;
    public const int ATT_ARTIFACT_ENEMY_HEALTH = 110;
    public const int ATT_ARTIFACT_KING_CRIT_CHANCE = 111;
    public const int ATT_ARTIFACT_KING_CRIT_DAMAGE = 112;
    public const int ATT_ARTIFACT_KING_SPECIAL_DAMAGE = 113;
    public const int ATT_ARTIFACT_HERO_CRIT_CHANCE = 114;
    public const int ATT_ARTIFACT_HERO_CRIT_DAMAGE = 115;
    public const int ATT_ARTIFACT_HERO_SKILL_DAMAGE = 116;
    public const int ATT_ARTIFACT_HERO_SKILL_COOLDOWN = 117;
    public const int ATT_ARTIFACT_BOSS_GOLD = 118;
    public const int ATT_ARTIFACT_BOSS_DROP_CHANCE = 119;
    public const int ATT_ARTIFACT_PRESTIGE_REWARD = 120;
    public const int ATT_ARTIFACT_FREECHEST_COOLDOWN = 121;
    public const int ATT_ARTIFACT_FAIRY_COOLDOWN = 122;
    public const int ATT_ARTIFACT_SKIP_WAVE_CHANCE = 123;
    public const int ATT_ARTIFACT_OFFLINE_GOLD = 124;
    public const int ATT_ARTIFACT_MANUAL_COLLECT_BONUS = 125;
    /// <summary>
    /// Power-up bonuses of artifacts come in pairs, value before limit: 126 with 127 and 128 with
    /// 129.
    /// </summary>
    public const int ATT_ARTIFACT_POWER_UPS_SPEED_UP_VALUE = 126;
    public const int ATT_ARTIFACT_POWER_UPS_SPEED_UP_LIMIT = 127;
    public const int ATT_ARTIFACT_POWER_UPS_GOLDBAG_VALUE = 128;
    public const int ATT_ARTIFACT_POWER_UPS_GOLDBAG_LIMIT = 129;
    public const int ATT_ARTIFACT_HERO_UPGRADE_COST = 130;
    public const int ATT_ARTIFACT_KING_UPGRADE_COST = 131;

    // Mythical artifact bonuses
    public const int ATT_MYTHICAL_FREE_UPGRADE_CHANCE = 132;
    /// <summary>
    /// This is an id, not an amount; the figure of 18000 is Constants.QP_CAP.
    /// </summary>
    public const int ATT_MYTHICAL_QPCAP_INCREASE = 133;
    public const int ATT_MYTHICAL_DAMAGE_FROM_QP = 134;
    public const int ATT_MYTHICAL_HP_FROM_QP = 135;
    public const int ATT_MYTHICAL_GOLD_FROM_QP = 136;
    public const int ATT_MYTHICAL_ITEM_BOOST = 137;
    public const int ATT_MYTHICAL_PORTAL_CHANCE = 138;
    public const int ATT_MYTHICAL_PORTAL_LIMIT = 139;

    // Power-up values
    public const int ATT_POWER_UPS_SPEED_BONUS = 140;
    /// <summary>
    /// Covers wave gold only by name and number; ATT_POWER_UPS_GOLD_MULTIPLIER is 176, in the later
    /// run of power-up ids.
    /// </summary>
    public const int ATT_POWER_UPS_WAVE_GOLD_MULTIPLIER = 141;
    public const int ATT_POWER_UPS_TAP_PER_SECOND = 142;
    public const int ATT_POWER_UPS_WAVE_SKIP = 143;
    public const int ATT_POWER_UPS_SHIELD = 144;
    public const int ATT_POWER_UPS_DAMAGE_BOOST = 145;
    public const int ATT_POWER_UPS_DURATION = 146;

    // Taps of the king
    public const int ATT_KING_EFFECT_MOVE_SPEED = 147;
    public const int ATT_KING_ATTACK_INTERVAL = 148;
    public const int ATT_KING_ATTACK_DAMAGE = 149;
    public const int ATT_KING_NORMAL_ATTACK_PERCENTAGE = 150;
    /// <summary>
    /// The king has three pairs of critical ids: 151 and 152 without a kind, 154 and 155 for
    /// special attacks, 156 and 157 for normal ones. In each the chance comes first.
    /// </summary>
    public const int ATT_KING_CRIT_CHANCE = 151;
    public const int ATT_KING_CRIT_DAMAGE = 152;
    /// <summary>
    /// Separate from ATT_KING_SPECIAL_DAMAGE_MULTIPLIER, 90: a percentage and a multiplier are
    /// different scales, so rows cannot be moved from one to the other by changing the id alone.
    /// </summary>
    public const int ATT_KING_SPECIAL_DAMAGE_PERCENTAGE = 153;
    public const int ATT_KING_SPECIAL_CRIT_CHANCE = 154;
    public const int ATT_KING_SPECIAL_CRIT_DAMAGE = 155;
    public const int ATT_KING_NORMAL_CRIT_CHANCE = 156;
    public const int ATT_KING_NORMAL_CRIT_DAMAGE = 157;
    public const int ATT_KING_SPECIAL_NUMBER_OF_ATTACK = 158;
    public const int ATT_KING_SPECIAL_SUB_TARGET_DAMAGE_PERCENTAGE = 159;
    public const int ATT_KING_AUTOTAP_PER_SECOND = 160;
    public const int ATT_KING_ARMOR_REDUCTION = 161;
    public const int ATT_KING_RESIST_REDUCTION = 162;
    public const int ATT_KING_SPECIAL_BURN_CHANCE = 163;
    public const int ATT_KING_NORMAL_SLOW_CHANCE = 164;
    public const int ATT_KING_SPECIAL_SLOW_CHANCE = 165;
    /// <summary>
    /// The matching damage percentage for sub targets is 159, not a neighbouring id.
    /// </summary>
    public const int ATT_KING_SPECIAL_NUMBER_OF_SUB_TARGET = 166;
    public const int ATT_KING_ATTACK_PERCENTAGE = 167;

    // Common and skill modifiers
    public const int ATT_SKILL_TYPE = 168;
    public const int ATT_SKILL_PETRIFIED_CHANCE = 169;
    /// <summary>
    /// One of three burn chances; the king's is 163 and the skills' 197.
    /// </summary>
    public const int ATT_BURN_CHANCE = 170;

    // Artifact bonuses, in percent
    public const int ATT_ARTIFACT_GOLDEN_MONSTER_GOLD = 171;
    public const int ATT_ARTIFACT_GOLDEN_MONSTER_CHANCE = 172;

    // Mythical artifact bonuses
    public const int ATT_MYTHICAL_GOLDEN_MONSTER_WAVE_CHANCE = 173;
    public const int ATT_MYTHICAL_GOLDEN_MONSTER_WAVE_GOLD = 174;

    // Power-up values
    public const int ATT_POWER_UPS_FREEZE_TIME = 175;
    public const int ATT_POWER_UPS_GOLD_MULTIPLIER = 176;
    public const int ATT_POWER_UPS_FAST_COOLDOWN = 177;

    // Common and skill modifiers
    public const int ATT_SKILL_ENEMY_RANGED_DAMAGE_DOWN = 178;
    public const int ATT_SKILL_EXPLOSIVE_ATTACK_CHANCE = 179;
    public const int ATT_SKILL_PIERCE_DAMAGE_REDUCTION = 180;
    /// <summary>
    /// The chance to slow is followed by separate ids for attack speed and movement, 182 and 183.
    /// </summary>
    public const int ATT_SKILL_SLOW_CHANCE = 181;
    public const int ATT_SKILL_SLOW_ATTACK_SPEED = 182;
    public const int ATT_SKILL_SLOW_MOVE_SPEED = 183;
    public const int ATT_SKILL_ENEMY_DAMAGE_DOWN = 184;
    public const int ATT_SKILL_DAMAGE_ENEMY_DEBUFFED_INCREASE = 185;
    public const int ATT_SKILL_GOLD_DROP_PERCENTAGE = 186;
    public const int ATT_SKILL_MULTI_ATTACK_CHANCE = 187;
    public const int ATT_SKILL_GOLD_WAVE_DROP_MULTIPLIER = 188;
    public const int ATT_COMMON_ATTACK_BUFF_PERCENTAGE = 189;
    public const int ATT_SKILL_GOLD_GIFT_BONUS = 190;
    public const int ATT_SKILL_EVADE_COUNTER_CHANCE = 191;
    public const int ATT_SKILL_BLEEDING_CHANCE = 192;
    public const int ATT_SKILL_ALL_ENEMY_DAMAGE_DOWN = 193;
    public const int ATT_SKILL_GOLDEN_MONSTER_CHANCE = 194;
    public const int ATT_SKILL_CRITICAL_DAMAGE_BLEEDING = 195;
    public const int ATT_SKILL_GOLDEN_MONSTER_GOLD = 196;
    public const int ATT_SKILL_BURN_CHANCE = 197;

    // Bonuses of worn equipment
    public const int ATT_ITEM_CRIT_DAMAGE = 198;
    public const int ATT_ITEM_CRIT_CHANCE = 199;
    public const int ATT_ITEM_COOLDOWN_REDUCTION = 200;
    public const int ATT_ITEM_BLOCK_CHANCE = 201;
    public const int ATT_ITEM_ATTACK_SPEED = 202;
    public const int ATT_ITEM_ATTACK_BONUS = 203;
    public const int ATT_ITEM_HP_BONUS = 204;
    public const int ATT_ITEM_GOLD_BONUS = 205;
    public const int ATT_ITEM_EVASION = 206;

    // Conditions of shop items
    public const int ATT_UNLOCK_CONDITION = 1001;
    /// <summary>
    /// A condition and its value are two rows that belong together, as in SkinList.Review, where a
    /// rank condition with the value 3 is met from rank 3 on.
    /// </summary>
    public const int ATT_UNLOCK_CONDITION_VALUE = 1002;
    public const int ATT_VISIBLE_CONDITION = 1003;
    /// <summary>
    /// The second such pair, with 1003 as its condition.
    /// </summary>
    public const int ATT_VISIBLE_CONDITION_VALUE = 1004;
    public const int ATT_VISIBLE_DURATION = 1005;
    public const int ATT_EVENT_TYPE = 1006;
    public const int ATT_CURRENCY_TYPE = 1007;
    /// <summary>
    /// The limits per session and in total have an id each, so one can be given without the other.
    /// </summary>
    public const int ATT_MAX_BUY_SESSION = 1008;
    public const int ATT_MAX_BUY_TOTAL = 1009;
    public const int ATT_BOND_WITH_BUNDLE_PACK = 1010;
}
