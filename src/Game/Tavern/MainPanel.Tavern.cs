/*
 * Fetches the cached tavern panel or pushes it on top.
 */
namespace Varrow.Game;

// The heroes' home.
public sealed partial class MainPanel
{
    public TavernPanel? TavernPanel => GetCachedPanel(Game.TavernPanel.Template);

    public void ShowTavernPanel() => PushPanelToTop(Game.TavernPanel.Template);
}
