/*
 * Puts the kings' panel on top, and finds it again in the cache.
 */
namespace Varrow.Game;

// The kings' home.
public sealed partial class MainPanel
{
    public LeaderPanel? LeaderPanel => GetCachedPanel(Game.LeaderPanel.Template);

    public void ShowCastlePanel() => PushPanelToTop(Game.LeaderPanel.Template);
}
