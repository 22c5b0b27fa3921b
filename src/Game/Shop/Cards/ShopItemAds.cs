/*
 * Offers gems for a watched video and shows how many chances are left. A press asks for the video
 * only while CanWatch holds. The ad helper then reports to Reward, which claims the free reward
 * from the shop group, adds the gems and redraws the card. The card keeps no count of its own:
 * ShowData reads it from the shop group each time.
 */
namespace Varrow.Game;

/// <summary>Gems for watching a video, some times in a row.</summary>
public sealed class ShopItemAds : ShopItem
{
    public static readonly ViewTemplate<ShopItemAds> Template = new("ShopItemAds", Width, Height);

    private Label mTxtQuantity = null!;
    private Image mImgIcon = null!;

    private static ShopItemGroup Shop => GameData.getInstance().shopItemGroup;

    /// <summary>There are gems left, and a video is ready.</summary>
    public static bool CanWatch => Shop.RemainedAdRewards > 0 && AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);

    public void OnBtnWatchAds_Pressed()
    {
        if (CanWatch) AdsHelper.instance.ShowVideoRewardedAd(Reward, RewardedAdNetwork.None);
    }

    protected override void OnBtnBuy_Pressed() => OnBtnWatchAds_Pressed();

    protected override void Build()
    {
        var places = BuildCard(Width, Height);
        BtnBuy.color = ButtonColor.Violet;
        mTxtQuantity = Kit.Words(Face, places.Last(56), "", 46, Align.Center);
        mImgIcon = Kit.Icon(Kit.Picture(Face, places.Rest, IDs.RARITY_EPIC).Object, new Spot(0, 0, 200, 200), "iconBigGem");
        // The cooldown runs on and a video becomes ready without any call to this card, so it
        // looks again every second.
        EverySecond(Refresh);
    }

    protected override void ShowData()
    {
        Card.Rarity = IDs.RARITY_EPIC;
        Card.IsFree = CanWatch;
        mTxtName.Text = Utils.formatString(Localization.Get(Localization.ID.FREE_X_GEMS), Constants.ADS_REWARD_VALUE);
        mTxtQuantity.Text = $"{Shop.RemainedAdRewards}/{Constants.ADS_REWARD_TOTAL_CHANCES}";
        mTxtMissing.Text = Shop.RemainedAdRewards < Constants.ADS_REWARD_TOTAL_CHANCES ? "+1: " + Captions.Time((long)Shop.GetAdRewardCooldown()) : "";
        BtnBuy.SetPrice(Localization.Get(Localization.ID.WATCH).ToUpperInvariant(), CanWatch, Kit.FindSprite("video"));
        // Comes by every second, but Pulse returns at once while the state is the same, so the
        // animation is not restarted.
        Pulse(BtnBuy, CanWatch);
    }

    private void Reward(bool isWatched)
    {
        // The count was checked at the press, but a video has run since then, so it is checked
        // again before any gems are given.
        if (!isWatched || Shop.RemainedAdRewards <= 0) return;
        Shop.GetFreeReward();
        GameData.getInstance().currencyGroup.addGem(Constants.ADS_REWARD_VALUE);
        UIFXManager.instance?.PlayCurrencyFX(IDs.CURRENCY_GEM, new BigNumberAlpha(Constants.ADS_REWARD_VALUE), mImgIcon.Object, null, true);
        FirebaseManager.LogEvent(AnalyticConstants.ADS_WATCHED_FROM_FREE_GEM);
        Refresh();
    }
}
