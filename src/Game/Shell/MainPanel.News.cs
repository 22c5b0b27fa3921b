namespace Varrow.Game;

// What the player has won without being there to take it.
public sealed partial class MainPanel
{
    private const int OfflineWait = 10129, MilestoneWait = 10128;

    /// <summary>Less is not worth a popup.</summary>
    private static readonly BigNumberAlpha LeastOfflineGold = new(10);

    /// <summary>The popup owes the gold from now on, also while a lesson keeps it from being shown.</summary>
    public void ShowOfflinePopup(BigNumberAlpha gold, int stage)
    {
        if (gold <= LeastOfflineGold) return;
        var popup = CreatePanel(Game.OfflinePopup.Template);
        popup.Init(gold, stage);
        if (!TutorialsManager.IsShowing) PushPanelToTop(popup);
        else World.Delayed.When(static () => !TutorialsManager.IsShowing, () => PushPanelToTop(popup), OfflineWait);
    }

    /// <summary>They wait until the player looks at a running battle.</summary>
    private void OnBreakingMilestone(MilestoneAchievedEvent e) => ShowAfterStart(() =>
        World.Delayed.When(() => InBattle && !IsActive && !TutorialsManager.IsShowing && GameManager.instance?.isGameRunning() == true, ClaimMilestones, MilestoneWait));

    /// <summary>What has no picture shows itself: a new button.</summary>
    private void ClaimMilestones()
    {
        var rewards = new List<RewardInfo>();
        foreach (var milestone in GameData.getInstance().challengeGroup.GetBreakableMilestones())
            if (milestone.Claim(-1) is { icon: not null } reward) rewards.Add(reward);
        if (rewards.Count > 0) ShowRewardsPopup(rewards);
    }
}
