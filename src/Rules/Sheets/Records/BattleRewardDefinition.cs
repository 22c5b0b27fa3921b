namespace Varrow.Rules;

/// <summary>A row of the sheet "DungeonRewards".</summary>
public sealed class BattleRewardDefinition : RewardDefinition
{
    public int id { get; init; }

    /// <summary>The level that gives it.</summary>
    public int battleId { get; init; }

    /// <summary>Given for the first completion only; otherwise for every later one.</summary>
    public bool firstTime { get; init; }
}
