/*
 * Passes the call on to ShowBlackSmithPanel, so both open the same panel.
 */
namespace Varrow.Game;

public sealed partial class MainPanel
{
    public void ShowBlackSmithBreakPanel() => ShowBlackSmithPanel();
}
