namespace Varrow.Rules;

/// <summary>A row of the sheets "HeroSkins", "KingSkins" and "PetSkins".</summary>
public sealed class SkinDefinition : MerchadiseAttributes, IComparable<SkinDefinition>
{
    private int mBundlerPackBonded = -1;

    public int id { get; init; }
    public int ownerId { get; init; }

    /// <summary>Name of the skin in the skeleton of its owner, and last word of its icon's name.</summary>
    public string skinId { get; init; } = "";
    public int rarity { get; init; }
    public string name { get; init; } = "";
    public string description { get; init; } = "";

    /// <summary>The bundle that sells the skin; -1 for none.</summary>
    public int BundlerPackBonded => Parsed(ref mBundlerPackBonded);

    public override void ParseAttributes()
    {
        base.ParseAttributes();
        foreach (var attribute in Attributes)
            if (attribute.id == IDs.ATT_BOND_WITH_BUNDLE_PACK) mBundlerPackBonded = (int)attribute.value;
    }

    /// <summary>By owner, then by rarity.</summary>
    public int CompareTo(SkinDefinition? other)
    {
        if (other == null) return 1;
        var byOwner = ownerId.CompareTo(other.ownerId);
        return byOwner != 0 ? byOwner : rarity.CompareTo(other.rarity);
    }
}
