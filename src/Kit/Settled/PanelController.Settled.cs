namespace Varrow.Ui;

public partial class PanelController
{
    /// <summary>Reads the other way round: true when it must stay.</summary>
    public bool CanPop() => MustStay;

    public bool IsActiveAndEnabled() => IsRunning;
}
