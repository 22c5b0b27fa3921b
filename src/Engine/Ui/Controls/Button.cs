namespace Varrow.Engine;

public class Button : Control, IPointerClick
{
    /// <summary>Until a player has seen that something has changed, and until his hand can have followed it.</summary>
    private const float SecondsToSee = 0.8f, SecondsToReach = 0.25f;

    private double wakesAt;

    /// <summary>Null once the pointer has come to it since.</summary>
    private double? changedAt;

    public event Action? Clicked;

    /// <summary>Seconds after a click in which no press may begin that clicks it again, where a double click would do more than was meant.</summary>
    public float RestSeconds { get; set; }

    /// <summary>It costs nothing and leads nowhere: quick clicks on one after the other all count.</summary>
    public bool OnlyGives { get; set; }

    /// <summary>A click takes something from the player: it counts only when it was meant for this, and quick ones on it count once.</summary>
    public bool Costs { get; set; }

    /// <summary>
    /// For a price that begins to slide to another place, or stands for something else from now on: a click there may still be meant for what was
    /// there before. So it rests until the player has seen it. If the pointer stays on it, the first click does not count however late it is.
    /// </summary>
    public void RestUntilSeen()
    {
        changedAt = World.Clock.UnscaledTime;
        wakesAt = World.Clock.UnscaledTime + SecondsToSee;
    }

    /// <summary>Ends the rest: a click can be meant for nothing else.</summary>
    public void Wake() => (wakesAt, changedAt) = (0, null);

    public override void OnPointerEnter(PointerEvent pointer)
    {
        base.OnPointerEnter(pointer);
        // A press at its edge leaves it for a moment, as it shrinks.
        if (!pointer.IsHeld && World.Clock.UnscaledTime >= changedAt + SecondsToReach) changedAt = null;
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!TakesClick) return;
        var isAwake = changedAt == null && pointer.Answered.Time >= wakesAt;
        var rest = changedAt == null ? RestSeconds : PointerEvents.DoubleClickSeconds;
        changedAt = null;
        if (isAwake || Costs) wakesAt = Math.Max(wakesAt, World.Clock.UnscaledTime + rest);
        if (isAwake) Click();
        else if (Costs) HoldBack();
    }

    /// <summary>A press or a click on it does not count.</summary>
    protected internal virtual void HoldBack() { }

    /// <summary>Does what a click does, whether the button reacts to the pointer or not.</summary>
    public void Click() => Clicked?.Invoke();
}
