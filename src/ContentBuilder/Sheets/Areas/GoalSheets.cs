namespace Varrow.ContentBuilder;

/// <summary>What the player strives for, and what it pays.</summary>
internal static class GoalSheets
{
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<MilestoneDefinition>("Milestones", m => m.id).Rewards()
            .Rule("A stage is 1 or more.", m => m.stage > 0)
            .Whole(rows => rows.Any(m => m is { rewardType: IDs.REWARD_TYPE_UNLOCK_FEATURE, rewardId: IDs.FEATURE_PRESTIGE, stage: <= 30 })
                ? null : "One row up to stage 30 has to unlock going home."),

        new Sheet<MilestoneResetMultiplier>("ResetMilestone", m => m.Stage)
            .Rule("Nothing pays less than 1 times.", m => m.Value >= 1)
            .Rising("The values must rise with the stages.", rows => rows.OrderBy(m => m.Stage).Select(m => m.Value)),
    ];
}
