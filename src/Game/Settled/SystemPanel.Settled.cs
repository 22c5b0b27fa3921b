namespace Varrow.Game;

public sealed partial class SystemPanel
{
    /// <summary>Purchases need no waiting here.</summary>
    public void ShowProcessingPopup() { }

    public void HideProcessingPopup() { }
}
