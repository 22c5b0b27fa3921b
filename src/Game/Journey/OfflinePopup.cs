namespace Varrow.Game;

/// <summary>
/// Pays the gold that was earned while the game was closed. It is owed from the moment at which the popup is told of it, and
/// paid once, however the popup goes.
/// </summary>
public sealed class OfflinePopup : MyVarrowBasePanel
{
    private const int Pieces = 10, DoublePieces = 20;
    private const float CountSeconds = 0.8f;

    public static readonly PanelTemplate<OfflinePopup> Template = new("OfflinePopup");

    private Label mTxtPassedStage = null!, mTxtBonusGoldRate = null!;
    private BuyButtonTMP mBtnOk = null!, mBtnDoubleOk = null!;

    /// <summary>What has been earned and not yet taken, without the bonus.</summary>
    private BigNumberAlpha mGold;
    private float mRate;
    private int mStage;
    private RewardInfo? mReward;

    public ExtButton BtnOk => mBtnOk;
    public ExtButton BtnDoubleOk => mBtnDoubleOk;

    protected override bool HasData => mReward != null;

    private static AdsHelper Ads => AdsHelper.instance;

    /// <summary>More that comes before an answer is added.</summary>
    public void Init(BigNumberAlpha pGold, int pStage)
    {
        var data = GameData.getInstance();
        mGold = mReward == null ? pGold : mGold + pGold;
        mRate = (data.artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_OFFLINE_GOLD) + 100) / 100;
        mStage = pStage;
        mReward = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, data.CurrentGameMode().getBaseCurrencyId(), mGold * mRate, 0);
        Lock(true);
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = true;
        window = Kit.Popup(Object, new Spot(0, -12, 900, 752), hasClose: false).Says(Localization.ID.P_TITLE_OFFLINE);
        var root = window.Object;
        var places = new Column(window.Content.Inset(new Margins(8, 11, 8, 16)), 23);
        var night = Kit.Scenery(root, places.Next(316), "night_watch");
        Kit.Figure(night, 262, -146, "dog", 1.6f, facesLeft: true);

        const float textShare = 0.77f;
        var stats = new Row(places.Next(58), 16).Share(2);
        mTxtPassedStage = Kit.Stat(root, stats[0], 0, "milestone_flag", textShare: textShare).Says(Localization.ID.STAGE_PASSED).Value;
        mTxtBonusGoldRate = Kit.Stat(root, stats[1], 0, "star_gold", textShare: textShare).Says(Localization.ID.ATTRIBUTE_NAME_124).Value;
        mTxtPassedStage.Tint = KitColors.Secondary;
        mTxtBonusGoldRate.Tint = KitColors.Gain;

        var buttons = new Row(places.Last(160), 24).Share(2);
        mBtnOk = Kit.TwoLineButton(root, buttons[0], "", "iconSmallGold", "", ButtonColor.Green).Says(Localization.ID.COLLECT);
        mBtnOk.Clicked += OnBtnOk_Pressed;
        mBtnDoubleOk = Kit.TwoLineButton(root, buttons[1], "", "iconSmallGold", "", sign: "video").Says(Localization.ID.DOUBLE_REWARD);
        mBtnDoubleOk.Clicked += OnDoubleOk_Pressed;
    }

    protected override void ShowData()
    {
        mTxtPassedStage.Text = "x" + NumberText.Of(mStage);
        mTxtBonusGoldRate.Text = "x" + NumberText.Of(mRate);
        mBtnDoubleOk.enabledExt = Ads.IsVideoRewardedAdReady(RewardedAdNetwork.None);
        var gold = mReward!.bigAmount!.Value;
        KitMotion.Count(mBtnOk.txtPrice!, BigNumberAlpha.Zero, gold, seconds: CountSeconds);
        KitMotion.Count(mBtnDoubleOk.txtPrice!, BigNumberAlpha.Zero, gold * 2, seconds: CountSeconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Life.Noticed += OnNotice;
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;
        base.OnDestroy();
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // New gold may have come while it was on its way out: then it opens again.
        if (mParentPanel?.Holds(this) != true) Pay(Pieces);
    }

    private void OnBtnOk_Pressed()
    {
        Lock(false);
        Pay(Pieces);
        Close();
    }

    /// <summary>A video that is left early pays nothing. When there is none after all, the plain amount is paid.</summary>
    private void OnDoubleOk_Pressed()
    {
        if (!Ads.IsVideoRewardedAdReady(RewardedAdNetwork.None))
        {
            OnBtnOk_Pressed();
            return;
        }
        Lock(false);
        var reward = Take();
        Close();
        Ads.ShowVideoRewardedAd(isWatched =>
        {
            if (!isWatched || reward == null) return;
            reward.bigAmount *= 2;
            GiftManager.instance.Drop(reward, DoublePieces);
            FirebaseManager.LogEvent("ads_watched_from_offline_popup");
        }, RewardedAdNetwork.None);
    }

    private RewardInfo? Take()
    {
        var reward = mReward;
        mReward = null;
        return reward;
    }

    private void Pay(int pieces)
    {
        if (Take() is { } reward) GiftManager.instance.Drop(reward, pieces);
    }

    /// <summary>Nothing can be picked up any more when the window closes.</summary>
    private void OnNotice(AppNotice notice)
    {
        if (notice == AppNotice.Closing && Take() is { } reward) LogicGeneral.CollectReward(reward);
    }
}
