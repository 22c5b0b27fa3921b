using Varrow.Engine;

namespace Varrow.Game;

/// <summary>
/// Pays the gold that was earned while the game was closed. It is owed from the moment at which the popup is told of it, and
/// paid once, however the popup goes.
/// </summary>
public sealed partial class OfflinePopup : MyVarrowBasePanel
{
    private const int Pieces = 10, DoublePieces = 20;

    /// <summary>What has been earned and not yet taken, without the bonus.</summary>
    private BigNumberAlpha mGold;
    private RewardInfo? mReward;

    private static AdsHelper Ads => AdsHelper.instance;

    /// <summary>More that comes before an answer is added.</summary>
    public void Init(BigNumberAlpha pGold, int pStage)
    {
        mGold = mReward == null ? pGold : mGold + pGold;
        var data = GameData.getInstance();
        var rate = (data.artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_OFFLINE_GOLD) + 100) / 100;
        var total = mGold * rate;
        mReward = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, data.CurrentGameMode().getBaseCurrencyId(), total, 0);
        mTxtPassedStage.Text = "x" + NumberText.Of(pStage);
        mTxtBonusGoldRate.Text = "x" + NumberText.Of(rate);
        Bind();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Life.Noticed += OnNotice;
        mBtnOk.Clicked += OnBtnOk_Pressed;
        mBtnDoubleOk.Clicked += OnDoubleOk_Pressed;
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;
        base.OnDestroy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Lock(true);
        mBtnDoubleOk.enabledExt = Ads.IsVideoRewardedAdReady(RewardedAdNetwork.None);
    }

    protected override void ShowData()
    {
        if (mReward is { } reward) Count(reward.bigAmount!.Value);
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
        Back();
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
        Back();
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
