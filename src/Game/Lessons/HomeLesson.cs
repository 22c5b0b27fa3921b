using System.Collections;

namespace Varrow.Game;

/// <summary>A lesson about a building: it leads there from wherever the player is.</summary>
public abstract class HomeLesson(int pId) : TutorialController(pId)
{
    protected static BuildingPanel Home => MainPanel.buildingPanel!;

    /// <summary>Home, to a building's floor.</summary>
    protected static IEnumerator GoTo(int building)
    {
        MainPanel.PopAllPanel();
        if (MainPanel.InBattle) yield return IEBackHome();
        yield return Until(static () => MainPanel.TopPanel is BuildingPanel);
        yield return Pause(1);
        if (IsAt(building)) yield break;
        var hasArrived = false;
        Home.FocusToBuilding(building, _ => hasArrived = true, false);
        yield return Until(() => hasArrived);
        yield return Pause(0.5f);
    }

    /// <summary>To a building's floor, and through one of its doors. A tower that is turned away meanwhile comes back.</summary>
    protected static IEnumerator OpenAt(int building, Func<BuildingPanel, ExtButton> door, Func<PanelController?> screen, Alignment pointer = Alignment.Top)
    {
        do
        {
            yield return GoTo(building);
            yield return Focus(door(Home), pointer);
            yield return Until(() => IsOpen(screen()) || !IsAt(building));
        }
        while (!IsOpen(screen()));
    }

    /// <summary>To a building's screen, which stays open from then on. Who has it open already stays there.</summary>
    protected static IEnumerator Enter(int building, Func<BuildingPanel, ExtButton> door, Func<PanelController?> screen, Alignment pointer = Alignment.Top)
    {
        if (MainPanel.TopPanel is not { } top || top != screen()) yield return OpenAt(building, door, screen, pointer);
        yield return Pause(0.5f);
        TutManager.LockPanel(screen()!);
    }

    /// <summary>Shows a tab, and goes on when its page is open.</summary>
    protected static IEnumerator OpenTab(Tab tab, Alignment pointer)
    {
        if (!tab.IsOn)
        {
            yield return Focus(tab, pointer);
            yield return Until(() => tab.IsOn);
        }
        yield return Pause(1);
    }

    private static bool IsAt(int building) => MainPanel.buildingPanel?.CurrentBuilding?.data.getId() == building;
}
