/*
 * Declares the sheets for the buildings, their ranks and their rewards, with the rules they must
 * pass. Make lists them; Ranks supplies the checks that the five rank sheets share, and some chain
 * further rules of their own. A rule function answers null when content and a text when not. Row
 * order matters, since the Castle and Mine rules compare neighbouring ranks.
 */
using static Varrow.Rules.BuildingGroup;

namespace Varrow.ContentBuilder;

/// <summary>The buildings of home, what each of their ranks takes and gives, and what is found there.</summary>
internal static class BuildingSheets
{
    private const int Miners = 3;

    /// <summary>Seconds. Whoever comes four times a day would find a longer one unfinished, and get less from a higher rank.</summary>
    private const int LongestLoad = 3 * 3600;

    /// <summary>
    /// Appending LongestOfflineSeconds before the sort check also caps each castle rank at that
    /// value. For the mine, each NumberMiner is compared with the row before, and the first with 0:
    /// 0, 1, 1, 2 passes, while 0, 2 or a start at 2 fails.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<BuildingDefinition>("Buildings", b => b.id).Exactly(Enumerable.Range(IDs.BUILDING_ROOFTOP, IDs.BUILDING_MINE + 1)).Says("BUILDING_NAME_")
            .Rule("A building needs a name.", b => b.name.Length > 0),

        Ranks<CastleRankDataHelper>("Castle")
            .Whole(rows => rows.Select(r => r.MaxOfflineSeconds).Append(BuildingCastleData.LongestOfflineSeconds).IsSorted()
                ? null : $"MaxOfflineSeconds must not fall, and the highest rank has {BuildingCastleData.LongestOfflineSeconds}."),
        Ranks<TavernRankDataHelper>("Tavern"),
        Ranks<BlacksmithRankDataHelper>("Blacksmith").Rule("Two pieces must fit in: the first lesson shows it.", r => r is { BreakSlot: >= 2, CraftSlot: >= 2 }),
        Ranks<MagicLabRankDataHelper>("Museum"),
        Ranks<MineRankDataHelper>("Mine")
            .Rule("A load takes time, but three hours at most.",
                r => r is { Resource1MiningTime: > 0 and <= LongestLoad, Resource2MiningTime: > 0 and <= LongestLoad, Resource3MiningTime: > 0 and <= LongestLoad })
            .Whole(rows => rows.Select(r => r.NumberMiner).IsSorted() && rows.All(r => r.NumberMiner is >= 0 and <= Miners)
                && rows.Select((r, i) => r.NumberMiner - (i == 0 ? 0 : rows[i - 1].NumberMiner)).All(more => more <= 1)
                ? null : $"NumberMiner goes from 0 to {Miners}, and no rank brings two at once."),

        GiftSheets.Gifts("BuildingRewards"),
    ];

    /// <summary>
    /// The cast to int? lets FirstOrDefault give null when both requirements are fine; with plain
    /// int it would give 0, which could be mistaken for an id. BUILDING_NULL stands for no
    /// requirement and is skipped.
    /// </summary>
    private static Sheet<T> Ranks<T>(string name) where T : RankDataHelper => new Sheet<T>(name)
        .Rule("Cost cannot be below 0, nor BuildTime below 1.", r => r is { Cost: >= 0, BuildTime: >= 1 })
        .Rule((r, all) => new[] { r.Requirement1, r.Requirement2 }.Cast<int?>().FirstOrDefault(id => id != IDs.BUILDING_NULL && !all.Has("Buildings", id!.Value)) is { } none
            ? $"There is no building {none}." : null);

    /// <summary>
    /// Equal neighbours and an empty list pass: 0, 1, 1 is sorted, 0, 2, 1 is not.
    /// </summary>
    private static bool IsSorted(this IEnumerable<int> numbers) => numbers.SequenceEqual(numbers.Order());
}
