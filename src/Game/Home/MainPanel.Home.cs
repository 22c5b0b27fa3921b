namespace Varrow.Game;

public sealed partial class MainPanel
{
    public BuildingPanel? buildingPanel => GetCachedPanel(BuildingPanel.Template);
    public BuildingInfoPanel? BuildingInfoPopup => GetCachedPanel(BuildingInfoPanel.Template);

    /// <summary>Nothing lies over the battle, or over home.</summary>
    private bool IsFree => TopPanel is null or BuildingPanel;

    /// <summary>The lowest of all: a popup that still wants an answer stays over it.</summary>
    public void ShowBuildingPanel()
    {
        var home = ReplacePanel(BuildingPanel.Template);
        panelStack.Remove(home);
        panelStack.Insert(0, home);
        RefreshOrders();
    }

    public void ShowBuildingInfoPanel(BuildingView view) => PushPanelToTop(BuildingInfoPanel.Template).SetBuilding(view);
}
