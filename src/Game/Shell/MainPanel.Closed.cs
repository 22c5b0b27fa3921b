using System.Numerics;

namespace Varrow.Game;

// Screens that do not exist yet: nothing opens.
public sealed partial class MainPanel
{
    public void ShowBuildingPanel() => RefreshOrders();
    public void ShowDailyCheckinPanel() { }
    public void ShowCastlePanel() { }
    public void ShowMagicRoomPanel() { }
    public void ShowBlackSmithPanel() { }
    public void ShowBlackSmithBreakPanel() { }
    public void ShowCasinoPanel() { }
    public void ShowShopPanel(ShopPanel.ShopTab pTab) { }
    public void ShowBattleGatePanel() { }
    public void ShowBattleTicketPopup(int pMode) { }

    /// <summary>Nothing is watched, so nothing is promised: the answer never comes.</summary>
    public void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes) { }

    /// <summary>Nobody can enter it yet: it stands on its meadow.</summary>
    private static void DrawCastle(SceneObject home)
    {
        foreach (var (layer, y, height) in ((string, float, float)[])[("bg_plain_2_far", -110, 760), ("bg_plain_3_near", -200, 700)])
        {
            var hills = Kit.Area(home, new Spot(0, y, 0, height, Align.Bottom), layer);
            (hills.AnchorMin, hills.AnchorMax) = (Vector2.Zero, new Vector2(1, 0));
            hills.Object.Add<Image>(i => i.Sprite = Kit.FindSprite(layer));
        }
        Kit.Icon(home, new Spot(0, 40, 780, 780, Align.Bottom), "castle");
    }

    /// <summary>There is no popup yet: the rewards are given, and the endless battle goes on.</summary>
    public void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime)
    {
        if (progress >= 1)
            foreach (var reward in level.GetRewards(firstTime)) LogicGeneral.CollectReward(new RewardInfo(reward));
        GameBattleInit.instance?.backToHomeScene();
        Ready();
    }
}
