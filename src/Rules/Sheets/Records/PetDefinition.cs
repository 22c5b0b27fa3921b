namespace Varrow.Rules;

/// <summary>A row of the sheet "Pets".</summary>
public sealed class PetDefinition : IComparable<PetDefinition>
{
    public int id { get; init; }
    public string name { get; init; } = "";
    public int defaultRarity { get; init; }

    /// <summary>The king it belongs to.</summary>
    public int leaderId { get; init; }

    /// <summary>Pieces that unlock it, and the most that can be held.</summary>
    public int totalPieces { get; init; }

    /// <summary>Valued at the rank of the pet.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];

    /// <summary>Lower rarity first, then by name.</summary>
    public int CompareTo(PetDefinition? other)
    {
        if (other == null) return 1;
        var byRarity = defaultRarity.CompareTo(other.defaultRarity);
        return byRarity != 0 ? byRarity : string.CompareOrdinal(name, other.name);
    }
}
