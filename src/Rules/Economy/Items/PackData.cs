namespace Varrow.Rules;

/// <summary>A fixed set of rewards for one price. It closes for good once the player owns the skin that is its main reward.</summary>
public abstract class PackData : ConsumableItemData, IComparable<PackData>
{
    private readonly BoolData mClosed;
    private readonly LocalizationGetter mLocalizedName;

    protected PackData(int pId, PackDefinition pBaseData, int pIdClosed, string pNameKey) : base(pId, pBaseData)
    {
        mClosed = addData(new BoolData(pIdClosed));
        mLocalizedName = new LocalizationGetter(pNameKey + NumberText.Of(pId), pBaseData.defaultName);
    }

    public new PackDefinition baseData => (PackDefinition)base.baseData;
    public bool Closed => mClosed.getValue();
    public bool IsSoldOut => Closed || stockNumber == 0 && IsMaxBuy();
    public string GetName() => mLocalizedName.Get();
    public Sprite? GetIcon() => GeneralSetting.instance.GetShopItemIcon(baseData.iconName);
    public int CompareTo(PackData? other) => baseData.CompareTo(other?.baseData);

    /// <summary>What one use gives, in order; the first is the main reward.</summary>
    public virtual List<RewardInfo> GetRewards() => baseData.rewards.ConvertAll(row => new RewardInfo(row).Foresee());
    public RewardInfo? GetMainReward() => GetRewards().FirstOrDefault();

    /// <summary>Listed in the shop.</summary>
    public virtual bool CanShow() => baseData.active && (IsForSale || stockNumber > 0);
    public override bool CanBuyOrUse() => base.CanBuyOrUse() && !IsOwnedAlready();
    public override List<RewardInfo> ClamRewards() => LogicGeneral.CollectRewards(GetRewards());

    protected bool IsOwnedAlready()
    {
        if (!Closed && GetMainReward()?.FindSkin() is { Unlocked: true }) mClosed.setValue(true);
        return Closed;
    }
}
