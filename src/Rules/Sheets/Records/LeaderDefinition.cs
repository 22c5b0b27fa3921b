namespace Varrow.Rules;

/// <summary>A row of the sheet "Kings".</summary>
public sealed class LeaderDefinition
{
    public int id { get; init; }
    public string name { get; init; } = "";
    public int rarity { get; init; }

    /// <summary>Only id and value of each count.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];
}
