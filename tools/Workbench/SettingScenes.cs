/*
 * Adds the scenes that show the settings panel and the panels that can take its place. Open wraps
 * a scene's own step: it hands a callback to BattleScreenScenes.Late, which shows the settings
 * first and then passes the panel to that step.
 */
namespace Varrow.Workbench;

/// <summary>The settings and the popups behind them, over a late battle.</summary>
public sealed class SettingScenes : SceneSet
{
    public SettingScenes()
    {
        Open("settings", static _ => { });
        Open("settings/off", static panel =>
        {
            (FreeData.EnableMusic, FreeData.EnableNotification) = (false, false);
            // The panel is already showing when the two flags change, so it has to be told to read
            // them again.
            panel.Refresh();
        });
        Open("settings/credits", static panel => panel.ReplacePanel(CreditPanel.Template));
        Open("settings/language", static panel => panel.ReplacePanel(LanguagePanel.Template));
        Open("settings/code", static panel => panel.ReplacePanel(GiftCodePanel.Template));
        Open("settings/code-wrong", static panel =>
        {
            panel.ReplacePanel(GiftCodePanel.Template);
            panel.World.Delayed.After(1, () => panel.Object.FindComponentInChildren<GiftCodePanel>()!.OnBtnSubmit_Pressed());
        });
        Open("settings/cloud", static panel => panel.ReplacePanel(CloudPanel.Template));
        // The panel is replaced in the upload's callback, so the cloud panel appears only once the
        // upload has answered.
        Open("settings/cloud-full", static panel => FirebaseManager.UploadLocalGameData(_ => panel.ReplacePanel(CloudPanel.Template)));
    }

    private void Open(string name, Action<SettingPanel> then) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        MainPanel.instance!.ShowSettingPanel();
        then(MainPanel.instance.GetCachedPanel(SettingPanel.Template)!);
    }));
}
