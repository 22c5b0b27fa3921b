using System.Collections;

namespace Varrow.Game;

/// <summary>Home: a tower cut open, one building on each floor. The buttons belong to the floor where the player has stopped.</summary>
public sealed partial class BuildingPanel : MyVarrowBasePanel, IUpdate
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
        BuildingData[] shown = [Buildings.rooftop, Buildings.castleData, Buildings.tavernData, Buildings.magicLabData, Buildings.blacksmithData, Buildings.mineData];
        for (var i = 0; i < shown.Length; i++) buildingViews[i].Init(shown[i], this, BoardOf(buildingViews[i]));
        OnSnap(mScrollViewSnap.mNearestItemIndex);
    }

    /// <summary>The tower has come to another floor.</summary>
    public void OnSnap(int pIndex)
    {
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
        CanvasGroup.Interactable = false;
        UIControlHUD.instance?.LockAllButtons(true);
        mScrollViewSnap.MoveToBuilding(index, () =>
        {
            BringButtons();
            CanvasGroup.Interactable = true;
            UIControlHUD.instance?.LockAllButtons(false);
            pReachedBuilding?.Invoke(true);
        }, pImediately);
    }

    public void RefreshActiveBuilding() => Refresh();

    public void Update(float delta)
    {
        MoveButtons();
        if (!IsInFront) return;
        foreach (var stroke in World.Input.Typed)
            if (stroke.Key is EditKey.Up or EditKey.Down) mScrollViewSnap.Turn(stroke.Key == EditKey.Up ? -1 : 1);
    }

    protected override void ShowData()
    {
        if (mCurrentBuilding == null) return;
        if (IsInFront) mCurrentBuilding.Show();
        else mCurrentBuilding.Hide();
        if (buttonsOf == null) BringButtons();
        else ShowButtons();
        CheckTavernNotification();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (MainPanel.instance is { } main)
        {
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
            yield return Wait.Seconds(RefreshSeconds);
            if (mCurrentBuilding == null) continue;
            ShowButtons();
            if (mCurrentBuilding == mMineView) mMineView.UpdateStatus();
            PlaceGift();
        }
    }

    /// <summary>Some hero could get better in the tavern.</summary>
    private void CheckTavernNotification() => mTavernView.Board.Badge.SetActive(Data.heroesGroup.GetHeroes(false, false).Exists(static hero => hero.CanImprove()));
}
