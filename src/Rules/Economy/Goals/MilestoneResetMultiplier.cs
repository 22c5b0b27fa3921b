namespace Varrow.Rules;

/// <summary>A row of the sheet "ResetMilestone": what going home pays once a milestone at or above the stage is claimed.</summary>
public sealed class MilestoneResetMultiplier
{
    public int Stage { get; init; }
    public float Value { get; init; }
}
