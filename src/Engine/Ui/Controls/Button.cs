namespace Varrow.Engine;

public class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable) Click();
    }

    /// <summary>Does what a click does, whether the button reacts to the pointer or not.</summary>
    public void Click() => Clicked?.Invoke();
}
