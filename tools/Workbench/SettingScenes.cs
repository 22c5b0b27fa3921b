namespace Varrow.Workbench;

/// <summary>The settings and the popups behind them, over a late battle. Take their pictures at 8 seconds.</summary>
public sealed class SettingScenes : SceneSet
{
    public SettingScenes()
    {
        Open("settings", static _ => { });
        Open("settings/off", static panel =>
        {
            (FreeData.EnableMusic, FreeData.EnableNotification) = (false, false);
            panel.Refresh();
        });
        Open("settings/credits", static panel => panel.PushPanelToTop(CreditPanel.Template));
        Open("settings/language", static panel => panel.PushPanelToTop(LanguagePanel.Template));
    }

    private void Open(string name, Action<SettingPanel> then) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        MainPanel.instance!.ShowSettingPanel();
        then(MainPanel.instance.GetCachedPanel(SettingPanel.Template)!);
    }));
}
