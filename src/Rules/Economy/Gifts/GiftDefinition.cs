namespace Varrow.Rules;

/// <summary>A row of the sheets "CourierRewards", "BuildingRewards" and "BountyRewards".</summary>
public sealed class GiftDefinition : RewardDefinition
{
    public int id { get; init; }

    /// <summary>How often it is drawn, compared with the others.</summary>
    public float rate { get; init; }

    /// <summary>Given only after a video.</summary>
    public bool hasAd { get; init; }

    /// <summary>The stage that the player must have reached once.</summary>
    public int stageUnlock { get; init; }

    /// <summary>How often it may come in a day of the game; 0 for no limit.</summary>
    public int limitDaily { get; init; }
}
