namespace Varrow.Rules;

/// <summary>A row of the sheet "ChestRewards". Its lists belong together: each place is one thing that can be drawn.</summary>
public sealed class ChestRewardDefinition
{
    public int id { get; init; }
    public int chestId { get; init; }
    public string name { get; init; } = "";

    /// <summary>How often the row is drawn from.</summary>
    public int chance { get; init; }
    public int rewardType { get; init; }
    public int[] rewardRarities { get; init; } = [];

    /// <summary>-1 for one at random.</summary>
    public int[] rewardIds { get; init; } = [];
    public int[] ratios { get; init; } = [];
    public int[] amountsMin { get; init; } = [];
    public int[] amountsMax { get; init; } = [];
    public string defaultDescription { get; init; } = "";

    public int GetMainRewardId() => rewardIds.FirstOrDefault(-1);
    public static int GetLowest(int[] pValues) => pValues.Min();
    public static int GetHighest(int[] pValues) => pValues.Max();

    /// <summary>One reward for each draw.</summary>
    public List<RewardInfo> CalculateRewards()
    {
        var draws = ratios.Length == 0 || rewardIds.Length == 0 ? 0 : chance;
        return [.. Enumerable.Range(0, Math.Max(0, draws)).Select(_ => Draw())];
    }

    private RewardInfo Draw()
    {
        var drawn = LogicGeneral.CalcRandomWithChances(Array.ConvertAll(ratios, ratio => (float)ratio));
        var amount = World.Current.Random.Int(At(amountsMin, drawn), At(amountsMax, drawn) + 1);
        return new RewardInfo(rewardType, rewardIds[drawn], amount, At(rewardRarities, drawn));
    }

    /// <summary>A list that is too short gives its smallest entry.</summary>
    private static int At(int[] pValues, int pIndex) => pIndex < pValues.Length ? pValues[pIndex] : GetLowest(pValues);
}
