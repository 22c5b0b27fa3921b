namespace Varrow.Game;

// Now and then something holds a gift for whoever finds it.
public sealed partial class BuildingPanel
{
    private const string Marker = "hiddenObjectNoti";
    private const float Overlap = 14;

    private BuildingStuffView? mAssetHasGift;
    private SkeletonGraphic? hiddenObjectNoti;

    /// <summary>The building gives what it has, and the pin bursts.</summary>
    internal void TakeGift(BuildingData building, Button tapped)
    {
        mAssetHasGift = null;
        var given = Buildings.TakeGift(building.getId());
        if (given is { type: not IDs.REWARD_TYPE_CURRENCY }) Main.ShowRewardsPopup(given);
        else UIControlHUD.instance?.ShowRewardFX(given, tapped.Object);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BUILDING_COLLECT_REWARDS, false);
        RemoveMarker();
    }

    /// <summary>It comes out, and moves on from a floor that builders have cleared, when no lesson keeps the player from it.</summary>
    private void PlaceGift()
    {
        var hasGift = Buildings.HasGift();
        if (hasGift && (mAssetHasGift is { CanHoldGift: true } || TutorialsManager.Instance is { IsLeading: true })) return;
        mAssetHasGift?.ForgetGift();
        mAssetHasGift = null;
        RemoveMarker();
        if (!hasGift) return;
        var places = buildingViews.Where(static view => view.data.IsUnlocked()).SelectMany(static view => view.GetBuildingAssets()).Where(static part => part.CanHoldGift).ToList();
        if (places.Random(out _) is not { } chosen) return;
        mAssetHasGift = chosen;
        chosen.ActiveGift();
        Mark(chosen.btnTaps.Random(out _)!);
    }

    /// <summary>It stands on what can be tapped, over heads and below signs; the pin itself can be tapped too.</summary>
    private void Mark(Button tap)
    {
        var place = tap.Object.Rect!;
        var rise = Math.Clamp(tap.Object.GetAbove<BuildingView>()!.Plan.HighestPin - place.AnchoredPosition.Y, 0, place.Height / 2 - Overlap);
        hiddenObjectNoti = Kit.Figure(tap.Object, 0, rise, Marker, animation: "idle");
        Kit.Area(hiddenObjectNoti.Object, new Spot(0, 61, 100, 122)).Object.Add<TouchArea>();
    }

    private void RemoveMarker()
    {
        if (!hiddenObjectNoti.Exists()) return;
        var burst = hiddenObjectNoti.Object;
        if (burst.IsActiveInScene) hiddenObjectNoti.PlayFromStart("tap", false, _ => burst.Destroy());
        else burst.Destroy();
        hiddenObjectNoti = null;
    }
}
