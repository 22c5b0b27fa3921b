namespace Varrow.Engine;

/// <summary>At most one of its toggles is on: turning one on turns the others off.</summary>
public sealed class ToggleGroup : UiComponent
{
    internal List<Toggle> Members { get; } = [];
    internal bool IsSwitching { get; private set; }

    /// <summary>Whether the last one can be turned off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? On => Members.Find(static toggle => toggle.IsOn);

    internal void TurnOthersOff(Toggle chosen, bool isRaised)
    {
        if (IsSwitching) return;
        IsSwitching = true;
        try
        {
            foreach (var toggle in Members.ToArray())
            {
                if (toggle == chosen) continue;
                if (isRaised) toggle.IsOn = false;
                else toggle.SetQuietly(false);
            }
        }
        finally { IsSwitching = false; }
    }
}
