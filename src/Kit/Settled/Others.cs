namespace Varrow.Ui;

// Classes of which only a member or two have no caller.

public partial class CustomToggle
{
    public Button? GetButton() => mButton;
}

public partial class PanelController
{
    /// <summary>Reads the other way round: true when it must stay.</summary>
    public bool CanPop() => MustStay;

    public bool IsActiveAndEnabled() => IsRunning;
}

public partial class PanelStack
{
    public void Log(string message) => World.Log.Info($"<b><color=yellow>[{Object.Name}]</color></b>: {message}");

    public void LogError(string message) => World.Log.Error($"<b><color=red>[{Object.Name}]</color></b>: {message}");
}

public partial class ProgressBar2
{
    /// <summary>Writes the text anew, also when nothing was set anew.</summary>
    public void ManualUpdateDisplay() => SetProgressDisplay();
}
