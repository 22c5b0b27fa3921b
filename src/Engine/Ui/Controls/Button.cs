namespace Varrow.Engine;

public class Button : Control, IPointerClick
{
    private double wakesAt;

    public event Action? Clicked;

    /// <summary>Seconds after a click in which no press may begin that clicks it again, where a double click would do more than was meant.</summary>
    public float RestSeconds { get; set; }

    /// <summary>It costs nothing and leads nowhere: quick clicks on one after the other all count.</summary>
    public bool OnlyGives { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!TakesClick || pointer.Answered.Time < wakesAt) return;
        wakesAt = World.Clock.UnscaledTime + RestSeconds;
        Click();
    }

    /// <summary>Does what a click does, whether the button reacts to the pointer or not.</summary>
    public void Click() => Clicked?.Invoke();
}
