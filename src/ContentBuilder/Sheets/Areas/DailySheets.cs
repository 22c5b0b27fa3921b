/*
 * Declares the sheets for check-in rewards, seasons and gift codes, each with checks on single
 * rows and, where rows depend on each other, on the whole sheet.
 */
namespace Varrow.ContentBuilder;

/// <summary>What each new day brings.</summary>
internal static class DailySheets
{
    /// <summary>
    /// Sorted days must equal 1 to 7 in each circle, so a doubled day fails like a missing one.
    /// Month 0 skips the day check; otherwise day stops at 28, which every month has. An empty
    /// expires passes without being parsed. GiftCodes gets no id function, so doubled codes are
    /// looked for by code.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<CheckinRewardDefinition>("CheckinRewards", r => r.id).Rewards()
            .Whole(rows => new[] { CheckinCircle.FIRST_WEEK, CheckinCircle.WEEKLY }.All(circle => rows.Where(r => r.circle == circle).Select(r => r.day).Order().SequenceEqual(Enumerable.Range(1, 7)))
                ? null : "Both circles need one reward for each of the days 1 to 7."),
        new Sheet<SeasonDefinition>("Seasons", s => s.eventId).Exactly(Enumerable.Range(IDs.EVENT_NEW_YEAR, 5)).Says("EVENT_NAME_", "EVENT_DESCRIPTION_")
            .Rule("A season needs a day of the year, or no month and a day from Easter.", s => s.month == 0 || s is { month: <= 12, day: >= 1 and <= 28 })
            .Rule("A season lasts a day at least.", s => s.days >= 1),
        new Sheet<GiftCodeDefinition>("GiftCodes").Rewards()
            .Rule("A code is written in capitals, without blanks.", g => g.code.Length > 0 && g.code.All(c => char.IsAsciiLetterUpper(c) || char.IsAsciiDigit(c)))
            .Rule("expires must be MM/dd/yyyy HH:mm.", g => g.expires.Length == 0 || TimeHelper.TryParse(g.expires, out _))
            .Whole(rows => rows.DistinctBy(r => r.code).Count() == rows.Count ? null : "A code stands there twice."),
    ];
}
