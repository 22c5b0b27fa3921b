using System.Numerics;

namespace Varrow.Game;

// Whoever is quicker than a lesson presses what it is about to show, and words or a break catch that press. It counts as soon as the hand is there.
public sealed partial class TutorialsManager
{
    private const double PressSeconds = 1.75;

    /// <summary>The last one.</summary>
    private (Vector2 Place, double Time, bool IsCaught) press;

    /// <summary>When the player followed a lesson the last time.</summary>
    public double FollowedAt => IsLeading ? press.Time : taughtAt;

    /// <summary>Asked while the hand is there: clicks what it shows if the player has pressed that before, once. Where he may choose among several buttons, none that costs something.</summary>
    public bool CountPress()
    {
        var (place, time, isCaught) = press;
        if (!isCaught || World.Input.IsHeld || focus is not { } shown || World.Clock.UnscaledTime - time > PressSeconds || !IsHit(shown.Target, place)) return false;
        if (shown.Window != null && shown.Target.Object.Get<Button>() is { Costs: true }) return false;
        press.IsCaught = false;
        PointerEvents.Of(World).ClickLate(place);
        return true;
    }

    /// <summary>The second half of a double click belongs to what the first one has done.</summary>
    private void NotePress()
    {
        if (!World.Input.WasPressed) return;
        var (place, now, pointers) = (World.Input.Pointer, World.Clock.UnscaledTime, PointerEvents.Of(World));
        var goesOn = now - press.Time < PointerEvents.DoubleClickSeconds && Vector2.Distance(place, press.Place) < pointers.DragPixels;
        press = (place, now, IsBlocking(pointers.HitAt(place)) && (!goesOn || press.IsCaught));
    }

    private bool IsBlocking(SceneObject? hit) => hit != null && (hit == blockLayer.Object || Main.HintWidget?.BlockLayer == hit);
}
