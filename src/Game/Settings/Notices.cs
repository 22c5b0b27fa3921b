/*
 * Turns game events into texts for Platform.Notify. OnCreate subscribes, and both typed listeners
 * go through Tell, which passes a text on if the game lacks focus, the setting is on and the text
 * is not null. Regained focus and a change of the setting call Notify with an empty text instead.
 */
namespace Varrow.Game;

/// <summary>Tells a player who looks at another window what waits for him here, unless he has switched that off.</summary>
public sealed class Notices : Component
{
    private IPlatform Platform => World.Services.Platform;

    protected override void OnCreate()
    {
        World.Life.Noticed += OnNotice;
        FreeData.onEnableNotification += OnEnableNotification;
        // A building that is not found gives null, which Tell drops.
        TGame.addListener<BuildingRankUpEvent>(e => Tell(GameData.getInstance().buildingGroup.GetBuildingById(e.buildingId)?.GetName()), this);
        TGame.addListener<StartNewDayEvent>(_ => Tell(Localization.Get(Localization.P_TITLE_DAILY_CHECKIN)), this);
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;
        FreeData.onEnableNotification -= OnEnableNotification;
    }

    private void Tell(string? what)
    {
        if (!World.Life.HasFocus && FreeData.EnableNotification && what != null) Platform.Notify(what);
    }

    private void OnNotice(AppNotice notice)
    {
        if (notice == AppNotice.FocusGained) Platform.Notify("");
    }

    private void OnEnableNotification(bool isOn) => Platform.Notify("");
}
