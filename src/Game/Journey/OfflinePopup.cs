namespace Varrow.Game;

/// <summary>
/// Pays the gold that was earned while the game was closed. It is owed from the moment at which the popup is told of it, and
/// paid once, however the popup goes. The debt is saved: when the game is killed, the next run asks again.
/// </summary>
public sealed class OfflinePopup : MyVarrowBasePanel
{
    private const int Pieces = 10, DoublePieces = 20;
    private const float CountSeconds = 0.8f;

    public static readonly PanelTemplate<OfflinePopup> Template = new("OfflinePopup");

    private Label mTxtPassedStage = null!, mTxtBonusGoldRate = null!, words = null!;
    private BuyButtonTMP mBtnOk = null!, mBtnDoubleOk = null!;
    private SceneObject stats = null!;
    private int mStage;

    public ExtButton BtnOk => mBtnOk;
    public ExtButton BtnDoubleOk => mBtnDoubleOk;

    /// <summary>Lost if the player leaves the show that now runs.</summary>
    public static BigNumberAlpha StakedGold => Mode.stakedOfflineGold * BonusRate;

    protected override bool HasData => Mode.owedOfflineGold.HasValue();

    private static AdsHelper Ads => AdsHelper.instance;
    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();

    private static float BonusRate => (GameData.getInstance().artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_OFFLINE_GOLD) + 100) / 100;
    private static BigNumberAlpha Gold => Mode.owedOfflineGold * BonusRate;

    /// <summary>More that comes before an answer is added.</summary>
    public void Init(BigNumberAlpha pGold, int pStage)
    {
        Mode.owedOfflineGold += pGold;
        mStage = pStage;
        Lock(true);
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = comesUnasked = true;
        window = Kit.Popup(Object, new Spot(0, -12, 900, 752), hasClose: false).Says(Localization.ID.P_TITLE_OFFLINE);
        var root = window.Object;
        var places = new Column(window.Content.Inset(new Margins(8, 11, 8, 16)), 14);
        var night = Kit.Scenery(root, places.Next(316), "night_watch");
        Kit.Figure(night, 262, -146, "dog", 1.6f, facesLeft: true);

        const float textShare = 0.77f;
        var buttons = new Row(places.Last(160), 24).Share(2);
        var about = Kit.Area(root, places.Rest, "About").Object;
        about.Add<ColumnLayout>(l => (l.Spacing, l.Align) = (6, Align.Center));
        var line = places.Rest with { Height = 58 };
        stats = Kit.Area(about, line, "Stats").Object;
        stats.Add<RowLayout>(l => (l.Spacing, l.Align) = (16, Align.Center));
        var half = new Spot(0, 0, (line.Width - 16) / 2, line.Height);
        mTxtPassedStage = Kit.Stat(stats, half, 0, "milestone_flag", textShare: textShare).Says(Localization.ID.STAGE_PASSED).Value;
        mTxtBonusGoldRate = Kit.Stat(stats, half, 0, "star_gold", textShare: textShare).Says(Localization.ID.ATTRIBUTE_NAME_124).Value;
        mTxtPassedStage.Tint = KitColors.Secondary;
        mTxtBonusGoldRate.Tint = KitColors.Gain;
        words = Kit.Words(about, line with { Height = 40 }, "", 30, Align.Center);

        mBtnOk = Kit.TwoLineButton(root, buttons[0], "", "iconSmallGold", "", ButtonColor.Green).Says(Localization.ID.COLLECT);
        mBtnOk.Clicked += OnBtnOk_Pressed;
        mBtnDoubleOk = Kit.TwoLineButton(root, buttons[1], "", "iconSmallGold", "", sign: "video").Says(Localization.ID.DOUBLE_REWARD);
        mBtnDoubleOk.Clicked += OnDoubleOk_Pressed;
        answers = [mBtnOk, mBtnDoubleOk];
    }

    protected override void ShowData()
    {
        var longest = GameData.getInstance().buildingGroup.castleData.IsMaxRank();
        words.Text = Utils.formatString(Localization.Get(longest ? Localization.ID.OFFLINE_WORDS_LONGEST : Localization.ID.OFFLINE_WORDS), TimeHelper.FormatDHMs(Mode.getMaxOfflineSeconds()));
        stats.SetActive(mStage > 0 || BonusRate > 1);
        mTxtPassedStage.ShowPlate(mStage > 0);
        mTxtBonusGoldRate.ShowPlate(BonusRate > 1);
        mTxtPassedStage.Text = "x" + NumberText.Of(mStage);
        mTxtBonusGoldRate.Text = "x" + NumberText.Of(MathUtils.round(BonusRate, 2));
        mBtnDoubleOk.enabledExt = Ads.IsVideoRewardedAdReady(RewardedAdNetwork.None);
        ShowWhetherItAnswers();
        var gold = Gold;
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
        var mode = Mode;
        mode.stakedOfflineGold = mode.owedOfflineGold;
        var reward = Take();
        Close();
        Ads.ShowVideoRewardedAd(isWatched =>
        {
            mode.stakedOfflineGold = BigNumberAlpha.Zero;
            if (!isWatched || reward == null) return;
            reward.bigAmount *= 2;
            Give(reward, DoublePieces);
            FirebaseManager.LogEvent(AnalyticConstants.ADS_WATCHED_FROM_OFFLINE_POPUP);
        }, RewardedAdNetwork.None);
    }

    /// <summary>Null when nothing is owed.</summary>
    private static RewardInfo? Take()
    {
        var gold = Gold;
        if (!gold.HasValue()) return null;
        Mode.owedOfflineGold = BigNumberAlpha.Zero;
        return new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Mode.getBaseCurrencyId(), gold, 0);
    }

    private static void Pay(int pieces)
    {
        if (Take() is { } reward) Give(reward, pieces);
    }

    /// <summary>Paid in the moment in which the debt goes, so that every save has one of them; what falls then is show.</summary>
    private static void Give(RewardInfo reward, int pieces)
    {
        LogicGeneral.CollectReward(reward);
        GiftManager.instance.DropPaid(reward, pieces);
    }

    /// <summary>Nothing can be picked up any more when the window closes. What was not offered yet stays owed.</summary>
    private void OnNotice(AppNotice notice)
    {
        if (notice == AppNotice.Closing && IsShowing && Take() is { } reward) LogicGeneral.CollectReward(reward);
    }
}
