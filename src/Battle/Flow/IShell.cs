namespace Varrow.Battle;

/// <summary>What the battle asks of the screens around it.</summary>
public interface IShell
{
    static IShell? Current => World.Current.FindSingleton<IShell>();

    /// <summary>Otherwise the player is at home.</summary>
    bool InBattle { get; }

    /// <summary>The player watches a show, or something else keeps him: the fight waits for him.</summary>
    bool StopsFight { get; }

    /// <summary>A lesson leads the player, who can click nothing else.</summary>
    bool IsTeaching { get; }

    /// <summary>The player has come home, or has left it.</summary>
    Action<int>? onUIModeChanged { get; set; }

    void ShowBattleUI();
    void ShowHomeUI();
    void ShowSelectKingPanel();

    /// <summary>Asks whether the player wants to watch a show for a reward.</summary>
    void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes);
    void ShowOfflinePopup(BigNumberAlpha gold, int stage);
    void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime);
}
