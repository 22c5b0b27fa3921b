namespace Varrow.Rules;

/// <summary>A row of the sheet "Milestones".</summary>
public sealed class MilestoneDefinition : ChallengeDefinition
{
    /// <summary>When set, the reward is a big number: the amount with this unit.</summary>
    public string unitBigNumber { get; init; } = "";
    public int stage { get; init; }

    /// <summary>Others are paid without a word.</summary>
    public bool visible { get; init; } = true;
}
