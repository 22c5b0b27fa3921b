/*
 * Numbers the hero skills from 0 to 87 without a gap, in eight blocks of eleven. The constants
 * belong to the same static class as the ids of heroes, enemies and the rest, so a new name must
 * differ from those in either part. Since that class shares its numbers with the sheets and the
 * stored saves, renumbering or reordering a skill would make old data point at another one.
 */
namespace Varrow.Rules;

// Hero skills, eleven for each hero. The order is not that of the hero ids: ask the skill sheet for the owner.
public static partial class IDs
{
    // Dryad
    public const int HEALING_FAIRIES = 0;
    /// <summary>
    /// The numbers are unique among hero skills only: LIVING_ARMOR is 1, and so are STONE_GAZE
    /// among the enemy skills and HERO_MUSKETEER among the heroes. An id says nothing without its
    /// kind.
    /// </summary>
    public const int LIVING_ARMOR = 1;
    public const int FAIRY_DUST = 2;
    public const int THORNS = 3;
    public const int DUST_SPREADING = 4;
    public const int FAIRY_BLESSING = 5;
    public const int FAERIE_FIRE = 6;
    public const int NATURE_PROTECTION = 7;
    public const int FAIRY_TRICK = 8;
    public const int FAIRY_BOND = 9;
    public const int ENTANGLING_VINES = 10;

    // Musketeer
    public const int SNIPE = 11;
    public const int BUCKSHOT = 12;
    public const int AIMED_SHOT = 13;
    public const int ARMOR_PIERCING_BULLETS = 14;
    public const int SPREAD_FIRE = 15;
    public const int HEADSHOT = 16;
    public const int QUICK_RELOAD = 17;
    public const int CAREFUL_AIM = 18;
    public const int FIX_BAYONET = 19;
    public const int LONG_BARREL = 20;
    public const int QUICK_FEET = 21;

    // Witch
    public const int HEX = 22;
    public const int CHARM = 23;
    public const int POTION_BREW = 24;
    public const int EVERLASTING_LOVE = 25;
    public const int COUNTER_MAGIC = 26;
    public const int POWER_OF_LOVE = 27;
    public const int VULNERABILITY = 28;
    public const int CURSE = 29;
    public const int POTENT_MIXTURE = 30;
    public const int SPELL_CHARGING = 31;
    public const int PROPHECY = 32;

    // Knight
    public const int HOLY_SWORD = 33;
    public const int SHIELD_BASH = 34;
    public const int PIERCING_STRIKE = 35;
    public const int SHIELD_MASTERY = 36;
    public const int DIVINE_BLESSING = 37;
    public const int PROTECT_THE_LADIES = 38;
    public const int CLEAVE_ATTACK = 39;
    public const int GALLANTRY = 40;
    public const int POWERFUL_LUNGE = 41;
    public const int SHINING_ARMOR = 42;
    public const int BLOCK_COUNTER = 43;

    // Lion
    public const int RAGE = 44;
    public const int POUNCE = 45;
    public const int ROAR = 46;
    public const int HOOK = 47;
    public const int THICK_FUR = 48;
    public const int COUNTER_PUNCH = 49;
    public const int ANGER = 50;
    public const int SELF_CONTROL = 51;
    public const int RESILENCE = 52;
    public const int PACK_LEADER = 53;
    public const int LIONS_COURAGE = 54;

    // Cannoneer
    public const int BIG_BANG_SHOT = 55;
    /// <summary>
    /// From this block on, the order departs from that of the heroes. Dividing by eleven gives the
    /// hero id up to the lion, as 54 / 11 = 4, but 56 / 11 = 5 is HERO_DUELIST, while the cannoneer
    /// is 6.
    /// </summary>
    public const int GRAPE_SHOT = 56;
    public const int SMOKE_BOMB = 57;
    public const int EXPLOSIVE_SHELL = 58;
    public const int HEAVY_BALL = 59;
    public const int BIG_BLAST = 60;
    public const int BALLISTICS = 61;
    public const int SHELL_SHOCK = 62;
    public const int TEAR_GAS = 63;
    public const int BURNING_OIL = 64;
    public const int ARMOR_BREAK = 65;

    // Hunter
    public const int RAIN_OF_ARROW = 66;
    public const int POISON_ARROW = 67;
    public const int TAKE_AIM = 68;
    public const int PARALYZING_POISON = 69;
    public const int LEG_SHOT = 70;
    public const int ACIDIC_POISON = 71;
    public const int ARM_SHOT = 72;
    public const int HUNTER_INSTINCT = 73;
    public const int PURSE_SHOT = 74;
    public const int WELL_PREPARED = 75;
    public const int MULTI_SHOT = 76;

    // Duelist
    public const int EN_GARDE = 77;
    /// <summary>
    /// Here 78 / 11 = 7 would name the hunter, though HERO_DUELIST is 5.
    /// </summary>
    public const int SNACK_TIME = 78;
    public const int CALL_THE_GIFT = 79;
    public const int PROTEIN_RICH = 80;
    public const int LAVISH_GIFT = 81;
    public const int RIPOSTE = 82;
    public const int FOOT_WORK = 83;
    public const int CHINK_IN_THE_ARMOR = 84;
    public const int CUTENESS_OVER_9000 = 85;
    public const int DEADLY_HUNTER = 86;
    /// <summary>
    /// Last id in use: 8 x 11 - 1 = 87. A further hero skill can take 88 without moving the others.
    /// </summary>
    public const int TAKING_FROM_THE_RICH = 87;
}
