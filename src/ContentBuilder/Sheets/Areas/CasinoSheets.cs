/*
 * Checks that the wheel rewards can be drawn by ratio and fill each wheel exactly.
 */
namespace Varrow.ContentBuilder;

/// <summary>What the lucky wheels hold.</summary>
internal static class CasinoSheets
{
    private const int Wheels = 4, RowsOfWheel = 8;

    /// <summary>
    /// i / 8 + 1 gives rank 1 for i 0 to 7 and rank 4 for 24 to 31, so one row more or less on a
    /// wheel fails.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<CasinoRewardDefinition>("CasinoRewards", r => r.id).Rewards()
            .Rule("ratio must be a whole number, 1 or more.", r => r.ratio >= 1 && float.IsInteger(r.ratio))
            .Whole(rows => rows.Select(r => r.rank).Order().SequenceEqual(Enumerable.Range(0, Wheels * RowsOfWheel).Select(i => i / RowsOfWheel + 1))
                ? null : $"Each wheel from 1 to {Wheels} needs {RowsOfWheel} rows."),
    ];
}
