using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The root of the interface. The player is either at home or in battle.</summary>
public class MainPanel : Component
{
    public const int MODE_HOME = 0, MODE_BATTLE = 1;

    private int mUIMode = -1;

    public static MainPanel? instance => World.Current.FindSingleton<MainPanel>();

    /// <summary>Told the new mode.</summary>
    public Action<int>? onUIModeChanged { get; set; }

    public bool InHome => mUIMode == MODE_HOME;
    public bool InBattle => mUIMode == MODE_BATTLE;

    public void Init() { }
    public void ReInit() { }

    public void Ready()
    {
        ShowBattleUI();
        GameBattleInit.instance?.startGame(GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame);
    }

    public void ShowBattleUI() => setUIMode(MODE_BATTLE);
    public void ShowHomeUI() => setUIMode(MODE_HOME);
    public bool IsBusy() => false;
    public void PopAllPanel() { }

    /// <summary>There is no choice yet: the first company marches.</summary>
    public void ShowSelectKingPanel()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        FirstCompany.Equip(mode);
        if (!mode.isNeedEquippKing()) GameManager.instance?.startGame(mode);
    }

    /// <summary>There is no popup yet: it is paid at once.</summary>
    public void ShowOfflinePopup(BigNumberAlpha pGold, int pStage) => LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, pGold, 0));

    /// <summary>There is no popup yet: the rewards are given, and the endless battle goes on.</summary>
    public void ShowBattleResultPopup(int pMode, BattleData pLevelData, float pProgress, bool pFistTime)
    {
        if (pProgress >= 1)
            foreach (var reward in pLevelData.GetRewards(pFistTime)) LogicGeneral.CollectReward(new RewardInfo(reward));
        GameBattleInit.instance?.backToHomeScene();
        Ready();
    }

    public void ShowMessagePopup(MessagesPopup.Message pMessage) => SystemPanel.instance?.ShowMessagePopup(pMessage);

    public void setUIMode(int mode)
    {
        if (mUIMode == mode) return;
        mUIMode = mode;
        onUIModeChanged?.Invoke(mode);
    }

    protected override void OnCreate() => World.SetSingleton(this);

    protected override void OnDestroy()
    {
        if (instance == this) World.SetSingleton<MainPanel>(null);
    }
}
