/*
 * Lists achievements, daily quests or milestones in one scroll view, depending on the tab.
 * SwitchTab changes the kind and refreshes; ShowData then fetches the goals, sizes the list and
 * moves it to a target. The rows come back through GetGoal with an index into that same list. Two
 * timers redraw the visible rows and the badges each second, and a row calls Retarget after a
 * claim.
 */
namespace Varrow.Game;

/// <summary>The player's goals: one kind of them at a time, and what can be claimed first.</summary>
public sealed partial class ChallengePanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<ChallengePanel> Template = new("ChallengePanel");

    private TabView mTabAchievement = null!, mTabDailyQuest = null!, mTabMilestone = null!;
    private Label achievementsToClaim = null!, questsToClaim = null!;
    private OptimizedVerticalScrollView mScrollView = null!;
    private ChallengeType mCurrentTab;
    /// <summary>
    /// Fetched by ShowData and kept until its next run; empty before the first, so GetGoal then
    /// gives null.
    /// </summary>
    private IReadOnlyList<ChallengeData> goals = [];

    private static ChallengeGroup Goals => GameData.getInstance().challengeGroup;

    /// <summary>Null outside the list.</summary>
    public ChallengeData? GetGoal(int index) => goals.ElementAtOrDefault(index);

    public void SwitchTab(ChallengeType pTab)
    {
        // Also stops the echo: turning the tab on below can raise Changed, which calls this method
        // again, by then with the tab already current.
        if (pTab == mCurrentTab) return;
        mCurrentTab = pTab;
        ViewOf(pTab).Tab.IsOn = true;
        Refresh();
    }

    /// <summary>Goes on to what can be claimed next.</summary>
    public void Retarget()
    {
        ShowBadges();
        // Searches the goals already fetched. Milestones stay where they are, and the list does
        // not move when nothing can be claimed.
        if (mCurrentTab != ChallengeType.Milestone && FindTarget() is >= 0 and var next) mScrollView.MoveToTargetIndex(next, true);
    }

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_CHALLENGE);
        var root = window.Object;
        Kit.Page(root, window.Page);
        var tabs = Kit.Tabs(root, window.Page, ("icon_cup", ""), ("icon_goals", ""), ("icon_flag", ""));
        mTabAchievement = tabs[0].Says(Localization.ID.ACHIEVEMENT);
        mTabDailyQuest = tabs[1].Says(Localization.ID.DAILY_QUEST);
        mTabMilestone = tabs[2].Says(Localization.ID.MILESTONE);
        // Needs the three tab fields set above, since ViewOf reads them. Each handler captures its
        // own type, and a tab that goes off is ignored, so that only the one going on switches the
        // list.
        foreach (var type in Enum.GetValues<ChallengeType>()) ViewOf(type).Tab.Changed += isOn => { if (isOn) SwitchTab(type); };
        (achievementsToClaim, questsToClaim) = (Kit.Badge(mTabAchievement), Kit.Badge(mTabDailyQuest));
        mTabDailyQuest.Tab.OnClickOnLock = static () => MainPanel.instance!.ShowWhatOpens(Goals.GetLockFeature(IDs.FEATURE_DAILY_QUEST));
        mScrollView = Kit.LongList(root, window.Page.Inset(new Margins(24, 12, 48, 10)), ChallengeInfo.Template);
        Watch<FeatureUnlockedEvent>();
        Watch<StartNewDayEvent>();
        // Gold is not told coin by coin.
        EverySecond(mScrollView.RefreshVisible);
        EverySecond(ShowBadges);
    }

    protected override void BeforeShowing()
    {
        base.BeforeShowing();
        // Quests go before achievements when both can be claimed. When neither can, the tab of the
        // last visit stays; on the first visit that is Achievement, the zero value.
        if (Goals.HasClaimableQuest()) SwitchTab(ChallengeType.DailyQuest);
        else if (Goals.HasClaimableAchievement()) SwitchTab(ChallengeType.Achievement);
    }

    protected override void ShowData()
    {
        mTabDailyQuest.IsLocked = !Goals.UnlockedDailyQuest;
        ShowBadges();
        goals = mCurrentTab switch
        {
            ChallengeType.DailyQuest => Goals.GetActivatedQuests(),
            ChallengeType.Milestone => Goals.GetVisibleMilestones(),
            _ => Goals.GetAchievements(),
        };
        // The goals must be in place before this, because the rows look them up by index.
        mScrollView.Initialize(goals.Count, true);
        if (FindTarget() is >= 0 and var target) mScrollView.MoveToTargetIndex(target, false);
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // Claims made in the panel may have changed what the HUD should point out.
        UIControlHUD.instance?.CheckChallengeNotification();
    }

    private void ShowBadges()
    {
        achievementsToClaim.ShowPlate(Goals.HasClaimableAchievement());
        questsToClaim.ShowPlate(Goals.HasClaimableQuest());
    }

    private TabView ViewOf(ChallengeType type) => type switch
    {
        ChallengeType.DailyQuest => mTabDailyQuest,
        ChallengeType.Milestone => mTabMilestone,
        _ => mTabAchievement,
    };

    /// <summary>What can be claimed; among milestones the last but one that was reached. Negative when there is none.</summary>
    private int FindTarget()
    {
        var list = goals.ToList();
        if (mCurrentTab != ChallengeType.Milestone) return list.FindIndex(goal => goal.CanClaim());
        // With goals 0 to 3 finished the last index is 3 and the target 2. With only the first
        // finished it is -1, with none -2; callers take either negative as no target.
        return list.FindLastIndex(goal => goal.finished) - 1;
    }
}
