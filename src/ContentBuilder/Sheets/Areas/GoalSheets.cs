/*
 * Declares the sheets for quests, achievements, milestones and the multipliers for a reset. Goals
 * gives quests and achievements their common rules, reading the fields through a function that
 * each sheet passes in. Owner finds the sheet that a target must be listed in, and Last works out
 * the highest tier so that it can be held against Largest. InForce links ResetMilestone to
 * Milestones, so these two sheets must be changed with an eye on each other.
 */
namespace Varrow.ContentBuilder;

/// <summary>What the player strives for, and what it pays.</summary>
internal static class GoalSheets
{
    /// <summary>
    /// TypeFixed marks the quests that come every day; the other two are the values of growType and
    /// rewardGrowType that Last tells apart.
    /// </summary>
    private const int TypeFixed = 1, GrowAdds = 0, GrowMultiplies = 1;

    /// <summary>Larger numbers do not fit.</summary>
    private const double Largest = 2e9;

    /// <summary>Goals that count the buildings or heroes which have reached a target.</summary>
    private static readonly int[] Members = [IDs.COUNT_BUILDING_AT_LEVEL, IDs.COUNT_HERO_AT_RARITY, IDs.COUNT_HERO_AT_RANK];

    /// <summary>
    /// In the conditionNumber rule, &gt; binds before ==, so both sides must agree: a number above
    /// 0 with a countType from Members, or neither. A targetUnitBigNumber skips the limit on the
    /// last target, but the reward is still checked. A reset row must be in force at some
    /// milestone: with milestones at 50 and 120 and reset rows at 40, 60 and 100, the row at 60
    /// fails, as 50 takes 40 and 120 takes 100.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        Goals<QuestDefinition>("Quests", q => (q.name, q.description, q.countType, q.targetId))
            .Says("QUEST_NAME_").Says(q => [CountedChallengeData.FindDescription(q.countType, q.targetId)])
            .Between("type", 0, TypeFixed, q => q.type)
            .Rule("One difficulty at least must be offered.", q => q.needEasy > 0 || q.needNormal > 0 || q.needHard > 0)
            .Rule("What comes every day is always easy.", q => q.type != TypeFixed || q.needEasy > 0),

        Goals<AchievementDefinition>("Achievements", a => (a.name, a.description, a.countType, a.targetId))
            .Says("ACHIEVEMENT_NAME_").Says(a => [CountedChallengeData.FindDescription(a.countType, a.targetId, a.conditionNumber)])
            .Rule("count and maxBreak must be 1 or more.", a => a is { count: >= 1, maxBreak: >= 1 })
            .Rule("conditionNumber belongs to what counts buildings or heroes, and only there.", a => a.conditionNumber > 0 == Members.Contains(a.countType))
            .Rule("Only gold has big numbers.", a => a.targetUnitBigNumber.Length == 0 || a.countType == IDs.COUNT_GOLD_COLLECTED)
            .Rule("The last tier is beyond all numbers.", a => a.targetUnitBigNumber.Length > 0 || Last(a.count, a.growType, a.grow, a.maxBreak) < Largest)
            .Rule("The last reward is beyond all numbers.", a => Last(a.rewardAmount, a.rewardGrowType, a.rewardGrow, a.maxBreak) < Largest),

        new Sheet<MilestoneDefinition>("Milestones", m => m.id).Rewards()
            .Rule("A stage is 1 or more.", m => m.stage > 0)
            .Says(m => m.rewardType switch
            {
                IDs.REWARD_TYPE_UNLOCK_FEATURE => [$"FEATURE_AVAILABLE_{m.rewardId}", $"FEATURE_ABOUT_{m.rewardId}"],
                IDs.REWARD_TYPE_UNLOCK_BUILDING => [$"BUILDING_NAME_{m.rewardId}", $"BUILDING_ABOUT_{m.rewardId}"],
                IDs.REWARD_TYPE_UNLOCK_POWERUP or IDs.REWARD_TYPE_LEADER => [],
                _ => [RewardInfo.FindDescription(m.rewardType, m.rewardId)],
            })
            .Whole(rows => rows.Any(m => m is { rewardType: IDs.REWARD_TYPE_UNLOCK_FEATURE, rewardId: IDs.FEATURE_PRESTIGE, stage: <= 30 })
                ? null : "One row up to stage 30 has to unlock going home."),

        new Sheet<MilestoneResetMultiplier>("ResetMilestone", m => m.Stage)
            .Rule("Nothing pays less than 1 times.", m => m.Value >= 1)
            .Rule((m, all) => all.Rows<MilestoneDefinition>("Milestones").Any(milestone => InForce(milestone.stage, all) == m)
                ? null : "No milestone lies between this row and the next: it would never count.")
            .Rising("The values must rise with the stages.", rows => rows.OrderBy(m => m.Stage).Select(m => m.Value)),
    ];

    /// <summary>
    /// Picks the row with the highest Stage not above the given one, or null when all rows start
    /// later.
    /// </summary>
    private static MilestoneResetMultiplier? InForce(int stage, SheetSet all) =>
        all.Rows<MilestoneResetMultiplier>("ResetMilestone").Where(row => row.Stage <= stage).MaxBy(row => row.Stage);

    /// <summary>
    /// The function parts hands over name, description, countType and target in one tuple, so the
    /// rules need not know the type of goal. A target is looked up just when Owner names a sheet
    /// for the countType; -1 means no particular target and passes.
    /// </summary>
    private static Sheet<T> Goals<T>(string name, Func<T, (string Name, string Description, int CountType, int Target)> parts) where T : ChallengeDefinition => new Sheet<T>(name, g => g.id)
        .Rewards()
        .Rule("A goal needs a name and a description.", g => parts(g) is { Name.Length: > 0, Description.Length: > 0 })
        .Rule("Nothing counts this countType.", g => parts(g).CountType is >= IDs.COUNT_QUEST_COMPLETED and <= IDs.COUNT_HERO_UNLOCKED or >= IDs.REACH_BUILDING_LEVEL and <= IDs.REACH_PET_RANK)
        .Rule((g, all) => Owner(parts(g).CountType) is { } sheet && parts(g).Target is var target and not -1 && !all.Has(sheet, target) ? $"targetId {target} is no row of {sheet}." : null);

    /// <summary>Where the target of a goal is listed, if it can have one.</summary>
    private static string? Owner(int countType) => countType switch
    {
        IDs.COUNT_ENEMY_KILLED => "Enemies",
        IDs.REACH_BUILDING_LEVEL => "Buildings",
        IDs.REACH_HERO_RANK or IDs.REACH_HERO_RARITY => "Heroes",
        IDs.REACH_PET_RANK => "Pets",
        _ => null,
    };

    /// <summary>
    /// The first tier has not grown yet, hence tiers - 1. From 10 with grow 5 and 4 tiers, adding
    /// gives 10 + 5 x 3 = 25 and multiplying gives 10 x 5^3 = 1250. Another growType, or
    /// multiplying by 0 or less, leaves the first value. Counting in double keeps large products
    /// from overflowing int before they are compared with Largest.
    /// </summary>
    private static double Last(int first, int growType, int grow, int tiers) => growType switch
    {
        GrowAdds => first + (double)grow * (tiers - 1),
        GrowMultiplies when grow > 0 => first * Math.Pow(grow, tiers - 1),
        _ => first,
    };
}
