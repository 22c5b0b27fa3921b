namespace Varrow.Game;

public sealed partial class MainPanel
{
    public DailyCheckinPanel? DailyCheckinPanel => GetCachedPanel(Game.DailyCheckinPanel.Template);

    public void ShowDailyCheckinPanel() => PushPanelToTop(Game.DailyCheckinPanel.Template);
}
