namespace Varrow.ContentBuilder;

/// <summary>What each new day brings.</summary>
internal static class DailySheets
{
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<CheckinRewardDefinition>("CheckinRewards", r => r.id).Rewards()
            .Whole(rows => new[] { CheckinCircle.FIRST_WEEK, CheckinCircle.WEEKLY }.All(circle => rows.Where(r => r.circle == circle).Select(r => r.day).Order().SequenceEqual(Enumerable.Range(1, 7)))
                ? null : "Both circles need one reward for each of the days 1 to 7."),
    ];
}
