namespace Varrow.Engine;

/// <summary>On or off. Only real changes are raised.</summary>
public class Toggle : Control, IPointerClick
{
    private ToggleGroup? group;
    private bool isOn;

    public event Action<bool>? Changed;

    public bool IsOn { get => isOn; set => Set(value, true); }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group == value) return;
            group?.Members.Remove(this);
            group = value;
            group?.Members.Add(this);
            if (isOn) group?.TurnOthersOff(this, true);
        }
    }

    /// <summary>Sets the state without a word to the listeners, those of its group included.</summary>
    public void SetQuietly(bool value) => Set(value, false);

    /// <summary>Tells the listeners the state as it is.</summary>
    public void RaiseChanged() => Changed?.Invoke(isOn);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (TakesClick) IsOn = !IsOn;
    }

    protected internal override void OnDestroy()
    {
        group?.Members.Remove(this);
        base.OnDestroy();
    }

    private void Set(bool value, bool isRaised)
    {
        if (isOn == value || !value && group is { AllowsNone: false, IsSwitching: false } && group.On == this) return;
        isOn = value;
        if (value) group?.TurnOthersOff(this, isRaised);
        if (isRaised) RaiseChanged();
    }
}
