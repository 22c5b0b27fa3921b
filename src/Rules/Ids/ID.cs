/*
 * Names the numbers that tell timed effects, hit point changes, holds and attack extras apart.
 * Each list counts for itself, so 0 is an effect, a hold and an attack extra at once, and a bare
 * number means nothing without its list. They are plain ints, so the compiler does not notice when
 * one list is used for another.
 */
namespace Varrow.Rules;

/// <summary>Ids of timed effects on a unit and of the extras that an attack carries.</summary>
public static class ID
{
    public const int EFFECT_BLOCK_DAMAGE_PERCENTAGE = 0;
    public const int EFFECT_BLOCK_DAMAGE_QUANTITY = 1;
    public const int EFFECT_ATTACK_SPEED = 2;
    public const int EFFECT_TRANSFORM = 3;
    public const int EFFECT_HP_REGEN_PERCENTAGE = 4;
    public const int EFFECT_HP_REGEN_QUANTITY = 5;
    /// <summary>
    /// Burn and poison interleave: percentages are 6 and 7, quantities 8 and 9. Adding one to a
    /// percentage id therefore does not give its quantity here, as it does for block, regeneration
    /// and reflect.
    /// </summary>
    public const int EFFECT_HP_BURN_PERCENTAGE = 6;
    public const int EFFECT_HP_POISON_PERCENTAGE = 7;
    public const int EFFECT_HP_BURN_QUANTITY = 8;
    public const int EFFECT_HP_POISON_QUANTITY = 9;
    public const int EFFECT_BUFF_DAMAGE = 10;
    public const int EFFECT_MOVE_SPEED = 11;
    public const int EFFECT_EVASION = 12;
    public const int EFFECT_BLOCK_CHANCE = 13;
    public const int EFFECT_CRIT_CHANCE = 14;
    public const int EFFECT_ARMOR = 15;
    public const int EFFECT_RESISTANCE = 16;
    public const int EFFECT_REFLECT_PERCENTAGE = 17;
    public const int EFFECT_REFLECT_QUANTITY = 18;
    public const int EFFECT_CHANGE_SIDE = 19;
    /// <summary>
    /// For shields the quantity comes first, the reverse of the reflect pair above.
    /// </summary>
    public const int EFFECT_SHIELD_QUANTITY = 20;
    public const int EFFECT_SHIELD_PERCENTAGE = 21;
    public const int EFFECT_BUFF_DAMAGE_MELEE = 22;
    public const int EFFECT_STUN_CHANCE = 23;
    public const int EFFECT_BLIND = 24;
    public const int EFFECT_STUN = 25;
    public const int EFFECT_SLEEP = 26;
    public const int EFFECT_POWER_UP_DMG = 27;
    public const int EFFECT_POWER_UP_SHIELD = 28;
    public const int EFFECT_HP_BLEED_QUANTITY = 29;

    // Signs of a change of hit points
    public const int HP_HEAL = 1;
    /// <summary>
    /// As a factor it turns an amount into a loss: 50 becomes -50.
    /// </summary>
    public const int HP_DRAIN = -1;

    // What holds a unit still
    public const int BLOCK_STUN = 0;
    public const int BLOCK_SLEEP = 1;

    // Extras of an attack
    public const int ATK_ATT_ARMOR_BREAK = 0;
    public const int ATK_ATT_RESISTANCE = 1;
    public const int ATK_ATT_STUN_CHANCE = 2;
    public const int ATK_ATT_STUN_DURATION = 3;
}
