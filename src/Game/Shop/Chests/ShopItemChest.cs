/*
 * Draws a chest's card in the shop, with its price or source, its stock and the way to the next
 * free one. Init keeps the chest and calls Refresh, and ShowData draws the whole card and ends
 * with ShowProgress. ShowProgress also runs each second and touches only the bar and the ad
 * button, unless the number of chests to open has changed: then it asks for a full Refresh. The
 * field openable links the two. Opening, buying and details are passed to the ShopPanel.
 */
namespace Varrow.Game;

/// <summary>A chest on sale. One that can be opened at once hops, and wears the yellow ring.</summary>
public sealed class ShopItemChest : ShopItem
{
    private const float AdsWidth = 90, Floor = 56;

    public static readonly ViewTemplate<ShopItemChest> Template = new("ShopItemChest", Width, Height);

    private ChestData? mData;
    private ChestAnimationUI mChestAnim = null!;
    private PictureView picture = null!;
    private ExtButton mBtnAds = null!;
    private ProgressView mProgressBar = null!;
    private Image clock = null!, video = null!;
    private Label mTxtQuantity = null!, mTxtStoreStock = null!;

    /// <summary>In the button's place, on a chest that only a quest brings.</summary>
    private Label source = null!;

    /// <summary>So many can be opened, as it is written there.</summary>
    private int openable;

    public ChestData? Data => mData;
    protected override bool HasData => mData != null;
    private static ShopPanel Shop => MainPanel.instance!.ShopPanel!;

    public void Init(ChestData pData)
    {
        mData = pData;
        Refresh();
    }

    public void OnBtnInfo_Pressed() => Shop.ShowChestDetailPopup(mData!);

    public void OnBtnAds_Pressed()
    {
        // Held in a local because the video ends later: the score goes to the chest it was started
        // for, even if Init has given the card another one by then.
        var chest = mData!;
        if (!chest.IsFreeNow()) AdsHelper.instance.ShowVideoRewardedAd(isWatched =>
        {
            // A video that was not watched adds no score and logs nothing.
            if (!isWatched) return;
            chest.AddScore(1);
            FirebaseManager.LogEvent(AnalyticConstants.ADS_WATCHED_FROM_FREE_CHEST);
        }, RewardedAdNetwork.None);
    }

    protected override void OnBtnBuy_Pressed() => Shop.OpenChest(mData!);

    protected override void Build()
    {
        var places = BuildCard(Width, Height);
        var line = places.Last(52) with { Height = 48 };
        mProgressBar = Kit.Progress(Face, line with { X = 11, Width = 234 });
        mProgressBar.Text.Rect.Stretch(34, -8, 4, -8);      // clear of the sign
        clock = Kit.Icon(mProgressBar.Object, new Spot(-112, 0, 56, 56), "clock_mark");
        video = Kit.Icon(mProgressBar.Object, new Spot(-112, 0, 62, 62), "video");

        var stage = places.Rest;
        picture = Kit.Picture(Face, stage, 0);
        // Counted from the middle of the picture: half the height down is its lower edge, and the
        // chest stands 56 above that.
        mChestAnim = ChestAnimationUI.Create(picture.Object, 0, Floor - stage.Height / 2, 1);
        (mTxtStoreStock, mTxtQuantity) = BuildCounts(stage);
        Kit.InfoButton(Face, stage.X + stage.Width / 2 - 22, stage.Y + stage.Height / 2 - 22).Clicked += OnBtnInfo_Pressed;

        source = Kit.Paragraph(Face, ButtonSpot, "", 26, Align.Center);
        source.Tint = KitColors.Secondary;
        mBtnAds = Kit.SquareButton(Face, new Row(ButtonSpot).Last(AdsWidth), "video");
        mBtnAds.Clicked += OnBtnAds_Pressed;
        EverySecond(ShowProgress);
    }

    protected override void ShowData()
    {
        var chest = mData!;
        // Must be set before ShowProgress is called below, which compares it with the live count
        // and would otherwise call Refresh again.
        openable = chest.OpenableCount;
        var isOpenable = openable > 0;
        mTxtName.Text = chest.GetName();
        Card.IsFree = isOpenable;
        picture.Rarity = Card.Rarity = ChestAnimationUI.ToneOf(chest.baseData.type);
        ShowOnPlate(mTxtQuantity, isOpenable ? "x" + NumberText.Of(openable) : "");
        ShowBuysLeft(mTxtStoreStock, chest.GetBuysLeft());

        mChestAnim.SetType(chest.baseData.type);
        // Stand runs only when the frozen state is about to change, not on each refresh. A frozen
        // chest that can now be opened gets one call; at the next refresh the two sides agree and
        // it is skipped.
        if (mChestAnim.chestAnimation.IsFrozen != !isOpenable) mChestAnim.Stand();
        mChestAnim.chestAnimation.IsFrozen = !isOpenable;

        // Videos are offered only while none can be opened and the chest counts a score. The buy
        // button then gives up 98 of its width, 90 for the ad button and 8 as a gap.
        var canWatch = !isOpenable && chest.HasFreeScoreRecord();
        BtnBuy.SetActive(isOpenable || chest.baseData.canBuy);
        // Asks whether BtnBuy is active, so it has to come after SetActive. The text is empty if
        // the button shows or no quest gives this chest; a finished quest says that it was earned
        // today, and any other gives its description.
        source.Text = BtnBuy.IsActive() || GetQuest(chest) is not { } quest ? "" : quest.finished ? Localization.Get(Localization.ID.CHEST_EARNED_TODAY) : quest.GetDescription();
        (canWatch ? ButtonSpot.Inset(new Margins(0, 0, AdsWidth + 8, 0)) : ButtonSpot).ApplyTo(BtnBuy.Rect);
        mBtnAds.SetActive(canWatch);
        BtnBuy.ShowPrice(chest, isOpenable ? Localization.ID.OPEN : null, mTxtMissing);
        ShowProgress();
    }

    private static QuestData? GetQuest(ChestData chest) =>
        GameData.getInstance().challengeGroup.GetQuests().Find(quest => quest.baseData is { rewardType: IDs.REWARD_TYPE_CHEST } row && row.rewardId == chest.getId());

    /// <summary>Towards the next free one.</summary>
    private void ShowProgress()
    {
        // The timer is set up in Build, so it may tick before Init has brought a chest.
        if (mData is not { } chest) return;
        // The stock changes the button, the ring and the animation too, so the bar alone is not
        // enough. The call that ShowData makes finds equal counts and goes on below.
        if (chest.OpenableCount != openable)
        {
            Refresh();
            return;
        }
        var (byTime, byScore) = (chest.HasFreeTimeCountdown(), chest.HasFreeScoreRecord());
        mProgressBar.SetActive((byTime || byScore) && !chest.IsFreeNow());
        clock.SetActive(byTime);
        video.SetActive(byScore);
        // At least 1, so that a condition value of 0 does not divide by zero.
        float total = Math.Max(1, chest.baseData.freeConditionValue);
        // With a total of 1200, 300 seconds left fill the bar to 0.75. By score, 2 of 5 fill it to
        // 0.4.
        mProgressBar.Value = byTime ? 1 - chest.GetRemainingCountdown() / total : chest.score / total;
        // A chest that counts a score shows the wait until the next video, and once that is over
        // its score, such as "2/5".
        var wait = byTime ? chest.GetRemainingCountdown() : chest.GetAdsCountdown();
        mProgressBar.Text.Text = wait > 0 ? Captions.Time(wait) : $"{chest.score}/{chest.baseData.freeConditionValue}";
        mBtnAds.enabledExt = chest.GetAdsCountdown() == 0 && AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);
        Pulse(mBtnAds, mBtnAds.enabledExt && mBtnAds.IsActive());
    }
}
