/*
 * Shows the week of check-in rewards and lets today's be claimed. ShowData deals the rewards out
 * to six small cards and a large one, and decides whether the claim button, the lock cover and the
 * clock are seen. A claim goes from the button to the check-in group, then to a refresh, the
 * animation of the card and, after a delay, the popup with the reward. The clock is set anew each
 * second.
 */
namespace Varrow.Game;

/// <summary>Seven presents for seven days. Today's can be taken.</summary>
public sealed class DailyCheckinPanel : MyVarrowBasePanel
{
    /// <summary>The check and the open lid are seen before the reward takes the stage.</summary>
    private const float ClaimSeconds = 0.9f;

    public static readonly PanelTemplate<DailyCheckinPanel> Template = new("DailyCheckinPanel");

    private DailyCheckinCard[] mWeekDaysCard = null!;
    private DailyCheckinCard m7thDayCard = null!;
    private ExtButton mBtnClaim = null!;
    private Label mTxtTimeRemaining = null!;
    private RectArea mLockLayer = null!;

    private static CheckinGroup Checkin => GameData.getInstance().checkinGroup;

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -24, 1440, 800)).Says(Localization.ID.P_TITLE_DAILY_CHECKIN);
        var root = window.Object;
        var first = new Spot(-529, 166, 262, 248);
        // Six cards in three columns; index 0 is day 1.
        mWeekDaysCard = [.. Enumerable.Range(0, 6).Select(i => Kit.Part<DailyCheckinCard>(root, first.Cell(i, 3, 284, 272)))];
        m7thDayCard = Kit.Part<DailyCheckinCard>(root, new Spot(433, 30, 454, 520));
        mLockLayer = Kit.LockCover(root, new Spot(0, 30, 1344, 544));
        mTxtTimeRemaining = Kit.Clock(root, new Spot(-456, -310, 400, 56), 28);
        mBtnClaim = Kit.Button(root, new Spot(0, -310, 440, 118), color: ButtonColor.Green).Says(Localization.ID.CLAIM);
        mBtnClaim.Clicked += OnBtnClaim_Pressed;
        // Part of what a subclass hands to its base panel: the button with which this panel is
        // answered.
        answers = [mBtnClaim];
        EverySecond(ShowTime);
        Watch<StartNewDayEvent>();
        Watch<FeatureUnlockedEvent>();
    }

    protected override void ShowData()
    {
        // Null while the feature is locked. Then no card counts as today's, and the claim button
        // stays hidden.
        var today = Checkin.Unlocked ? Checkin.GetTodayCheckinRewardData() : null;
        // Days count from 1: day 1 goes to index 0, day 6 to index 5, and day 7, being more than
        // the six cards, to the large one.
        foreach (var reward in Checkin.GetCheckinRewards(-1))
            (reward.baseData.day > mWeekDaysCard.Length ? m7thDayCard : mWeekDaysCard[reward.baseData.day - 1]).Init(reward, reward == today);
        mBtnClaim.SetActive(today is { claimed: false });
        mLockLayer.Object.SetActive(!Checkin.Unlocked);
        mTxtTimeRemaining.ShowPlate(Checkin.Unlocked);
        ShowTime();
    }

    /// <summary>The same moment ends the wait for the next gift.</summary>
    private void ShowTime()
    {
        var text = Checkin.HasGift ? Localization.ID.TIME_LEFT : Localization.ID.NEXT_GIFT;
        mTxtTimeRemaining.Text = $"{Localization.Get(text)}: {Captions.FullClock(Checkin.GetRemainSecondsOfDay())}";
    }

    private void OnBtnClaim_Pressed()
    {
        // Kept from before the claim, to find the card again below.
        var today = Checkin.GetTodayCheckinRewardData();
        // Null means that nothing was given, so there is no sound, no animation and no popup.
        if (Checkin.ClaimTodayReward() is not { } reward) return;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BUILDING_COLLECT_REWARDS, false);
        // The card must show itself as claimed before ShowClaim: the refresh makes the check
        // visible and sets the chest back to closed.
        Refresh();
        mWeekDaysCard.Append(m7thDayCard).First(card => card.Data == today).ShowClaim();
        // Counts real seconds, so a paused or sped-up game does not change the wait.
        World.Delayed.After(ClaimSeconds, () => Present(reward), unscaled: true);
    }

    /// <summary>What came by itself also goes by itself.</summary>
    private void Present(RewardInfo reward)
    {
        MainPanel.instance!.ShowRewardsPopup(reward);
        if (comesUnasked) Close();
    }
}
