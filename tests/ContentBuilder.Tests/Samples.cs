/*
 * Builds the short texts from which the content tests make their drawings, figures and palette.
 * Part and Square are nested inside Drawn, as Walker shows. Tests rely on the exact line breaks
 * and coordinates, so a change here moves their expected numbers.
 */
namespace Varrow.ContentBuilder.Tests;

/// <summary>The smallest files that can be packed.</summary>
public static class Samples
{
    /// <summary>
    /// Given attributes replace the default size altogether, so a caller that passes only a viewBox
    /// gets a drawing without a width.
    /// </summary>
    public static string Drawn(string content, string attributes = "width=\"64\" height=\"64\"") =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" {attributes}>{'\n'}{content}{'\n'}</svg>""";

    public static string Square(string color, int x = 8, int y = 8, int size = 16) => $"""<rect x="{x}" y="{y}" width="{size}" height="{size}" fill="{color}"/>""";

    public static string Part(string name, string parent, string pivot, string content) =>
        $"""<g id="{name}" data-parent="{parent}" data-pivot="{pivot}">{content}</g>""";

    /// <summary>A torso with a head, a hand and a foot.</summary>
    public static readonly string Walker = Drawn(string.Join('\n',
        Part("hand_far", "torso", "40 30", Square("#EE4A43", 40, 24, 8)),
        Part("foot_near", "torso", "32 56", Square("#A8643A", 24, 54, 8)),
        Part("torso", "hips", "32 40", Square("#EE4A43", 20, 24, 20)),
        Part("head", "torso", "32 24", Square("#FFFFFF", 20, 4, 20)),
        Part("face", "head", "32 14", Square("#2B1A40", 26, 10, 4)),
        Part("Gpoint", "hand_far", "44 26", "")));

    /// <summary>
    /// Red begins with the fill of Walker's torso and far hand, which is what lets a skin recolour
    /// them.
    /// </summary>
    public const string Colors = "red #EE4A43 #B62A55 #FF9A7A\nblue #3F82F2 #2A55BE #8CC4FF\n";
}
