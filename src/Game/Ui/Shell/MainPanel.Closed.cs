using Varrow.Engine;

namespace Varrow.Game;

// Screens that do not exist yet: nothing opens.
public sealed partial class MainPanel
{
    public void ShowBuildingPanel() { }
    public void showUpgradePanel() { }
    public void showUpgradeSkillPanel(HeroData hero) { }
    public void showGoHomePanel() { }

    /// <summary>There is no choice yet: the first company marches.</summary>
    public void ShowSelectCharacterPanel(bool king)
    {
        var mode = GameData.getInstance().CurrentGameMode();
        FirstCompany.Equip(mode);
        if (king && !mode.isNeedEquippKing()) GameManager.instance?.startGame(mode);
    }

    /// <summary>There is no popup yet: it is paid at once.</summary>
    public void ShowOfflinePopup(BigNumberAlpha gold, int stage) => LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, gold, 0));

    /// <summary>There is no popup yet: the rewards are given, and the endless battle goes on.</summary>
    public void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime)
    {
        if (progress >= 1)
            foreach (var reward in level.GetRewards(firstTime)) LogicGeneral.CollectReward(new RewardInfo(reward));
        GameBattleInit.instance?.backToHomeScene();
        Ready();
    }
}
