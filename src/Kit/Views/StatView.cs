namespace Varrow.Ui;

public sealed class StatView : Component
{
    public Image Plate { get; set; } = null!;

    /// <summary>Null when it was built without one.</summary>
    public Image? Icon { get; set; }
    public Label Text { get; set; } = null!;
    public Label Value { get; set; } = null!;

    /// <summary>Its place in the list, which decides about its tone.</summary>
    public int Index { set => Plate.Sprite = Kit.FindSprite(value % 2 == 0 ? "row_light" : "row_dark"); }

    /// <param name="gain">Green, after the value; empty for none.</param>
    public void SetGain(string value, string gain) =>
        Value.Text = gain.Length == 0 ? value : $"{value} <color=#{KitColors.Gain.ToHex()}>{gain}</color>";
}
