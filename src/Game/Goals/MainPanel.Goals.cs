namespace Varrow.Game;

public sealed partial class MainPanel
{
    public ChallengePanel? ChallengePanel => GetCachedPanel(Game.ChallengePanel.Template);

    /// <summary>It opens where something can be claimed.</summary>
    public void ShowChallengePanel() => PushPanelToTop(Game.ChallengePanel.Template);
}
