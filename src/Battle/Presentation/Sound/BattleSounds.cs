/*
 * Maps attackers and their skills to effect ids through fixed tables, without any state.
 * SoundManager's attack and skill methods ask here and play the answer unless it is None. A
 * combination with no row gets None, so a new hero or enemy stays silent until it has one.
 */
namespace Varrow.Battle;

/// <summary>Which sound belongs to which attack and skill.</summary>
public static class BattleSounds
{
    /// <summary>
    /// Lies outside the real ids, which begin at 0 with SOUND_UI_POPUP_OPEN.
    /// </summary>
    public const int None = -1;

    /// <summary>Kings strike silently: their taps have sounds of their own.</summary>
    public static int OfHeroAttack(int heroId, bool isMelee) => (heroId, isMelee) switch
    {
        (IDs.HERO_DRYAD or IDs.HERO_WITCH, true) => SoundIDs.SOUND_BATTLE_GENERAL_SMASH,
        (IDs.HERO_DRYAD or IDs.HERO_WITCH, false) => SoundIDs.SOUND_BATTLE_GENERAL_SPELL,
        (IDs.HERO_MUSKETEER, false) => SoundIDs.SOUND_BATTLE_GENERAL_GUN_FIRE,
        (IDs.HERO_MUSKETEER or IDs.HERO_DUELIST or IDs.HERO_HUNTER, true) => SoundIDs.SOUND_BATTLE_GENERAL_PIERCE,
        (IDs.HERO_KNIGHT, true) => SoundIDs.SOUND_BATTLE_GENERAL_SLASH,
        (IDs.HERO_LION, true) => SoundIDs.SOUND_BATTLE_GENERAL_PUNCH,
        (IDs.HERO_CANNONEER, true) => SoundIDs.SOUND_BATTLE_GENERAL_SMASH,
        _ => None,
    };

    /// <summary>
    /// The melee flag is part of the key: enemy 3 smashes up close and casts a spell from afar.
    /// </summary>
    public static int OfEnemyAttack(int enemyId, bool isMelee) => (enemyId, isMelee) switch
    {
        (0 or 2 or 3 or 4 or 11 or 14, true) => SoundIDs.SOUND_BATTLE_GENERAL_SMASH,
        (9 or 10, true) => SoundIDs.SOUND_BATTLE_GENERAL_PIERCE,
        (3 or 8 or 13, false) => SoundIDs.SOUND_BATTLE_GENERAL_SPELL,
        _ => None,
    };

    public static int OfEnemySkill(int enemyId) => enemyId switch
    {
        4 => SoundIDs.SOUND_BATTLE_GENERAL_SMASH,
        9 or 14 => SoundIDs.SOUND_BATTLE_GENERAL_SPELL,
        _ => None,
    };

    /// <param name="slot">0 the ultimate, 1 and 2 the active skills; passive ones are silent.</param>
    public static int OfHeroSkill(int heroId, int slot)
    {
        var ultimate = heroId switch
        {
            IDs.HERO_DRYAD => SoundIDs.SOUND_SKILL_HEALING_FAIRIES,
            IDs.HERO_MUSKETEER => SoundIDs.SOUND_SKILL_SNIPE,
            IDs.HERO_WITCH => SoundIDs.SOUND_SKILL_HEX,
            IDs.HERO_KNIGHT => SoundIDs.SOUND_SKILL_HOLY_SWORD,
            IDs.HERO_LION => SoundIDs.SOUND_SKILL_RAGE,
            IDs.HERO_DUELIST => SoundIDs.SOUND_SKILL_EN_GARDE,
            IDs.HERO_CANNONEER => SoundIDs.SOUND_SKILL_BIG_BANG_SHOT,
            IDs.HERO_HUNTER => SoundIDs.SOUND_SKILL_RAIN_OF_ARROW,
            _ => None,
        };
        // Relies on each hero's three skill ids being consecutive, the ultimate first: the witch's
        // slot 2 gives 32 + 2 = 34, SOUND_SKILL_POTION_BREW. An unknown hero must leave before the
        // sum, since -1 + 1 would be 0, the popup's sound.
        return ultimate == None || slot is < 0 or > 2 ? None : ultimate + slot;
    }
}
