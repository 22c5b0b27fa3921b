/*
 * Maps fixed index numbers to the names a skeleton uses, with one table for each kind of unit.
 * Callers look a name up with get or test one with isConfig; getRandomAttackAnimationName instead
 * draws a full attack name from lists that the tables share.
 */
namespace Varrow.Battle;

/// <summary>What the animations, the attack event and the muzzle bone of a kind of unit are called.</summary>
public sealed class AnimCfg(params string[] pConfigs)
{
    /// <summary>
    /// The numbers from 0 up are positions in the constructor's arguments, so a moved or inserted
    /// entry must change here and in all tables alike. ANIM_NONE lies outside, so get answers it
    /// with an empty name.
    /// </summary>
    public const int ANIM_NONE = -1;
    public const int ANIM_ATTACK_MELEE = 0;
    public const int ANIM_ATTACK_RANGE = 1;
    public const int ANIM_DIE = 2;
    public const int ANIM_GET_HIT = 3;
    public const int ANIM_IDLE = 4;
    public const int ANIM_RUN = 5;
    public const int EVENT_ATTACK = 6;
    public const int TRIGGER_BONE = 7;
    public const int ANIM_SKILL = 8;
    public const int ANIM_RETREAT = 9;
    public const int ANIM_VICTORY = 10;
    public const int ANIM_JUMP_IN = 11;
    public const int ANIM_JUMP_OUT = 12;

    /// <summary>Of heroes, kings and the pig.</summary>
    public static readonly AnimCfg BASE_CONFIG = new("attackmelee", "attackrange", "die", "gethit", "idle1", "run", "attack", "Gpoint", "skill", "retreat", "victory", "jumpin", "jumpout");
    public static readonly AnimCfg ENEMY_CONFIG = new("attackmelee", "attackrange", "die", "gethit", "idle", "run", "attack", "Gpoint", "skill", "retreat", "idle", "jumpin", "jumpout");
    /// <summary>
    /// The capital in getHit matters, since isConfig compares names case by case.
    /// </summary>
    public static readonly AnimCfg GOLD_MONSTER_CONFIG = new("attackmelee", "attackrange", "die", "getHit", "idle1", "run", "attack", "Gpoint", "skill", "retreat", "idle1", "jumpin", "jumpout");

    private static readonly string[] MeleeAttacks = ["attackmelee1", "attackmelee2", "attackmelee3", "attackmelee4"];
    private static readonly string[] RangeAttacks = ["attackrange1", "attackrange2", "attackrange3", "attackrange4"];

    private readonly string[] mConfigs = pConfigs;

    /// <summary>Empty for an index outside the table.</summary>
    public string get(int pConfigIndex) => pConfigIndex >= 0 && pConfigIndex < mConfigs.Length ? mConfigs[pConfigIndex] : "";

    /// <summary>Attack animations are numbered: their entries are only what the names begin with.</summary>
    public bool isConfig(int pConfigIndex, string pValue)
    {
        var name = get(pConfigIndex);
        // Without this, an index outside the table would match an empty value.
        if (name.Length == 0) return false;
        // For example, attackmelee3 matches ANIM_ATTACK_MELEE, but idle1 does not match an entry
        // that reads idle.
        return pConfigIndex is ANIM_ATTACK_MELEE or ANIM_ATTACK_RANGE ? pValue.StartsWith(name, StringComparison.Ordinal) : pValue == name;
    }

    /// <param name="pId"><see cref="ANIM_ATTACK_MELEE"/> or <see cref="ANIM_ATTACK_RANGE"/>.</param>
    public static string getRandomAttackAnimationName(int pId, GameCharacterInfo pInfo)
    {
        var isMelee = pId == ANIM_ATTACK_MELEE;
        var names = isMelee ? MeleeAttacks : RangeAttacks;
        // Capped by the list: a unit that reports 6 attacks draws among 4, and one that reports 0
        // gets the first name.
        var count = Math.Min(isMelee ? pInfo.getTotalMeleeAtkName() : pInfo.getTotalRangeAtkName(), names.Length);
        return names[count > 0 ? MathUtils.random(0, count - 1) : 0];
    }
}
