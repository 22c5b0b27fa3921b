using System.Numerics;

namespace Varrow.Game;

// Whoever clicks a button in the moment in which a popup comes by itself still clicks the button. The popup goes, and comes again later.
public sealed partial class MainPanel
{
    /// <summary>Until then a click was meant for what the popup has covered.</summary>
    private const double SecondsToNotice = 0.6;

    private (News What, Action Show, double CameAt)? newcomer;

    private void MakeWayForClick()
    {
        if (newcomer is not { } it || told is not MyVarrowBasePanel { StaysShown: true, IsAnswerSought: false } popup || World.Clock.UnscaledTime - it.CameAt > SecondsToNotice)
        {
            newcomer = null;
            return;
        }
        var place = World.Input.Pointer;
        if (!World.Input.WasPressed || popup is not MilestonePopup && popup.IsLock || FindCovered(popup, place) is not { } button) return;
        newcomer = null;
        (news[it.What], busyAt) = (it.Show, World.Clock.UnscaledTime);      // it leaves first, also if it came only a frame ago
        if (popup is MilestonePopup celebration) celebration.Init([]);
        popup.Close();
        World.Delayed.When(() => !popup.IsShowing && !World.Input.IsHeld, () =>
        {
            if (FindButton(place) == button) PointerEvents.Of(World).ClickLate(place);
        }, breakWhen: () => popup.StaysShown, owner: Object);       // back already, before he has let go
    }

    /// <summary>The button that a click would reach if the popup were not there.</summary>
    private Button? FindCovered(PanelController popup, Vector2 place)
    {
        var bar = UIControlHUD.instance!;
        popup.Canvas.CatchesTouches = blackLayerCanvas.CatchesTouches = false;
        bar.displayControls = true;
        var found = FindButton(place);
        bar.displayControls = false;
        popup.Canvas.CatchesTouches = blackLayerCanvas.CatchesTouches = true;
        return found;
    }

    private Button? FindButton(Vector2 place) => PointerEvents.Of(World).HitAt(place)?.GetAbove<Button>() is { IsUsable: true, ShowsHand: true } button ? button : null;
}
