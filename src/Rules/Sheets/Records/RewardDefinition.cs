namespace Varrow.Rules;

/// <summary>The reward part of a row. An id of -1 is picked at random when the reward is given.</summary>
public class RewardDefinition
{
    public int rewardType { get; init; }
    public int rewardId { get; init; }
    public int rewardAmount { get; init; }
    public int rewardRarity { get; init; } = -1;
}
