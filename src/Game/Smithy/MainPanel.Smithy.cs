namespace Varrow.Game;

// Where gear is broken up and made.
public sealed partial class MainPanel
{
    public BlacksmithPanel? BlackSmithPanel => GetCachedPanel(BlacksmithPanel.Template);

    public void ShowBlackSmithPanel() => PushPanelToTop(BlacksmithPanel.Template);
}
