namespace Varrow.Engine;

public class Button : Control, IPointerClick
{
    /// <summary>Until a player has seen that something has changed, and until his hand can have followed it.</summary>
    private const float SecondsToSee = 0.8f, SecondsToReach = 0.25f;

    private double wakesAt;

    /// <summary>When it began to slide to another place; null once the pointer has come to it there.</summary>
    private double? slidAt;

    public event Action? Clicked;

    /// <summary>Seconds after a click in which no press may begin that clicks it again, where a double click would do more than was meant.</summary>
    public float RestSeconds { get; set; }

    /// <summary>It costs nothing and leads nowhere: quick clicks on one after the other all count.</summary>
    public bool OnlyGives { get; set; }

    /// <summary>A click takes something from the player: it counts only when it was meant for this, and quick ones on it count once.</summary>
    public bool Costs { get; set; }

    /// <summary>For one that stands for something new from now on: a click may still be meant for what it stood for before.</summary>
    public void RestUntilSeen() => Rest(SecondsToSee);

    /// <summary>
    /// For a price that begins to slide to another place: a click there may still be meant for what was there before. If the pointer stays where
    /// the price has come to, the first click does not count however late it is.
    /// </summary>
    public void RestAfterSliding()
    {
        slidAt = World.Clock.UnscaledTime;
        RestUntilSeen();
    }

    /// <summary>Ends the rest: a click can be meant for nothing else.</summary>
    public void Wake() => (wakesAt, slidAt) = (0, null);

    public override void OnPointerEnter(PointerEvent pointer)
    {
        base.OnPointerEnter(pointer);
        // A press at its edge leaves it for a moment, as it shrinks.
        if (!pointer.IsHeld && World.Clock.UnscaledTime >= slidAt + SecondsToReach) slidAt = null;
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!TakesClick) return;
        if (slidAt != null)
        {
            // The pointer has only stayed where it was.
            slidAt = null;
            Rest(PointerEvents.DoubleClickSeconds);
            HoldBack();
            return;
        }
        var isAwake = pointer.Answered.Time >= wakesAt;
        if (!isAwake && !Costs) return;
        Rest(RestSeconds);
        if (isAwake) Click();
        else HoldBack();
    }

    /// <summary>A press or a click on it does not count.</summary>
    protected internal virtual void HoldBack() { }

    /// <summary>Does what a click does, whether the button reacts to the pointer or not.</summary>
    public void Click() => Clicked?.Invoke();

    private void Rest(float seconds) => wakesAt = Math.Max(wakesAt, World.Clock.UnscaledTime + seconds);
}
