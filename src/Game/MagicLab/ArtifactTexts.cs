namespace Varrow.Game;

/// <summary>How artifacts are written.</summary>
internal static class ArtifactTexts
{
    /// <summary>Its quality power; a mythical one has none, and counts its rolls.</summary>
    public static string PowerOf(ArtifactData artifact) => Utils.formatUnit(artifact.IsMyth() ? artifact.rollCount : artifact.qualityPower, 3);

    /// <summary>As the purse shows its drops.</summary>
    public static string PriceOf(float drops) => new BigNumberAlpha(drops).GetKKKString();

    /// <summary>A line for each attribute.</summary>
    /// <param name="old">Of the artifact in whose place this one may come: what it gives more or less of is marked.</param>
    public static string LinesOf(List<Attribute> attributes, List<Attribute>? old = null) => string.Join('\n', attributes.Select(attribute =>
    {
        var line = LineOf(attribute);
        var before = old?.Find(same => same.id == attribute.id);
        if (old == null || before != null && line == LineOf(before)) return line;
        var isBetter = attribute.value > (before?.value ?? 0);
        return In(isBetter ? KitColors.Gain : KitColors.Loss, line + " " + Arrow(isBetter));
    }));

    /// <summary>The power of such an artifact, with an arrow when it is another one.</summary>
    public static string PowerOf(float power, float? old)
    {
        var text = Utils.formatUnit(power, 3);
        if (old is not { } before || text == Utils.formatUnit(before, 3)) return text;
        return text + " " + In(power > before ? KitColors.LightGain : KitColors.LightLoss, Arrow(power > before));
    }

    /// <summary>A share of the total power also says what that comes to.</summary>
    private static string LineOf(Attribute attribute)
    {
        var line = attribute.GetLocalizedBonusDesc(1, true);
        if (attribute.id is not (IDs.ATT_MYTHICAL_DAMAGE_FROM_QP or IDs.ATT_MYTHICAL_HP_FROM_QP or IDs.ATT_MYTHICAL_GOLD_FROM_QP)) return line;
        var worth = LogicGeneral.calcPercentage(GameData.getInstance().artifactGroup.GetTotalQP(), attribute.value);
        return $"{line} (+{Utils.formatUnit(worth, 3)}%)";
    }

    private static string Arrow(bool isUp) => isUp ? Symbol.ARROW_UP : Symbol.ARROW_DOWN;
    private static string In(Color color, string text) => $"<color=#{color.ToHex()}>{text}</color>";
}
