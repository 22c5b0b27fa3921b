namespace Varrow.Game;

/// <summary>What rows of both artifact sheets have.</summary>
public class ArtifactAttribute
{
    public int attId { get; init; }
    public bool rollable { get; init; }
    public int rarity { get; init; }
    public string defaultName { get; init; } = "";

    /// <summary>Found when first asked for.</summary>
    public Localization.ID localizedBonusId { get; set; } = Localization.ID.NONE;

    /// <summary>Found when first asked for.</summary>
    public Localization.ID localizedNameId { get; set; } = Localization.ID.NONE;
}
