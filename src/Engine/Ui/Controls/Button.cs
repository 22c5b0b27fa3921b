namespace Varrow.Engine;

public class Button : Control, IPointerClick
{
    private double wakesAt;

    public event Action? Clicked;

    /// <summary>Seconds after a click in which no press may begin that clicks it again, where a double click would do more than was meant.</summary>
    public float RestSeconds { get; set; }

    /// <summary>It costs nothing and leads nowhere: quick clicks on one after the other all count.</summary>
    public bool OnlyGives { get; set; }

    /// <summary>A click takes something from the player: it counts only when it was meant for this, and quick ones on it count once.</summary>
    public bool Costs { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!TakesClick) return;
        var isAwake = pointer.Answered.Time >= wakesAt;
        if (isAwake || Costs) wakesAt = World.Clock.UnscaledTime + RestSeconds;
        if (isAwake) Click();
        else if (Costs) HoldBack();
    }

    /// <summary>A press or a click on it does not count.</summary>
    protected internal virtual void HoldBack() { }

    /// <summary>Does what a click does, whether the button reacts to the pointer or not.</summary>
    public void Click() => Clicked?.Invoke();
}
