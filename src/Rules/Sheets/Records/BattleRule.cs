namespace Varrow.Rules;

/// <summary>A row of the sheet "DungeonRules".</summary>
public sealed class BattleRule
{
    public int id { get; init; }

    /// <summary>Percent.</summary>
    public float value { get; init; }
}
