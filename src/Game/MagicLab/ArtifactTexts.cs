namespace Varrow.Game;

/// <summary>How artifacts are written.</summary>
internal static class ArtifactTexts
{
    /// <summary>Its quality power; a mythical one has none, and counts its rolls.</summary>
    public static string PowerOf(ArtifactData artifact) => Utils.formatUnit(artifact.IsMyth() ? artifact.rollCount : artifact.qualityPower, 3);

    /// <summary>A line for each attribute.</summary>
    /// <param name="others">Of the artifact beside it: what this one gives more of is marked.</param>
    public static string LinesOf(List<Attribute> attributes, List<Attribute>? others = null) => string.Join('\n', attributes.Select(attribute =>
    {
        var line = attribute.GetLocalizedBonusDesc(1, true);
        var other = others?.Find(same => same.id == attribute.id);
        var isBetter = others != null && attribute.value > (other?.value ?? 0) && line != other?.GetLocalizedBonusDesc(1, true);
        return isBetter ? $"<color=#{KitColors.Gain.ToHex()}>{line} {Symbol.ARROW_UP}</color>" : line;
    }));
}
