/*
 * Writes fixed values over the attributes of loaded game data, so it has to run before a test uses
 * them. Hero and boss tables go by position: the ids stay those of the data and the values change,
 * so when skills or attributes are put in another order these rows must follow. The strike table
 * goes by attribute id, with a column for each king.
 */
namespace Varrow.Battle.Tests;

/// <summary>What these tests count on, so that nobody who changes a sheet has to change them: the numbers hold here, whatever it says.</summary>
internal static class KnownNumbers
{
    /// <summary>Of each hero's skills, in the order of the tree and of the attributes of a row. Levels add nothing to them.</summary>
    private static readonly Dictionary<int, float[][]> Skills = new()
    {
        [IDs.HERO_DRYAD] = [[900, 150, 6], [8, 8, 6], [50, 2.5f], [40], [6], [500], [2], [20, 2], [15], [1], [15, 2]],
        [IDs.HERO_MUSKETEER] = [[6, 40], [90, 3.3f, 50], [250], [25], [10, 0.5f], [5, 30, 1], [10], [5], [12], [1], [6]],
        [IDs.HERO_WITCH] = [[70, 4], [500, 5], [2, 5], [1.5f], [4], [30], [20], [8, 3], [1], [15], [5]],
        [IDs.HERO_KNIGHT] = [[350], [130, 50, 1.2f], [140, 4, 2], [15, 50], [20, 6], [3], [100, 1.6f, 120], [2], [1.5f], [6], [20]],
        [IDs.HERO_LION] = [[8, 3, 6, 10], [2, 2], [30, 2.5f, 4], [8, 0.8f], [25, 3], [15], [3], [1], [0.5f], [10], [15]],
        [IDs.HERO_CANNONEER] = [[500, 40, 1.5f, 2.5f, 5], [110, 3.8f, 60], [20, 5, 4], [12, 2.5f], [2, 15], [0.6f, 1], [12], [8, 0.8f], [50, 15, 3, -15], [30, 3], [4, -2]],
        [IDs.HERO_HUNTER] = [[400, 3], [80, 4, 10], [260, 11], [30, 1], [15, 3, -15], [2, 5], [12, 4], [8], [10], [12], [8]],
        [IDs.HERO_DUELIST] = [[40, 25, 6], [30], [40], [20, 6], [15], [25], [8], [15, 3], [6], [30], [50, 50]],
    };

    /// <summary>The same of the bosses.</summary>
    private static readonly Dictionary<int, float[]> BossSkills = new()
    {
        [Skilled.Ogre] = [10, 150, 2.5f, 60, 1.2f],
        [Skilled.Cobra] = [12, 120, 8, 90, 50, 1.5f],
        [Skilled.Baron] = [12, 180, 1.5f, 3, 60, 3],
    };

    /// <summary>How king, queen, prince and princess strike. None hits critically: what is measured hangs on no luck.</summary>
    private static readonly Dictionary<int, float[]> Strikes = new()
    {
        [IDs.ATT_KING_ATTACK_DAMAGE] = [3, 3.4f, 3.2f, 3.6f],
        [IDs.ATT_KING_CRIT_CHANCE] = [0, 0, 0, 0],
        [IDs.ATT_KING_CRIT_DAMAGE] = [50, 50, 50, 50],
        [IDs.ATT_KING_MAXIMUM_ENERGY] = [100, 100, 100, 150],
        [IDs.ATT_KING_ENERGY_PER_TAP] = [3, 2, 5, 0],
        [IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND] = [0, 12, 22, 0],
        [IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND] = [0, -20, -20, -4],
        [IDs.ATT_KING_INACTIVE_THRESHOLD] = [3, 2, 0.3f, 4],
        [IDs.ATT_KING_SPECIAL_DAMAGE_MULTIPLIER] = [12, 7, 7, 2.5f],
        [IDs.ATT_KING_SPECIAL_DAMAGE_PERCENTAGE] = [100, 100, 100, 100],
        [IDs.ATT_KING_SPECIAL_NUMBER_OF_SUB_TARGET] = [2, 0, 0, 0],
        [IDs.ATT_KING_SPECIAL_NUMBER_OF_ATTACK] = [0, 0, 1, 0],
        [IDs.ATT_KING_SPECIAL_FULL_DAMAGE_AOE] = [0, 0, 0, 2.5f],
        [IDs.ATT_KING_EFFECT_LIVE_TIME] = [0, 2.5f, 0, 5.1f],
        [IDs.ATT_KING_ATTACK_PER_SECOND] = [0, 1.6f, 5, 0],
        [IDs.ATT_KING_SPECIAL_ATTACK_PER_SECOND] = [0, 0, 0, 2],
    };

    /// <summary>
    /// Zip pairs skills and rows until the shorter side ends, so a skill beyond the table keeps the
    /// sheet's numbers. GetSkills must know each hero listed, as a null would make Zip throw.
    /// </summary>
    public static void GiveSkills(GameData data)
    {
        foreach (var (hero, tree) in Skills)
            foreach (var (skill, numbers) in data.skillTreeGroup.GetSkills(hero)!.Zip(tree)) Give(skill, numbers);
    }

    /// <summary>
    /// Changes one boss skill per call, and an id that is not in the table throws instead of
    /// leaving the sheet's numbers in force.
    /// </summary>
    public static void GiveBossSkill(GameData data, int id) => Give(data.skillTreeGroup.GetEnemySkill(id)!, BossSkills[id]);

    /// <summary>
    /// The king's id picks the column, so ids must run from 0 to 3 in the order king, queen,
    /// prince, princess. Id 2, for example, gets a damage of 3.2 and 5 energy per tap.
    /// </summary>
    public static void GiveStrike(LeaderData king) => king.Given([.. Strikes.Select(strike => new Attribute(strike.Key, strike.Value[king.getId()]))]);

    private static void Give(SkillData skill, float[] numbers)
    {
        // This works as long as getAttributes hands out the skill's own list; with a copy the
        // skill would stay as it was.
        var attributes = skill.getAttributes();
        // Stops at the shorter of the two. A row of 50 and 2.5 on a skill with three attributes
        // sets the first two and leaves the third.
        for (var i = 0; i < Math.Min(numbers.Length, attributes.Count); i++) attributes[i] = new Attribute(attributes[i].id, numbers[i]);
    }
}
