namespace Varrow.Rules;

/// <summary>How far a saved game has come.</summary>
public sealed record ShortDataToCompare(int currentStage, int highestStage, int resetCount)
{
    /// <summary>Ahead by more than what a few minutes of play bring.</summary>
    public bool IsNewerThan(ShortDataToCompare? other) =>
        other == null || resetCount > other.resetCount || highestStage > other.highestStage + 1 || currentStage > other.currentStage + 5;
}
