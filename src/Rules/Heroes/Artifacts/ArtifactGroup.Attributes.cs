namespace Varrow.Rules;

// The attributes that artifacts can have.
public sealed partial class ArtifactGroup
{
    /// <summary>A new list of what can be drawn; -1 for all rarities.</summary>
    public List<N_ArtfiactAttribute> GetRollableN_Attributes(int pRarity) =>
        normalArtifactAttributes.FindAll(row => row.rollable && (pRarity == IDs.RARITY_NULL || row.rarity == pRarity));

    public N_ArtfiactAttribute? GetN_ArtifactAttribute(int pAttId) => normalArtifactAttributes.Find(row => row.attId == pAttId);
    public M_ArtifactAttribute? GetM_ArtifactAttribute(int pAttId) => mythArtifactAttributes.Find(row => row.attId == pAttId);

    /// <summary>All that one mythical artifact gives.</summary>
    public List<M_ArtifactAttribute> GetM_Attributes(int pMythArtifactId) => mythArtifactAttributes.FindAll(row => row.mythArtifactId == pMythArtifactId);
    public List<M_ArtifactAttribute> GetRollableM_Attributes() => mythArtifactAttributes.FindAll(row => row.rollable);

    /// <summary>The rows of all mythical artifacts of which no slot holds any attribute.</summary>
    public List<M_ArtifactAttribute> GetFreeM_Attributes()
    {
        var owned = GetMythArtifacts(true);
        var taken = mythArtifactAttributes.FindAll(row => owned.Exists(slot => slot.ContainAttribute(row.attId))).ConvertAll(row => row.mythArtifactId);
        return GetRollableM_Attributes().FindAll(row => !taken.Contains(row.mythArtifactId));
    }

    /// <summary>The ids of all mythical artifacts.</summary>
    public List<int> GetMythArtifactGroups() => [.. mythArtifactAttributes.Select(row => row.mythArtifactId).Distinct()];
    public int GetMaxMythicalArtifact() => GetMythArtifactGroups().Count;
    public List<StarterArtifact> GetStarterArtifacts() => mStarterArtifacts;
}
