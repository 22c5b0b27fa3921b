using System.Collections;

namespace Varrow.Game;

/// <summary>A lesson about a building: it leads there from wherever the player is.</summary>
public abstract class HomeLesson(int pId, int pBuilding) : TutorialController(pId)
{
    public override bool LeadsHome => true;

    /// <summary>While builders are in the house, its door is closed.</summary>
    public override bool CanBegin => GameData.buildingGroup.GetBuildingById(pBuilding) is not { isUpgrading: true };

    public abstract override PanelController? Screen { get; }

    protected static BuildingPanel Home => MainPanel.buildingPanel!;
    protected bool IsOnScreen => MainPanel.TopPanel is { } top && top == Screen;

    /// <summary>Home, to the building's floor.</summary>
    protected IEnumerator GoHome()
    {
        MainPanel.PopAllPanel();
        if (MainPanel.InBattle) yield return IEBackHome();
        yield return Until(static () => MainPanel.TopPanel is BuildingPanel);
        yield return Pause(1);
        if (IsThere) yield break;
        var hasArrived = false;
        Home.FocusToBuilding(pBuilding, _ => hasArrived = true, false);
        yield return Until(() => hasArrived);
        yield return Pause(0.5f);
    }

    /// <summary>To the building's floor, and through one of its doors. A tower that is turned away meanwhile comes back.</summary>
    protected IEnumerator Open(Func<BuildingPanel, ExtButton> door, Func<PanelController?> screen, Alignment pointer = Alignment.Top)
    {
        do
        {
            yield return GoHome();
            yield return Focus(door(Home), pointer);
            yield return Until(() => IsOpen(screen()) || !IsThere);
        }
        while (!IsOpen(screen()));
    }

    /// <summary>To the building's screen, which stays open from then on. Who has it open already stays there.</summary>
    protected IEnumerator Enter(Func<BuildingPanel, ExtButton> door, Alignment pointer = Alignment.Top)
    {
        if (!IsOnScreen) yield return Open(door, () => Screen, pointer);
        yield return Pause(0.5f);
        TutManager.LockPanel(Screen!);
    }

    /// <summary>Shows a tab, and goes on when its page is open.</summary>
    protected static IEnumerator OpenTab(Tab tab, Alignment pointer)
    {
        if (tab.IsOn) yield break;
        yield return Focus(tab, pointer);
        yield return Until(() => tab.IsOn);
        yield return Pause(1);
    }

    private bool IsThere => MainPanel.buildingPanel?.CurrentBuilding?.data.getId() == pBuilding;
}
