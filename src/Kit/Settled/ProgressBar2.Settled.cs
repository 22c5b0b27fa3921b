namespace Varrow.Ui;

public partial class ProgressBar2
{
    /// <summary>Writes the text anew, also when nothing was set anew.</summary>
    public void ManualUpdateDisplay() => SetProgressDisplay();
}
