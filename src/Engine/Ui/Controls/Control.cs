namespace Varrow.Engine;

/// <summary>A widget that reacts to the pointer. How it looks and whether it reacts are two things.</summary>
public abstract class Control : UiComponent, IPointerDown, IPointerUp, IPointerHover
{
    private Graphic? target;
    private bool interactable = true, looksEnabled = true, tookPress;

    /// <summary>Hovered, pressed, interactable or the look has changed.</summary>
    public event Action? StateChanged;

    /// <summary>The graphic that shows the state; the one on the same object by default.</summary>
    public Graphic? Target
    {
        get => target ?? Rect.Graphic;
        set => target = value;
    }

    /// <summary>Whether it reacts.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            Notify();
        }
    }

    /// <summary>Off: grey, though it may react all the same, for instance to say what is missing.</summary>
    public bool LooksEnabled
    {
        get => looksEnabled;
        set
        {
            if (looksEnabled == value) return;
            looksEnabled = value;
            Notify();
        }
    }

    /// <summary>The pointer becomes a hand over it.</summary>
    public bool ShowsHand { get; set; } = true;

    /// <summary>Whether it reacts now, with all the groups around it.</summary>
    public bool IsUsable => interactable && IsRunning && CanvasGroup.AllowsControls(Object);

    /// <summary>Whether a press that ends now is a click: it has reacted since the press began.</summary>
    protected bool TakesClick => IsUsable && tookPress;

    public bool IsHovered { get; private set; }
    public bool IsPressed { get; private set; }

    /// <summary>Pressed, and not left since: letting go now would click it.</summary>
    public bool IsHeldDown => IsPressed && IsHovered;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        tookPress = IsUsable;
        Set(IsHovered, tookPress);
    }

    public virtual void OnPointerUp(PointerEvent pointer) => Set(IsHovered, false);
    public virtual void OnPointerEnter(PointerEvent pointer) => Set(true, IsPressed);
    public virtual void OnPointerExit(PointerEvent pointer) => Set(false, IsPressed);

    /// <summary>A pointer that rests or presses here does not begin anew when the control was off for a moment only.</summary>
    protected internal override void OnEnable()
    {
        var pointers = PointerEvents.Of(World);
        Set(pointers.IsOver(Object), pointers.IsHolding(Object));
    }

    protected internal override void OnDisable() => Set(false, false);

    protected virtual void OnStateChanged()
    {
        if (Target is { } graphic) graphic.Grey = looksEnabled ? 0 : 1;
    }

    private void Set(bool hovered, bool pressed)
    {
        if (IsHovered == hovered && IsPressed == pressed) return;
        (IsHovered, IsPressed) = (hovered, pressed);
        Notify();
    }

    private void Notify()
    {
        OnStateChanged();
        StateChanged?.Invoke();
    }
}
