namespace Varrow.Game;

// Screens that do not exist yet: nothing opens.
public sealed partial class MainPanel
{
    /// <summary>Nothing is watched, so nothing is promised: the answer never comes.</summary>
    public void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes) { }
}
