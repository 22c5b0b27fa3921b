/*
 * Decides when a chest is free and hands out its contents. A chest is free either when its
 * countdown is not running or when its score is high enough, depending on its definition. Claim
 * uses the free opening first, resetting countdown and score before the rewards are collected, and
 * otherwise leaves the work to the base class. Score changes reach both the chest's own listeners
 * and the game's events.
 */
namespace Varrow.Rules;

/// <summary>Its contents are drawn when it opens. Some are free after a while, some after so many videos.</summary>
public sealed class ChestData : ConsumableItemData, IComparable<ChestData>
{
    private const int ID_FREE_TIMER = 10, ID_SCORE = 11, ID_ADS_TIMER = 12;

    private readonly TimerTask mFreeCountdownTimer;
    private readonly IntegerData mScore;
    private readonly TimerTask mAdsCountdownTimer;
    private readonly LocalizationGetter mLocalizedName;

    public ChestData(int pId, ChestDefinition pBaseData) : base(pId, pBaseData)
    {
        mFreeCountdownTimer = addData(TimerTask.createTask(ID_FREE_TIMER));
        mScore = addData(new IntegerData(ID_SCORE));
        mAdsCountdownTimer = addData(TimerTask.createTask(ID_ADS_TIMER));
        mLocalizedName = new LocalizationGetter("CHEST_NAME_" + NumberText.Of(pId), pBaseData.defaultName);
    }

    public Action? onScoreChanged { get; set; }
    /// <summary>
    /// Hides the base property to give the narrower type; the cast relies on the constructor
    /// accepting only a ChestDefinition.
    /// </summary>
    public new ChestDefinition baseData => (ChestDefinition)base.baseData;
    public int score => mScore.getValue();

    public string GetName() => mLocalizedName.Get();
    public Sprite? GetIcon() => GeneralSetting.instance.GetShopItemIcon(baseData.iconName);
    public int CompareTo(ChestData? other) => baseData.CompareTo(other?.baseData);

    /// <summary>
    /// A value of 0 switches the condition off; it does not make the chest free all the time.
    /// </summary>
    public bool HasFreeTimeCountdown() => baseData is { freeCondition: ChestDefinition.FREE_BY_TIME, freeConditionValue: > 0 };
    public bool HasFreeScoreRecord() => baseData is { freeCondition: ChestDefinition.FREE_BY_SCORE, freeConditionValue: > 0 };
    /// <summary>
    /// A timer that was never started counts as run out, so such a chest is free at once. By score,
    /// a value of 5 means not free at 4 and free at 5. With neither condition it is never free.
    /// </summary>
    public bool IsFreeNow() => HasFreeTimeCountdown() ? !mFreeCountdownTimer.isRunning() : HasFreeScoreRecord() && score >= baseData.freeConditionValue;

    /// <summary>So many can be opened at once: those in stock, and the free one.</summary>
    public int OpenableCount => stockNumber + (IsFreeNow() ? 1 : 0);

    /// <summary>Seconds until it is free.</summary>
    public long GetRemainingCountdown() => mFreeCountdownTimer.getRemainSeconds();

    /// <summary>Seconds until the next video counts.</summary>
    public long GetAdsCountdown() => mAdsCountdownTimer.getRemainSeconds();

    /// <summary>
    /// An inactive chest stays hidden even when it is free or in stock.
    /// </summary>
    public bool CanShow() => baseData.active && (IsForSale || CanBuyOrUse());
    public override bool CanBuyOrUse() => base.CanBuyOrUse() || IsFreeNow();
    public override bool IsMaxBuy() => !baseData.canBuy || base.IsMaxBuy();

    /// <summary>An artifact shortens the wait.</summary>
    public void ResetFreeCountdown()
    {
        if (!HasFreeTimeCountdown()) return;
        var bonus = GameData.getInstance().artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_FREECHEST_COOLDOWN);
        var seconds = (long)(baseData.freeConditionValue * (1 - bonus / 100));
        // A bonus of 100 leaves 0 seconds; stopping the timer then makes the chest free again at
        // once.
        if (seconds <= 0) mFreeCountdownTimer.stop();
        else mFreeCountdownTimer.start(seconds);
    }

    public void ResetScore()
    {
        mScore.setValue(0);
        tellScore();
    }

    /// <summary>Once an hour at most.</summary>
    public void AddScore(int pValue)
    {
        // A video seen during the wait is dropped: it neither scores nor prolongs the wait.
        // ResetScore leaves this timer running, so the wait also outlasts a free opening.
        if (mAdsCountdownTimer.isRunning()) return;
        mAdsCountdownTimer.start(Constants.CHEST_ADS_COUNTDOWN);
        mScore.addValue(pValue);
        tellScore();
    }

    public override void CountBuy(int pNumber)
    {
        base.CountBuy(pNumber);
        if (pNumber > 0) FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.PURCHASE_CHEST, TrackName));
    }

    /// <summary>What is free costs neither stock nor money.</summary>
    public override List<RewardInfo>? Claim()
    {
        if (!IsFreeNow()) return base.Claim();
        // Both resets come before ClamRewards raises its event, so listeners no longer see this
        // free opening. ResetFreeCountdown does nothing for a chest that is free by score.
        ResetFreeCountdown();
        ResetScore();
        FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.USE_FREE_CHEST, TrackName));
        return ClamRewards();
    }

    public override List<RewardInfo> ClamRewards()
    {
        // Moves the goals that count opened chests. Neither stock nor free state is checked here,
        // so callers must have settled that.
        TGame.raiseEvent(new OpenChestEvent(getId()));
        return LogicGeneral.CollectRewards(baseData.GetRewards());
    }

    private void tellScore()
    {
        onScoreChanged.Raise();
        TGame.raiseEvent(new ItemChangedEvent(this));
    }
}
