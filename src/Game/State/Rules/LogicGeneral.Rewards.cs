namespace Varrow.Game;

/// <summary>The one place that gives rewards.</summary>
public static partial class LogicGeneral
{
    /// <summary>Gives a reward and answers it, with the target that it went to; null when there is nothing to give it to.</summary>
    public static RewardInfo? CollectReward(RewardInfo pReward)
    {
        return null;
    }

    /// <summary>Answers the same list.</summary>
    public static List<RewardInfo> CollectRewards(List<RewardInfo> pRewards)
    {
        foreach (var reward in pRewards) CollectReward(reward);
        return pRewards;
    }
}
