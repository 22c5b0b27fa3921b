/*
 * Gives the main panel its ways to reach and open the battle panels. The properties look up a
 * cached panel, while the Show methods push one to the top and, where it needs data, call Init on
 * it at once.
 */
namespace Varrow.Game;

// The battles outside the endless one.
public sealed partial class MainPanel
{
    public BattleGatePanel? BattleGatePanel => GetCachedPanel(Game.BattleGatePanel.Template);
    public BattleTicketPopup? BattlTicketPopup => GetCachedPanel(BattleTicketPopup.Template);
    public BattleResultPopup? BattleResultPopup => GetCachedPanel(Game.BattleResultPopup.Template);

    public void ShowBattleGatePanel() => PushPanelToTop(Game.BattleGatePanel.Template);
    public void ShowBattleTicketPopup(int mode) => PushPanelToTop(BattleTicketPopup.Template).Init(mode);

    /// <summary>Nobody can leave the fight any more.</summary>
    public void ShowBattleResultPopup(int mode, BattleData level, float progress, bool firstTime)
    {
        // The retreat question is withdrawn before the result is pushed; if there is no such
        // panel, this step is skipped.
        GetCachedPanel(Game.MessagesPopup.RetreatTemplate)?.Withdraw();
        PushPanelToTop(Game.BattleResultPopup.Template).Init(mode, level, progress, firstTime);
    }
}
