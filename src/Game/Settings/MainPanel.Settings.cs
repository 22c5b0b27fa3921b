/*
 * Opens the settings by pushing the template of SettingPanel to the top.
 */
namespace Varrow.Game;

public sealed partial class MainPanel
{
    public void ShowSettingPanel() => PushPanelToTop(SettingPanel.Template);
}
