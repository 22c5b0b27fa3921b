namespace Varrow.Game;

// Gifts for whoever watches a short show.
public sealed partial class MainPanel
{
    public WatchAdPopup? WatchAdPopup => GetCachedPanel(Game.WatchAdPopup.Template);
    public IntermissionPanel? IntermissionPanel => GetCachedPanel(Game.IntermissionPanel.Template);

    /// <param name="pOnYes">Told the answer, also when it is no.</param>
    public void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes) => PushPanelToTop(Game.WatchAdPopup.Template).Init(pRewardInfo, pOnYes);

    /// <param name="onEnd">Told whether it was watched to its end.</param>
    public void ShowIntermission(Action<bool> onEnd) => PushPanelToTop(Game.IntermissionPanel.Template).Init(onEnd);
}
