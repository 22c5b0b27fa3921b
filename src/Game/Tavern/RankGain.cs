namespace Varrow.Game;

/// <summary>What the next rank makes of a figure: now, then, and the gain.</summary>
public sealed class RankGain : Component
{
    /// <summary>Percent.</summary>
    private const int Gain = 50;

    private StatView line = null!;

    public static RankGain Create(SceneObject parent, Spot spot, int index, string icon, Localization.ID text)
    {
        var line = Kit.Stat(parent, spot, index, icon, textShare: 0.26f).Says(text);
        return line.Object.Add<RankGain>(gain => gain.line = line);
    }

    /// <param name="next">Null when there is no next rank.</param>
    public void Show(string now, string? next)
    {
        if (next == null) line.SetGain(now, "");
        else line.SetGain($"<color=#{KitColors.Secondary.ToHex()}>{now}</color> {Symbol.ARROW_RIGHT} {next}", $"(+{Gain}%)");
    }
}
