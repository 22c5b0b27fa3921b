namespace Varrow.Rules;

/// <summary>A row of the sheet "Achievements". What grows does so from tier to tier: 0 adds, 1 multiplies.</summary>
public sealed class AchievementDefinition : ChallengeDefinition
{
    public string name { get; init; } = "";
    public string description { get; init; } = "";

    /// <summary>What is counted: one of the ids COUNT and REACH.</summary>
    public int countType { get; init; }

    /// <summary>The enemy, building, hero or pet; -1 for any.</summary>
    public int targetId { get; init; } = -1;

    /// <summary>The target of the first tier.</summary>
    public int count { get; init; }
    public int growType { get; init; }
    public int grow { get; init; }

    /// <summary>When set, the target is a big number: the count with this unit.</summary>
    public string targetUnitBigNumber { get; init; } = "";
    public string growUnitBigNumber { get; init; } = "";

    /// <summary>The number of tiers.</summary>
    public int maxBreak { get; init; }

    /// <summary>A claim takes the tier's target off the count.</summary>
    public bool resetWhenBreak { get; init; }
    public int rewardGrowType { get; init; }
    public int rewardGrow { get; init; }

    /// <summary>How many buildings or heroes have to reach the target; 0 where only the target counts.</summary>
    public int conditionNumber { get; init; }
    public int conditionNumberGrow { get; init; }
}
