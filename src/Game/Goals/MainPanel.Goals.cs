namespace Varrow.Game;

public sealed partial class MainPanel
{
    public ChallengePanel? ChallengePanel => GetCachedPanel(Game.ChallengePanel.Template);

    /// <summary>It opens where something can be claimed.</summary>
    public void ShowChallengePanel() => PushPanelToTop(Game.ChallengePanel.Template);

    /// <summary>A day has ended before they were claimed.</summary>
    private void ShowLateRewards()
    {
        if (GameData.getInstance().challengeGroup.TakeLateRewards() is { Count: > 0 } rewards) PushPanelToTop(Game.RewardsPopup.Template).SetRewards(rewards, Localization.Get(Localization.ID.DAILY_QUEST));
    }
}
