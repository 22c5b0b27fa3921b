/*
 * Numbers the effects from 0 to 56 and the music from 0 to 3, so an id means something only
 * together with the isMusic flag given to SoundManager.GetSound, which compares it with the ids of
 * the content's clips. Id 1, for instance, is both the popup's closing and the castle tune.
 * Renumbering has to go along with those clips, and the hero skills must keep their order because
 * BattleSounds computes with them.
 */
namespace Varrow.Battle;

/// <summary>What can be heard. Music has a numbering of its own.</summary>
public static class SoundIDs
{
    // Interface
    public const int SOUND_UI_POPUP_OPEN = 0;
    public const int SOUND_UI_POPUP_CLOSE = 1;
    public const int SOUND_UI_BUTTON_CLICK = 2;
    /// <summary>
    /// SoundKinds.Ducking names this id and lowers music by 4 dB while it plays, unless the clip's
    /// kind is "result", which is tested first and gives 14.
    /// </summary>
    public const int SOUND_UI_OPEN_CHEST = 3;
    public const int SOUND_UI_CASINO_SPIN = 4;
    public const int SOUND_UI_RESOURCE_DROP = 5;
    public const int SOUND_BUILDING_UNDER_CONSTRUCTION = 6;
    public const int SOUND_BUILDING_COLLECT_REWARDS = 7;

    // Battle
    public const int SOUND_BATTLE_GENERAL_OPEN_GIFT = 8;
    public const int SOUND_BATTLE_GENERAL_SLASH = 9;
    public const int SOUND_BATTLE_GENERAL_SMASH = 10;
    public const int SOUND_BATTLE_GENERAL_PUNCH = 11;
    public const int SOUND_BATTLE_GENERAL_ARROW_FLY = 12;
    public const int SOUND_BATTLE_GENERAL_CANNONBALL_FLY = 13;
    public const int SOUND_BATTLE_GENERAL_PIERCE = 14;
    public const int SOUND_BATTLE_GENERAL_GUN_FIRE = 15;
    public const int SOUND_BATTLE_GENERAL_EXPLOSION = 16;
    public const int SOUND_BATTLE_GENERAL_SPELL = 17;
    public const int SOUND_BATTLE_GENERAL_DEATH = 18;

    // The royal family's tap attacks
    public const int SOUND_KING_LIGHTNING = 19;
    public const int SOUND_QUEEN_FIRE = 20;
    public const int SOUND_QUEEN_EXPLOSION = 21;
    public const int SOUND_PRINCE_BLIZZARD = 22;
    public const int SOUND_PRINCE_TSUNAMI = 23;
    public const int SOUND_PRINCESS_SLASH = 24;
    public const int SOUND_PRINCESS_TORNADO = 25;

    // Hero skills, three for each hero: the ultimate, then the two active ones
    public const int SOUND_SKILL_HEALING_FAIRIES = 26;
    /// <summary>
    /// BattleSounds.OfHeroSkill reaches this as 26 + 1 and the next as 26 + 2, not by name, so a
    /// gap or a swap here would play the wrong skill.
    /// </summary>
    public const int SOUND_SKILL_LIVING_ARMOR = 27;
    public const int SOUND_SKILL_FAIRY_DUST = 28;
    public const int SOUND_SKILL_SNIPE = 29;
    public const int SOUND_SKILL_BUCKSHOT = 30;
    public const int SOUND_SKILL_AIMED_SHOT = 31;
    public const int SOUND_SKILL_HEX = 32;
    public const int SOUND_SKILL_CHARM = 33;
    public const int SOUND_SKILL_POTION_BREW = 34;
    public const int SOUND_SKILL_HOLY_SWORD = 35;
    public const int SOUND_SKILL_SHIELD_BASH = 36;
    public const int SOUND_SKILL_PIERCING_STRIKE = 37;
    public const int SOUND_SKILL_RAGE = 38;
    public const int SOUND_SKILL_POUNCE = 39;
    public const int SOUND_SKILL_ROAR = 40;
    public const int SOUND_SKILL_BIG_BANG_SHOT = 41;
    public const int SOUND_SKILL_GRAPE_SHOT = 42;
    public const int SOUND_SKILL_SMOKE_BOMB = 43;
    public const int SOUND_SKILL_RAIN_OF_ARROW = 44;
    public const int SOUND_SKILL_POISON_ARROW = 45;
    public const int SOUND_SKILL_TAKE_AIM = 46;
    public const int SOUND_SKILL_EN_GARDE = 47;
    public const int SOUND_SKILL_SNACK_TIME = 48;
    /// <summary>
    /// Eight heroes times three ids end here. Since 50 is taken, another hero needs three
    /// consecutive free ids elsewhere, such as 57 to 59.
    /// </summary>
    public const int SOUND_SKILL_CALL_THE_GIFT = 49;

    // Results
    public const int SOUND_BATTLE_VICTORY = 50;
    public const int SOUND_BATTLE_DEFEAT = 51;
    public const int SOUND_UI_LEVEL_UP = 52;

    // Lucky wheels
    public const int SOUND_UI_CASINO_PEG = 53;
    public const int SOUND_UI_CASINO_STOP = 54;

    // Whatever is handed out piece by piece
    public const int SOUND_UI_REWARD = 56;

    // Smithy
    public const int SOUND_UI_ANVIL = 55;

    // Music
    public const int MUSIC_BG_BATTLE = 0;
    /// <summary>
    /// MusicTrack compares the clip's id with this one: the castle tune plays at full level, other
    /// music at 0.56.
    /// </summary>
    public const int MUSIC_BG_CASTLE = 1;
    public const int MUSIC_BG_DUNGEON = 2;
    public const int MUSIC_BG_BOSS = 3;
}
