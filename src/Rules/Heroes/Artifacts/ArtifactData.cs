namespace Varrow.Rules;

/// <summary>A slot in the magic lab, empty until its first roll, then one artifact.</summary>
public sealed partial class ArtifactData : UpgradableData
{
    private const int ID_RARITY = 10, ID_ROLL_COUNT = 11, ID_QUALITY = 12, ID_ATTRIBUTE_IDS = 13, ID_ATTRIBUTE_VALUES = 14, ID_OPEN_ROLL = 15;

    private readonly IntegerData mRarity;
    private readonly IntegerData mRollCount;
    private readonly FloatData mQualityPoint;
    private readonly IntArrayString mAttributeIds;
    private readonly FloatArrayString mAttributeValues;
    private readonly OpenRollData mOpenRoll;
    private readonly bool mIsMyth;

    /// <summary>The slot holds another artifact.</summary>
    public Action? onChanged;

    public ArtifactData(int pId, bool pIsMyth) : base(pId)
    {
        mIsMyth = pIsMyth;
        mRarity = addData(new IntegerData(ID_RARITY));
        mRollCount = addData(new IntegerData(ID_ROLL_COUNT));
        mQualityPoint = addData(new FloatData(ID_QUALITY));
        mAttributeIds = addData(new IntArrayString(ID_ATTRIBUTE_IDS, -1));
        mAttributeValues = addData(new FloatArrayString(ID_ATTRIBUTE_VALUES, 0));
        mOpenRoll = addData(new OpenRollData(ID_OPEN_ROLL));
    }

    public int rarity => mRarity.getValue();

    /// <summary>All rolls, also those whose result the player left.</summary>
    public int rollCount => mRollCount.getValue();

    /// <summary>The budget that is spent on attributes; 0 for mythical artifacts.</summary>
    public float qualityPower => mQualityPoint.getValue();

    /// <summary>The last roll, until the player has taken or left it.</summary>
    public RollResult? openRoll => mOpenRoll.Get();

    /// <summary>The attribute group that gives the icon.</summary>
    public int maingroup { get; private set; }

    public bool IsMyth() => rarity == IDs.RARITY_MYTHICAL;

    /// <summary>The slot holds an artifact.</summary>
    public bool IsUnlock() => rollCount > 0;

    public new bool ContainAttribute(int pId) => mAttributeIds.containValue(pId);

    /// <summary>Such an artifact has no equal.</summary>
    public bool SkipsWaves => ContainAttribute(IDs.ATT_ARTIFACT_SKIP_WAVE_CHANCE);

    public override void load()
    {
        base.load();
        if (!mIsMyth) return;
        mRarity.setValue(IDs.RARITY_MYTHICAL);
        refreshAttributes();
        // It may have been found when there was less to it, or have grown beyond certainty.
        if (mythicalId is { } id && artifacts.GetM_Attributes(id).Exists(row => GetAttributeValue(row.attId, false) is var value && value != row.ValueAfter(1, value)))
            setAttributes(growMythical(id));
    }

    /// <summary>Makes a rolled candidate the artifact of this slot.</summary>
    public void ApplyRollResult(RollResult? pResult)
    {
        if (pResult == null) return;
        mRarity.setValue(pResult.newRarity);
        mQualityPoint.setValue(pResult.newQP);
        setAttributes(pResult.newAttributes);
        LeaveRollResult();
        refreshAttributes();
        artifacts.updateBonusInfo();
        onChanged.Raise();
    }

    /// <summary>The artifact stays as it is; what the roll cost is gone.</summary>
    public void LeaveRollResult() => mOpenRoll.Set(null);

    public override void refreshAttributes()
    {
        getAttributes().Clear();
        for (var i = 0; i < mAttributeIds.getTotalValues(); i++)
            if (mAttributeValues.getValueAt(i) is not 0 and var value) getAttributes().Add(new Attribute(mAttributeIds.getValueAt(i), value));
        if (mIsMyth) maingroup = IDs.AG_MYTHICAL;
        else if (getAttributes() is [.., var last] && artifacts.GetN_ArtifactAttribute(last.id) is { } row) maingroup = row.group;
    }

    public void fillTo(BuffData pBuffData)
    {
        for (var i = 0; i < mAttributeIds.getTotalValues(); i++) pBuffData.addAttribute(mAttributeIds.getValueAt(i), mAttributeValues.getValueAt(i));
    }

    public string GetName() => nameOf(getAttributes());
    public Sprite? GetIcon() => GeneralSetting.instance.GetArtifactIcon(maingroup, false);

    public override string GetBonusDescription(bool pCheckLevelCondition, bool pShowIncrease) =>
        BonusList.Of(getAttributes(), getLevel(), !pCheckLevelCondition, pShowIncrease, true);

    public override string GetBonusDescription(int pLevel, bool pShowIncrease) => BonusList.Of(getAttributes(), pLevel, false, pShowIncrease, true);

    private static ArtifactGroup artifacts => GameData.getInstance().artifactGroup;

    private void setAttributes(List<Attribute> pAttributes)
    {
        mAttributeIds.clearValue();
        mAttributeValues.clearValue();
        foreach (var attribute in pAttributes)
        {
            mAttributeIds.addValue(attribute.id);
            mAttributeValues.addValue(attribute.value);
        }
    }

    /// <summary>An artifact is called by its last attribute.</summary>
    private static string nameOf(List<Attribute> pAttributes) =>
        pAttributes is [.., var last] && last.GetName() is { Length: > 0 } name ? name : "Noname";
}
