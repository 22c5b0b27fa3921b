namespace Varrow.Ui;

/// <summary>A bar that is empty for nothing, and can count down the time that remains.</summary>
public partial class ProgressBar2 : ProgressBar
{
    /// <summary>The total is a duration in seconds and the value what has passed of it.</summary>
    public bool isTimeCountdown;

    public override float fillAmount
    {
        get => base.fillAmount;
        set
        {
            var fill = totalFill * value;
            ShownFill = fill > 0 ? Math.Max(minFill, fill) : fill;
        }
    }

    public override void SetProgressDisplay()
    {
        if (isTimeCountdown) txtProgessValue.Text = TimeHelper.FormatHHMMss(total - value, false);
        else base.SetProgressDisplay();
    }
}
