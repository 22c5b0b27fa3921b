namespace Varrow.Rules;

/// <summary>What rows of both artifact sheets have.</summary>
public class ArtifactAttribute
{
    private Localization.ID mBonusId = Localization.ID.NONE;
    private Localization.ID mNameId = Localization.ID.NONE;

    public int attId { get; init; }
    public bool rollable { get; init; }
    public int rarity { get; init; }
    public string defaultName { get; init; } = "";

    /// <summary>Cap on the sum over all artifacts; 0 for none.</summary>
    public float maximumValue { get; init; }

    /// <summary>Found when first asked for.</summary>
    public Localization.ID localizedBonusId { get => mBonusId; set => mBonusId = value; }

    /// <summary>Found when first asked for.</summary>
    public Localization.ID localizedNameId { get => mNameId; set => mNameId = value; }

    // Empty when the language has no words for it.
    public string attLocalizedBonusDesc => textOf("ATTRIBUTE_BONUS_", ref mBonusId);
    public string attLocalizedName => textOf("ATTRIBUTE_NAME_", ref mNameId);

    // From the attribute sheet.
    public string attDefaultBonusDesc => AttributesCollection.instance.Get(attId)?.shortDesc ?? missing;
    public string attDefaultName => AttributesCollection.instance.Get(attId)?.name ?? missing;

    private string missing => NumberText.Of(attId) + " is null";

    private string textOf(string pKey, ref Localization.ID pId) =>
        pId == Localization.ID.NONE ? Localization.Get(pKey + NumberText.Of(attId), ref pId) : Localization.Get(pId);
}
