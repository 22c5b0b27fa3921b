namespace Varrow.Rules;

/// <summary>A row of the sheet "Rarities".</summary>
public sealed class RarityDefinition
{
    public int id { get; init; }
    public string name { get; init; } = "";

    /// <summary>Worth of one crafting element of this rarity.</summary>
    public int elementValue { get; init; }

    /// <summary>Crystals for breaking one copy.</summary>
    public int breakEquipmentCost { get; init; }

    /// <summary>Crystals for each element put into crafting.</summary>
    public int craftEquipmentCost { get; init; }

    /// <summary>Crafting gives this rarity up to this value of elements, times <see cref="craftMultiplier"/>.</summary>
    public int craftEquipmentCeil { get; init; }
    public float craftMultiplier { get; init; } = 1;

    /// <summary>Percent more quality power for an artifact of this rarity.</summary>
    public int qualityPowerBonus { get; init; }
    public int qualityPowerRequirement { get; init; }

    /// <summary>Weight of this rarity when an artifact is rolled.</summary>
    public int rollArtifactChance { get; init; }
}
