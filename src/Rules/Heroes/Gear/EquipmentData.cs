using System.Text;

namespace Varrow.Rules;

/// <summary>
/// One gear piece of one hero: how many copies the player holds of each rarity, and which rarity the hero wears.
/// A common copy is always there.
/// </summary>
public sealed partial class EquipmentData : UpgradableData, IComparable<EquipmentData>
{
    private const int ID_RARITIES = 10, ID_STOCKS = 11, ID_RANK = 12, ID_WORN = 13;

    // The stock of a rarity stands at the place of the rarity.
    private readonly IntArrayString mRarities;
    private readonly IntArrayString mStockNumbers;
    private readonly IntegerData mRank;
    private readonly IntegerData mManualRarityEquipped;
    private readonly LocalizationGetter mLocalization;
    private Sprite? mSptIcon;
    private HeroData? mOwer;

    public Action? onRankChanged;

    public EquipmentData(int pId, EquipmentDefinition pBaseData) : base(pId)
    {
        baseData = pBaseData;
        mRarities = addData(new IntArrayString(ID_RARITIES, -1));
        mStockNumbers = addData(new IntArrayString(ID_STOCKS, -1));
        mRank = addData(new IntegerData(ID_RANK, 1));
        mManualRarityEquipped = addData(new IntegerData(ID_WORN));
        mLocalization = new LocalizationGetter("EQUIPMENT_NAME_" + NumberText.Of(pId), pBaseData.Name);
    }

    public EquipmentDefinition baseData { get; set; }
    public int Rank => mRank.getValue();

    /// <summary>The worn rarity; -1 for none. It stays worn when its last copy goes, until another is put on.</summary>
    public int ManualRarityEquipped => mManualRarityEquipped.getValue();
    public int GetCurrentRarity() => ManualRarityEquipped;

    public string GetName() => mLocalization.Get();
    public HeroData? GetOwner() => mOwer ??= GameData.getInstance().heroesGroup.getHero(baseData.HeroId);

    /// <summary>At the worn rarity.</summary>
    public Sprite? GetIcon() => mSptIcon ??= GetIcon(ManualRarityEquipped);
    public Sprite? GetIcon(int pRarity) => GetOwner() is { } owner ? GeneralSetting.instance.GetEquipmentIcon(baseData.Slot, owner.getId(), pRarity) : null;

    public override void postLoad()
    {
        base.postLoad();
        setStock(IDs.RARITY_COMMON, 1);
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_LEGENDARY; rarity++) setStock(rarity, GetStockNumber(rarity));
        refreshAttributes();
    }

    public override void refreshAttributes()
    {
        getAttributes().Clear();
        if (ManualRarityEquipped >= 0) getAttributes().AddRange(ConvertAttributes(ManualRarityEquipped));
        mSptIcon = null;
    }

    /// <summary>The bonuses at a rarity; -1 for the worn one.</summary>
    public List<Attribute> ConvertAttributes(int pRarity)
    {
        var rarity = pRarity == IDs.RARITY_NULL ? ManualRarityEquipped : pRarity;
        var attributes = new List<Attribute>();
        foreach (var attribute in baseData.Attributes)
        {
            var value = attribute.values is { } values ? values.ElementAtOrDefault(rarity) : attribute.value;
            if (value != 0) attributes.Add(new Attribute(attribute.id, value));
        }
        return attributes;
    }

    /// <summary>A line with its line break for each bonus at a rarity.</summary>
    public string GetBonusInfos(int pRarity)
    {
        var text = new StringBuilder();
        foreach (var attribute in ConvertAttributes(pRarity))
            if (getLevel() >= attribute.unlock) text.Append(attribute.GetLocalizedBonusDesc(getLevel(), false)).Append('\n');
        return text.ToString();
    }

    public override string GetBonusDescription(bool pCheckLevelCondition, bool pShowIncrease) =>
        BonusList.Of(getAttributes(), getLevel(), !pCheckLevelCondition, pShowIncrease, false);

    public override string GetBonusDescription(int pLevel, bool pShowIncrease) => BonusList.Of(getAttributes(), pLevel, false, pShowIncrease, false);

    /// <summary>By hero, then by slot.</summary>
    public int CompareTo(EquipmentData? other)
    {
        if (other == null) return 1;
        var byHero = baseData.HeroId.CompareTo(other.baseData.HeroId);
        return byHero != 0 ? byHero : baseData.Slot.CompareTo(other.baseData.Slot);
    }
}
