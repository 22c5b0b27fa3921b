namespace Varrow.Rules;

/// <summary>Something that is bought, kept and used: how many there are, how often it was used and bought.</summary>
public abstract class ConsumableItemData : DataGroup
{
    private readonly IntegerData mStockNumber;
    private readonly IntegerData mUsageCount;
    private readonly IntegerData mTotalBuyOfSesson;
    private readonly IntegerData mTotalBuy;

    protected ConsumableItemData(int id, ConsumableItemDefinition pBaseData) : base(id)
    {
        baseData = pBaseData;
        mStockNumber = addData(new IntegerData(0));
        mUsageCount = addData(new IntegerData(1));
        mTotalBuyOfSesson = addData(new IntegerData(2));
        mTotalBuy = addData(new IntegerData(3));
    }

    public Action? onStockChanged { get; set; }
    public ConsumableItemDefinition baseData { get; set; }

    /// <summary>Usable without paying.</summary>
    public int stockNumber
    {
        get => mStockNumber.getValue();
        set
        {
            if (value == stockNumber) return;
            mStockNumber.setValue(value);
            onStockChanged.Raise();
            TGame.raiseEvent(new ItemChangedEvent(this));
        }
    }

    public int usageCount { get => mUsageCount.getValue(); set => mUsageCount.setValue(value); }
    public int totalBuyOfSesson => mTotalBuyOfSesson.getValue();
    public int totalBuy => mTotalBuy.getValue();

    protected int Price => (int)baseData.defaultPrice;

    /// <summary>As reports name it.</summary>
    protected string TrackName => baseData.defaultName.ToLowerInvariant().Replace(' ', '_');

    public int GetMaxBuyInTotal() => baseData.MaxBuyTotal;
    public virtual int GetMaxBuyPerSesson() => baseData.MaxBuySesson;

    /// <summary>What only real money buys is there when the store is open.</summary>
    public bool IsForSale => baseData.currencyId != IDs.CURRENCY_REAL || IAPHelper.Active;

    /// <summary>Purchases that are left of those allowed, in a session or in all; 0 of 0 without a limit.</summary>
    public (int Left, int Limit) GetBuysLeft()
    {
        if (GetMaxBuyPerSesson() is > 0 and var inSession) return (Math.Max(0, inSession - totalBuyOfSesson), inSession);
        return GetMaxBuyInTotal() is > 0 and var inTotal ? (Math.Max(0, inTotal - totalBuy), inTotal) : default;
    }

    public virtual bool CanBuyOrUse() =>
        stockNumber > 0 || IsForSale && !IsMaxBuy() && GameData.getInstance().currencyGroup.CanPay(baseData.currencyId, Price);

    public virtual bool IsMaxBuy() =>
        GetMaxBuyInTotal() is > 0 and var inTotal && totalBuy >= inTotal || GetMaxBuyPerSesson() is > 0 and var inSession && totalBuyOfSesson >= inSession;

    public virtual void AddToStock(int pQuantity) => stockNumber += pQuantity;
    public virtual void CountUsage(int pNumber) => mUsageCount.addValue(pNumber);
    public virtual void CountBuySession(int pNumber) => mTotalBuyOfSesson.addValue(pNumber);
    public virtual void CountBuy(int pNumber) => mTotalBuy.addValue(pNumber);
    public virtual void ResetSessonBuyCount() => mTotalBuyOfSesson.setValue(0);

    /// <summary>Uses one, bought if there is none; null when it cannot be paid. Limits are the caller's business: see <see cref="CanBuyOrUse"/>.</summary>
    public virtual List<RewardInfo>? Claim()
    {
        if (stockNumber > 0) AddToStock(-1);
        else
        {
            if (!GameData.getInstance().currencyGroup.Pay(baseData.currencyId, Price)) return null;
            CountBuySession(1);
            CountBuy(1);
        }
        CountUsage(1);
        return ClamRewards();
    }

    /// <summary>Grants what one use gives.</summary>
    public abstract List<RewardInfo> ClamRewards();
}
