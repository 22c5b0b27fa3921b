namespace Varrow.Game;

/// <summary>What the next rank makes of a figure: now, then, and the gain.</summary>
public sealed class RankGain : Component
{
    /// <summary>Percent.</summary>
    private const int Gain = 50;
    private const string GainColor = "#37D526FF";

    private Label name = null!, values = null!;

    public static RankGain Create(SceneObject parent, Spot spot, string icon, Localization.ID text)
    {
        var plate = Kit.PlumPlate(parent, spot).Object;
        var parts = new Row(spot.Inside.Inset(22, 4), 16);
        Kit.Icon(plate, parts.Next(44), icon);
        return plate.Add<RankGain>(gain =>
        {
            gain.name = Kit.Text(plate, parts.Next(96), "", 32, Align.Left).Says(text);
            gain.values = Kit.Text(plate, parts.Rest, "", 32);
        });
    }

    public void Show(string now, string next) =>
        values.Text = $"<color=#{KitColors.PaleViolet.ToHex()}>{now} →</color> {next} <color={GainColor}>(+{Gain}%)</color>";
}
