/*
 * Leads the player through the tower and keeps the visible floor up to date. A stop of the
 * scrolling reaches OnSnap, which hides the old floor, stores the new one in mCurrentBuilding and
 * refreshes; ShowData then shows that floor if no other panel lies over this one. Init must run
 * first, since it gives the floors their data and boards. Update moves the buttons and reads the
 * arrow keys in each frame, while Follow renews what changes with time every half second.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Home: a tower cut open, one building on each floor. The buttons belong to the floor where the player has stopped.</summary>
public sealed partial class BuildingPanel : MyVarrowBasePanel, IUpdate, IWheelHandler
{
    private const float RefreshSeconds = 0.5f;

    private BuildingView? mCurrentBuilding;

    public BuildingView? CurrentBuilding => mCurrentBuilding;

    private static GameData Data => GameData.getInstance();
    private static BuildingGroup Buildings => Data.buildingGroup;
    private static MainPanel Main => MainPanel.instance!;

    /// <summary>Nothing lies over it.</summary>
    private bool IsInFront => IsRunning && (MainPanel.instance is not { } main || main.TopPanel == this);

    public override void Init()
    {
        // Paired with buildingViews by index, so the order must be that of the tower, from the
        // roof down to the mine.
        BuildingData[] shown = [Buildings.rooftop, Buildings.castleData, Buildings.tavernData, Buildings.magicLabData, Buildings.blacksmithData, Buildings.mineData];
        for (var i = 0; i < shown.Length; i++) buildingViews[i].Init(shown[i], this, BoardOf(buildingViews[i]));
        // OnSnap ignores floors without data, so the floor where the tower already stands is
        // reported again now that it has some.
        OnSnap(mScrollViewSnap.mNearestItemIndex);
    }

    /// <summary>The tower has come to another floor.</summary>
    public void OnSnap(int pIndex)
    {
        // Leaves out a negative index, the floor already current, and a stop that comes before
        // Init has given out the data.
        if (pIndex < 0 || buildingViews[pIndex] == mCurrentBuilding || buildingViews[pIndex].data == null) return;
        mCurrentBuilding?.Hide();
        mCurrentBuilding = buildingViews[pIndex];
        RefreshActiveBuilding();
    }

    /// <param name="pReachedBuilding">Told false when there is no such building.</param>
    public void FocusToBuilding(int pBuildingId, Action<bool>? pReachedBuilding, bool pImediately)
    {
        var index = buildingViews.FindIndex(view => view.data.getId() == pBuildingId);
        if (index < 0)
        {
            pReachedBuilding?.Invoke(false);
            return;
        }
        // Locks the panel and the HUD for the journey. The callback below releases both, which is
        // why an unknown building has to return before this point.
        CanvasGroup.Interactable = false;
        UIControlHUD.instance?.LockAllButtons(true);
        mScrollViewSnap.MoveToBuilding(index, () =>
        {
            // Brings the buttons without waiting for the shrinking, so that pReachedBuilding,
            // called last, finds them in place and unlocked.
            BringButtons();
            CanvasGroup.Interactable = true;
            UIControlHUD.instance?.LockAllButtons(false);
            pReachedBuilding?.Invoke(true);
        }, pImediately);
    }

    public void RefreshActiveBuilding() => Refresh();

    /// <summary>Whoever brings drops is led to the lab, others to a floor that calls, to what was built meanwhile, or else to the nearest floor where something waits.</summary>
    public void StopWhereNeeded()
    {
        var here = mScrollViewSnap.mNearestItemIndex;
        // True sorts first when descending, so a call outweighs an unveiling, and that outweighs
        // distance. From floor 2, with floors 0 and 3 otherwise equal, the distances 2 and 1
        // choose floor 3; at equal distance the upper floor wins, because the sort keeps the
        // list's order.
        var needed = HomeBusiness.HasDropsToSpend ? mMagicLabView : buildingViews.Where(static floor => floor.data.awaitsUnveiling || HomeBusiness.IsAt(floor.data))
            .OrderByDescending(static floor => HomeBusiness.Calls(floor.data)).ThenByDescending(static floor => floor.data.awaitsUnveiling)
            .ThenBy(floor => Math.Abs(buildingViews.IndexOf(floor) - here)).FirstOrDefault();
        if (needed != null && needed != mCurrentBuilding) mScrollViewSnap.MoveToBuilding(buildingViews.IndexOf(needed), null, true);
    }

    /// <summary>A click into the dark.</summary>
    internal void Visit(BuildingView floor) => mScrollViewSnap.Turn(buildingViews.IndexOf(floor) - mScrollViewSnap.mNearestItemIndex);

    /// <summary>Over the buttons beside the tower, too.</summary>
    public void OnWheel(PointerEvent pointer) => mScrollViewSnap.OnWheel(pointer);

    public void Update(float delta)
    {
        // Stands before the check, so a movement of the buttons goes on even under another panel.
        MoveButtons();
        if (!IsInFront) return;
        // Floors count from the top, so up means one index less.
        foreach (var stroke in World.Input.Typed)
            if (stroke.Key is EditKey.Up or EditKey.Down) mScrollViewSnap.Turn(stroke.Key == EditKey.Up ? -1 : 1);
    }

    protected override void ShowData()
    {
        if (mCurrentBuilding == null) return;
        // A floor covered by another panel is hidden, and shown again by the refresh when that
        // panel goes.
        if (IsInFront) mCurrentBuilding.Show();
        else mCurrentBuilding.Hide();
        // The first time there are no old buttons to send away, so they come at once. Later a
        // change of floor is left to MoveButtons, and this just renews what they show.
        if (buttonsOf == null) BringButtons();
        else ShowButtons();
        ShowBadges();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (MainPanel.instance is { } main)
        {
            // Whether this panel is in front depends on the others, so their coming and going must
            // refresh it. OnDisable removes the same two handlers.
            main.onAnyChildShow += Refresh;
            main.onAnyChildHide += OnAnySiblingPanelHide;
        }
        StartRoutine(Follow());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (MainPanel.instance is { } main)
        {
            main.onAnyChildShow -= Refresh;
            main.onAnyChildHide -= OnAnySiblingPanelHide;
        }
        mCurrentBuilding?.Hide();
    }

    private void OnAnySiblingPanelHide(PanelController pPanel) => Refresh();

    private IEnumerator Follow()
    {
        while (true)
        {
            // Waits first, so the first round comes half a second after the panel is enabled.
            yield return Wait.Seconds(RefreshSeconds);
            if (mCurrentBuilding == null) continue;
            // The countdown, the price of finishing and the offer of a video can change without
            // any event.
            ShowButtons();
            ShowBadges();
            if (mCurrentBuilding == mMineView) mMineView.UpdateStatus();
            PlaceGift();
        }
    }

    private void ShowBadges()
    {
        // Boards are seen on each floor, so all are renewed; the badges on the buttons below
        // concern the served floor alone.
        foreach (var view in buildingViews) view.Board.Badge.SetActive(HomeBusiness.IsAt(view.data));
        if (buttonsOf == null) return;
        foreach (var badge in doorBadges) badge.SetActive(HomeBusiness.IsInside(buttonsOf.data));
        infoBadge.SetActive(buttonsOf.data.CanUpgrade());
    }
}
