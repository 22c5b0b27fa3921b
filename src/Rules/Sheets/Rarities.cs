namespace Varrow.Rules;

/// <summary>The rarities by ascending id.</summary>
public sealed class Rarities
{
    public const string FILE_PATH = "Data/Rarities";

    private readonly List<RarityDefinition> mRarities;

    public Rarities()
    {
        mRarities = ParserUtils.readSheet<RarityDefinition>(FILE_PATH);
        mRarities.Sort((a, b) => a.id.CompareTo(b.id));
    }

    public RarityDefinition? GetRarity(int id) => mRarities.Find(rarity => rarity.id == id);
    public List<RarityDefinition> GetRarities() => mRarities;
    public List<RarityDefinition> GetRaritiesExceptMythical() => mRarities.FindAll(rarity => rarity.id != IDs.RARITY_MYTHICAL);

    /// <summary>The lowest rarity whose ceiling reaches the value; the highest that can be crafted when none does.</summary>
    public RarityDefinition? GetRarityNextToCraftValue(float craftValue)
    {
        RarityDefinition? last = null;
        foreach (var rarity in mRarities)
        {
            if (rarity.id == IDs.RARITY_MYTHICAL) continue;
            last = rarity;
            if (rarity.craftMultiplier * rarity.craftEquipmentCeil >= craftValue) break;
        }
        return last;
    }
}
