namespace Varrow.Rules;

/// <summary>What the sheets of all goals have.</summary>
public abstract class ChallengeDefinition : RewardDefinition
{
    public int id { get; init; }
}
