/*
 * Decides whether an element or attribute may appear in a drawing, and returns the message to
 * report or null when it may. Drawing.Check asks about every node. Elements go by a list of names;
 * attributes go by name first, then their value is matched against a pattern or, for paths, read
 * by PathData.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Varrow.ContentBuilder;

/// <summary>What our drawings are made of. Anything else would be missing in the picture, and nobody would be told.</summary>
internal static partial class DrawingRules
{
    private static readonly HashSet<string> Elements =
    [
        "svg", "g", "defs", "use", "path", "rect", "circle", "ellipse", "line", "polyline", "polygon",
        "clipPath", "linearGradient", "radialGradient", "stop",
    ];

    public static string? FaultOf(XElement element) =>
        Elements.Contains(element.Name.LocalName) ? null : $"<{element.Name.LocalName}> is not used in our drawings.";

    public static string? FaultOf(XAttribute attribute)
    {
        var (name, value) = (attribute.Name.LocalName, attribute.Value);
        if (name is "style" or "class" or "filter" or "mask" or "mix-blend-mode") return $"The attribute {name} is not used in our drawings.";
        // Names without a case here pass unchecked, so an attribute whose value matters needs its
        // own entry.
        var isGood = name switch
        {
            "d" => PathData.IsGood(value),
            "fill" or "stroke" or "stop-color" => Paint().IsMatch(value),
            "transform" or "gradientTransform" => Transform().IsMatch(value),
            "x" or "y" or "width" or "height" or "cx" or "cy" or "r" or "rx" or "ry" or "x1" or "y1" or "x2" or "y2" or "offset"
                or "stroke-width" or "opacity" or "fill-opacity" or "stroke-opacity" or "stop-opacity" => Number().IsMatch(value),
            _ => true,
        };
        return isGood ? null : $"{name}=\"{(value.Length > 60 ? value[..60] + "..." : value)}\" is not written as art/README.md wants it.";
    }

    /// <summary>
    /// Colours are "none", three or six hex digits, or a link such as "url(#g1)"; a colour name
    /// such as "red" is refused.
    /// </summary>
    [GeneratedRegex(@"^(?:none|#[0-9A-Fa-f]{3}|#[0-9A-Fa-f]{6}|url\(#[^)]+\))$")]
    private static partial Regex Paint();

    [GeneratedRegex(@"^(?:\s*(?:translate|scale|rotate|skewX|skewY|matrix)\([-+\d.eE,\s]+\)[\s,]*)+$")]
    private static partial Regex Transform();

    /// <summary>
    /// "50%", "-.5" and "3." match; a unit as in "12px" or an exponent as in "1e3" does not.
    /// </summary>
    [GeneratedRegex(@"^[-+]?(?:\d+\.?\d*|\.\d+)%?$")]
    private static partial Regex Number();
}
