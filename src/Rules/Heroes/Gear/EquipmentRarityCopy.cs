namespace Varrow.Rules;

/// <summary>The copies of one gear piece at one rarity.</summary>
/// <param name="equipped">The hero wears this rarity.</param>
public sealed record EquipmentRarityCopy(int ownerId, int gearId, int rarity, int stock, bool equipped) : IComparable<EquipmentRarityCopy>
{
    public int CompareTo(EquipmentRarityCopy? other) =>
        other == null ? 1 : (ownerId, gearId, rarity).CompareTo((other.ownerId, other.gearId, other.rarity));
}
