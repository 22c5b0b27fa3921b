namespace Varrow.Rules;

/// <summary>A row of the sheet "CheckinRewards".</summary>
public sealed class CheckinRewardDefinition : RewardDefinition, IComparable<CheckinRewardDefinition>
{
    public int id { get; init; }

    /// <summary>1 to 7 within its circle.</summary>
    public int day { get; init; }

    /// <summary>One of <see cref="CheckinCircle"/>.</summary>
    public int circle { get; init; }

    /// <summary>Id of a text.</summary>
    public int descriptionId { get; init; }

    /// <summary>In the order of giving.</summary>
    public int CompareTo(CheckinRewardDefinition? other) => other == null ? 1 : (circle, day).CompareTo((other.circle, other.day));
}

public static class CheckinCircle
{
    /// <summary>The player's first seven days.</summary>
    public const int FIRST_WEEK = 0;
    public const int WEEKLY = 1;
}
