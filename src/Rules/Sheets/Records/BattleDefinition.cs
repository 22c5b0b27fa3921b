namespace Varrow.Rules;

/// <summary>What every battle outside the endless one has.</summary>
public class BattleDefinition
{
    public int id { get; init; }

    /// <summary>Filled at load from the reward sheet.</summary>
    public List<BattleRewardDefinition> rewards { get; set; } = [];
}
