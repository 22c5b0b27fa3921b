namespace Varrow.Rules;

/// <summary>A pack that is offered in sessions: each day, week, month or weekend, or during a seasonal event.</summary>
public sealed partial class BundleData : PackData
{
    private const int ID_CURRENT_SESSION = 11, ID_NEXT_SESSION = 12, ID_SHOWING = 13, ID_CLOSED = 14, ID_SESSION_END = 15;

    private readonly TimerTask mCurrentSessonTimer;
    private readonly TimerTask mNextSessonTimer;
    private readonly TimerTask mShowingTimer;
    private readonly LongData mSessonEnd;

    public BundleData(int pId, PackDefinition pBaseData) : base(pId, pBaseData, ID_CLOSED, "BUNDLE_NAME_")
    {
        mCurrentSessonTimer = addData(TimerTask.createTask(ID_CURRENT_SESSION));
        mNextSessonTimer = addData(TimerTask.createTask(ID_NEXT_SESSION));
        mShowingTimer = addData(new TimerTask(ID_SHOWING, TGame.newInstance().getTimerTaskManager(), true));
        mSessonEnd = addData(new LongData(ID_SESSION_END));
    }

    public bool HasSesson() => baseData.VisibleCondition is
        IDs.VISIBLE_IF_DAILY or IDs.VISIBLE_IF_WEEKLY or IDs.VISIBLE_IF_MONTHLY or IDs.VISIBLE_IF_WEEKEN or IDs.VISIBLE_IF_EVENT;

    /// <summary>On show only for a while after each session begins.</summary>
    public bool HasVisibleDuration() => baseData.VisibleDuration > 0;

    public override bool CanShow() => base.CanShow() && IsOnSale();

    /// <summary>Whoever has one in stock may use it at any time.</summary>
    public override bool CanBuyOrUse() =>
        !IsOwnedAlready() && baseData.rewards.Count > 0 && (stockNumber > 0 || IsOnSale() && GetMissingStage() == 0 && IsForThisPlayer()) && base.CanBuyOrUse();

    /// <summary>The stage that opens it, while the player has not got there; else 0.</summary>
    public int GetMissingStage() =>
        baseData.VisibleCondition == IDs.VISIBLE_IF_PASS_STAGE && GameData.getInstance().gamePlayGroup.HighestStage <= baseData.VisibleConditionValue
            ? baseData.VisibleConditionValue + 1 : 0;

    private bool IsOnSale() => (!HasSesson() || mCurrentSessonTimer.isRunning()) && (!HasVisibleDuration() || mShowingTimer.isRunning());

    private bool IsForThisPlayer() => baseData.VisibleCondition != IDs.VISIBLE_IF_VIP || GameData.getInstance().playTrackingGroup.Vip;
}
