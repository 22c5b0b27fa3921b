namespace Varrow.Rules;

/// <summary>A row of the sheet "Equipment".</summary>
public sealed class EquipmentDefinition
{
    public int ID { get; init; }
    public string Name { get; init; } = "";
    public int HeroId { get; init; }
    public int Slot { get; init; }

    /// <summary>For each rarity the rank at which the hero can wear it.</summary>
    public int[] RankRequirements { get; init; } = [];

    /// <summary>Either one value for each rarity, or one for all.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];
}
