namespace Varrow.Game;

// Screens that do not exist yet: nothing opens.
public sealed partial class MainPanel
{
    public void ShowBlackSmithPanel() { }
    public void ShowBlackSmithBreakPanel() { }
    public void ShowShopPanel(ShopPanel.ShopTab pTab) { }
    public void ShowBattleGatePanel() { }
    public void ShowBattleTicketPopup(int pMode) { }

    /// <summary>Nothing is watched, so nothing is promised: the answer never comes.</summary>
    public void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes) { }

    /// <summary>There is no popup yet: the rewards are given, and the endless battle goes on.</summary>
    public void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime)
    {
        if (progress >= 1)
            foreach (var reward in level.GetRewards(firstTime)) LogicGeneral.CollectReward(new RewardInfo(reward));
        GameBattleInit.instance?.backToHomeScene();
        Ready();
    }
}
