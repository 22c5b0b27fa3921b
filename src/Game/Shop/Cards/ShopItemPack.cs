namespace Varrow.Game;

/// <summary>A card with a fixed set of rewards.</summary>
public abstract class ShopItemPack<T> : ShopItem where T : PackData
{
    private const float FadedAlpha = 0.45f;

    private CanvasGroup showcase = null!;
    private Label mTxtQuantity = null!, mTxtStoreStock = null!;

    protected T? mData { get; private set; }
    protected PictureView Picture { get; private set; } = null!;
    protected Image mImgItemIcon { get; private set; } = null!;
    protected override bool HasData => mData != null;

    public void Init(T pData)
    {
        mData = pData;
        Refresh();
    }

    /// <summary>On its lower edge: how many more can be bought, and how many the player has.</summary>
    protected void BuildPicture(Spot spot, float iconSide)
    {
        showcase = Kit.Area(Face, spot, "Showcase").Object.Add<CanvasGroup>();
        Picture = Kit.Picture(showcase.Object, spot.Inside, 0);
        mImgItemIcon = Kit.Icon(Picture.Object, new Spot(0, 0, iconSide, iconSide), "");
        (mTxtStoreStock, mTxtQuantity) = BuildCounts(spot);
    }

    protected override void ShowData()
    {
        var pack = mData!;
        var (left, limit) = pack.GetBuysLeft();
        mTxtName.Text = pack.GetName();
        ShowBuysLeft(mTxtStoreStock, limit > 1 && !pack.Closed ? (left, limit) : default);
        ShowOnPlate(mTxtQuantity, pack.stockNumber > 0 ? "x" + NumberText.Of(pack.stockNumber) : "");
        showcase.Alpha = pack.IsSoldOut ? FadedAlpha : 1;
        Picture.Rarity = Card.Rarity = pack.IsSoldOut ? IDs.RARITY_COMMON : Tone();
        if (pack.IsSoldOut) BtnBuy.ShowSoldOut(mTxtMissing);
        else BtnBuy.ShowPrice(pack, pack.stockNumber > 0 ? Localization.ID.USE : null, mTxtMissing);
    }

    /// <summary>Whoever cannot use a part of it yet reads so before all else.</summary>
    protected void ShowNeed()
    {
        if (!mData!.IsSoldOut && mData.GetRewards().ConvertAll(RewardText.NeedOf).Find(static need => need.Length > 0) is { } need) mTxtMissing.Text = need;
    }

    /// <summary>An offer may have ended while the player looked at it.</summary>
    protected override void OnBtnBuy_Pressed()
    {
        var pack = mData!;
        if (pack.CanBuyOrUse() && (pack.stockNumber > 0 || pack.CanShow()) && pack.Claim() is { } rewards) MainPanel.instance!.ShowRewardsPopup(rewards);
    }

    /// <summary>Like things look alike: the colour of a rarity for each kind.</summary>
    private int Tone() => mData!.GetMainReward() switch
    {
        { type: IDs.REWARD_TYPE_HERO_EQUIPMENT, rarity: >= 0 and var rarity } => rarity,
        { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_CRYSTAL } => IDs.RARITY_RARE,
        { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_BRICK } => IDs.RARITY_LEGENDARY,
        { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_GEM } => IDs.RARITY_MYTHICAL,
        { type: IDs.REWARD_TYPE_HERO } => IDs.RARITY_RARE,
        { type: IDs.REWARD_TYPE_CHEST } => IDs.RARITY_EPIC,
        _ => IDs.RARITY_UNCOMMON,
    };
}
