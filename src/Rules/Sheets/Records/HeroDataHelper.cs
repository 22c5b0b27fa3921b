namespace Varrow.Rules;

/// <summary>A row of the sheet "Heroes".</summary>
public sealed class HeroDataHelper
{
    public int ID { get; init; }
    public string Name { get; init; } = "";

    /// <summary>The hero is there from the start.</summary>
    public bool IsDefault { get; init; }
    public int DefaultRarity { get; init; }

    /// <summary>Only id and value of each count.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];
}
