namespace Varrow.Ui;

public sealed class StatView : Component
{
    public Label Text { get; set; } = null!;
    public Label Value { get; set; } = null!;

    /// <param name="gain">Green, after the value; empty for none.</param>
    public void SetGain(string value, string gain) =>
        Value.Text = gain.Length == 0 ? value : $"{value} <color=#{KitColors.Gain.ToHex()}>{gain}</color>";
}
