/*
 * Answers the battle's calls to the screens around it without showing any: switching between home
 * and battle tells the listeners, and a watched ad is granted at once. Open registers the shell in
 * the current World, which must therefore exist already.
 */
namespace Varrow.Battle.Tests;

/// <summary>The screens around the battle, as far as it asks for them.</summary>
internal sealed class FixedShell : IShell
{
    public bool InBattle { get; private set; } = true;
    public bool StopsFight => false;
    public bool IsTeaching => false;
    public Action<int>? onUIModeChanged { get; set; }

    /// <summary>The player looks at the battle.</summary>
    public static FixedShell Open()
    {
        var shell = new FixedShell();
        World.Current.SetSingleton<IShell>(shell);
        return shell;
    }

    public void ShowBattleUI() => Show(true);
    public void ShowHomeUI() => Show(false);
    public void ShowSelectKingPanel() { }
    public void ShowWatchAdPopup(RewardInfo pRewardInfo, Action<bool> pOnYes) => pOnYes(true);
    public void ShowOfflinePopup(BigNumberAlpha gold, int stage) { }
    public void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime) { }

    private void Show(bool isBattle)
    {
        // Set before the event, so that a listener who asks InBattle sees the new value.
        InBattle = isBattle;
        onUIModeChanged?.Invoke(isBattle ? 1 : 0);
    }
}
