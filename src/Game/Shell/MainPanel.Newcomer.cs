using System.Numerics;

namespace Varrow.Game;

// Whoever clicks a button in the moment in which a popup comes by itself still clicks the button. The popup goes, and comes again later.
public sealed partial class MainPanel
{
    /// <summary>Until then a click was meant for what the popup has covered.</summary>
    private const double SecondsToNotice = 0.6;

    /// <summary>No popup comes while a button is held: its click would be lost.</summary>
    private bool IsPressingButton => World.Input is { IsHeld: true, ShowsHand: true };

    private void MakeWayForClick()
    {
        if (!World.Input.WasPressed || told is not { Popup: MyVarrowBasePanel { StaysShown: true, IsAnswerSought: false } popup } it || World.Clock.UnscaledTime - it.CameAt > SecondsToNotice) return;
        var place = World.Input.Pointer;
        if (popup is not MilestonePopup && popup.IsLock || FindCovered(popup, place) is not { } button) return;
        news[it.What] = it.Show;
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
