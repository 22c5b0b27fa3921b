/*
 * Declares the sheets for enemies, their skills, waves and dungeons, with the checks that tie them
 * together. Make chains the rules onto each sheet; IsWave and IsComposition judge the enemy
 * counts, one from text and one from numbers. Rewards refer to dungeon levels by id, and levels to
 * dungeon rules.
 */
namespace Varrow.ContentBuilder;

/// <summary>Enemies, their skills and the waves in which they come.</summary>
internal static class BattleSheets
{
    /// <summary>Enemies of a wave that find a place of their own.</summary>
    private const int WavePlaces = 6;

    /// <summary>Kinds that a wave can name.</summary>
    private const int EnemyKinds = 4;

    /// <summary>
    /// The boss rule works both ways: a boss with another id fails, and so does one of the three
    /// ids without the boss type. Range takes a start and a count, so "last + 1" fits ids that
    /// begin at 0. Dungeon levels must stand in the order of their ids, without gaps.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<EnemyDataHelper>("Enemies", e => e.ID).Exactly([.. Enumerable.Range(IDs.ENEMIES_0, IDs.ENEMIES_14 + 1), IDs.ENEMIES_99]).Says("ENEMY_NAME_")
            .Attributes(e => e.Attributes, nameof(AttributeParse.unlock)).Weapons(e => e.Attributes)
            .Needs(e => e.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_GOLD_DROP)
            .Rule("Only the fifth enemy of each world is a boss.", e => e.Type == IDs.E_TYPE_BOSS == e.ID is IDs.ENEMIES_4 or IDs.ENEMIES_9 or IDs.ENEMIES_14),

        new Sheet<SkillDefinition>("EnemySkills", s => s.heroId).Exactly([IDs.ENEMIES_4, IDs.ENEMIES_9, IDs.ENEMIES_14])
            .Attributes(s => s.Attributes, nameof(AttributeParse.unlock), nameof(AttributeParse.increase)).Needs(s => s.Attributes, IDs.ATT_COMMON_COOL_DOWN),

        new Sheet<WaveInfo>("Wave", w => w.ID)
            .Rule("Chance cannot be below 0.", w => w.Chance >= 0)
            .Rule($"Units are {EnemyKinds + 1} whole numbers with commas; together 1 to {WavePlaces}.", w => IsWave(w.Units))
            .Whole(rows => rows.Any(w => w.Chance > 0) ? null : "One row at least needs a Chance."),

        new Sheet<DungeonDefinition>("DungeonLevels", d => d.id)
            .Whole(rows => rows.Select(d => d.id).SequenceEqual(Enumerable.Range(0, rows.Count))
                ? null : "The levels must be numbered 0, 1, 2 ... in order: each opens the next.")
            .Between("startingKingLevel", 1, 20, d => d.startingKingLevel).Between("startingHeroLevel", 1, 20, d => d.startingHeroLevel)
            .Between("numberOfHeroes", 1, Constants.MAX_EQUIP_ALLIES_TYPE, d => d.numberOfHeroes)
            .Between("startingEnemyLevel", 1, 1000, d => d.startingEnemyLevel).Between("numberOfStage", 1, 50, d => d.numberOfStage)
            .Between("levelPerStage", 0, 100, d => d.levelPerStage).Between("time", 30, 3600, d => d.time)
            .Rule($"enemyComposition needs {EnemyKinds} kinds and the boss, 1 to {WavePlaces} enemies without it.", d => IsComposition(d.enemyComposition))
            .Rule((d, all) => d.rules.Cast<int?>().FirstOrDefault(rule => !all.Has("DungeonRules", rule!.Value)) is { } none ? $"There is no rule {none}." : null),

        new Sheet<BattleRewardDefinition>("DungeonRewards", r => r.id).Rewards().Refers("battleId", "DungeonLevels", r => r.battleId),

        new Sheet<BattleRule>("DungeonRules", r => r.id).Exactly(Enumerable.Range(IDs.DUNGEON_RULES_MELEE_BUFF, IDs.DUNGEON_RULES_RESURRECT_BUFF + 1)).Says("BATTLE_RULE_NAME_")
            .Between("value", -95, 500, r => r.value),
    ];

    private static bool IsWave(string units)
    {
        var numbers = units.Split(',');
        // Sum can parse again without failing because All has tested each number first.
        // "3,2,0,0,1" adds up to 6 and passes; "3,2,0,0,2" makes 7 and fails, as the fifth number
        // counts here.
        return numbers.Length == EnemyKinds + 1 && numbers.All(n => int.TryParse(n, out var q) && q >= 0) && numbers.Sum(int.Parse) is > 0 and <= WavePlaces;
    }

    /// <summary>
    /// Here the last number, the boss, is left out of the sum: 2, 2, 1, 1, 1 counts as 6 and
    /// passes. Bosses alone fail, since the others must add up to at least 1.
    /// </summary>
    private static bool IsComposition(int[] enemies) =>
        enemies.Length == EnemyKinds + 1 && enemies.All(n => n >= 0) && enemies.SkipLast(1).Sum() is > 0 and <= WavePlaces;
}
