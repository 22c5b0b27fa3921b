/*
 * Keeps counters and prompt flags as children in the save tree, one typed data object for each id.
 * The constructor registers them through addData, and the methods change just the values held
 * there. The prestige count also leaves this group: FirebaseManager puts it into the summary that
 * decides whether a backup or the local game is further.
 */
namespace Varrow.Rules;

/// <summary>What the player has done so far, and which prompts have been answered. Saved with the next save of the game.</summary>
public sealed partial class PlayTrackingGroup : DataGroup
{
    /// <summary>
    /// These ids become part of the save's keys, so a new value needs an unused number and the
    /// present ones must stay as they are.
    /// </summary>
    private const int ID_PRESSED_LIKE = 4, ID_TOTAL_MONEY_INVEST = 5, ID_IS_VIP = 6, ID_LOST_COUNT = 8, ID_REVIEWED = 9;
    private const int ID_REVIEWED_LATER = 10, ID_LAST_TIME_SHOW_REVIEW = 11, ID_TRIGGERED_LIKE_POPUP = 13, ID_PRESTIGATE_COUNT = 16;

    private readonly BoolData mPressedLike;
    private readonly FloatData mTotalMoneyInvest;
    private readonly BoolData mIsVip;
    private readonly IntegerData mLostCount;
    private readonly BoolData mReviewed;
    private readonly BoolData mReviewedLater;
    private readonly StringData mLastTimeShowReview;
    private readonly BoolData mTriggeredLikePopup;
    private readonly IntegerData mPrestigateCount;

    public PlayTrackingGroup(int id) : base(id)
    {
        mPressedLike = addData(new BoolData(ID_PRESSED_LIKE));
        mTotalMoneyInvest = addData(new FloatData(ID_TOTAL_MONEY_INVEST));
        mIsVip = addData(new BoolData(ID_IS_VIP));
        mLostCount = addData(new IntegerData(ID_LOST_COUNT));
        mReviewed = addData(new BoolData(ID_REVIEWED));
        mReviewedLater = addData(new BoolData(ID_REVIEWED_LATER));
        mLastTimeShowReview = addData(new StringData(ID_LAST_TIME_SHOW_REVIEW));
        mTriggeredLikePopup = addData(new BoolData(ID_TRIGGERED_LIKE_POPUP));
        mPrestigateCount = addData(new IntegerData(ID_PRESTIGATE_COUNT));
    }

    public bool PressedLike => mPressedLike.getValue();
    public bool Vip => mIsVip.getValue();
    public int PrestigateCount => mPrestigateCount.getValue();

    /// <summary>
    /// One more prestige outweighs any stage: in ShortDataToCompare.IsNewerThan, 3 against 2 is
    /// already enough.
    /// </summary>
    public void CountPrestige() => mPrestigateCount.addValue(1);

    public void LikeFB() => mPressedLike.setValue(true);

    /// <summary>Whether the prompt to like the game is due.</summary>
    public void TriggerLikePopup(bool pValue) => mTriggeredLikePopup.setValue(pValue);
    /// <summary>
    /// Once LikeFB has set the pressed flag this gives false, even after another
    /// TriggerLikePopup(true).
    /// </summary>
    public bool CanShowLikePopup() => !PressedLike && mTriggeredLikePopup.getValue();
}
