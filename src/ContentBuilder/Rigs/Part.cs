using System.Numerics;
using System.Xml.Linq;

namespace Varrow.ContentBuilder;

/// <summary>A part as a skin shows it.</summary>
public sealed record Part(string Name, string Parent, Vector2 Pivot, Drawing Drawing, XElement Group)
{
    public const string Face = "face";

    /// <summary>Parts that a skin draws anew keep their own colours.</summary>
    public bool IsRedrawn { get; init; }

    /// <summary>A picture that other parts can show. It takes the colours of the face.</summary>
    public bool IsSpare { get; init; }

    public const string Root = "root", Hips = "hips";

    /// <summary>Feet stand on the ground, legs follow them.</summary>
    public bool IsFoot => Name.StartsWith("foot", StringComparison.Ordinal);

    public static bool AreIn(Drawing drawing) => drawing.Root.Elements().Any(e => e.Attribute("data-pivot") != null);

    public static List<Part> In(Drawing drawing, bool redrawn = false)
    {
        var parts = new List<Part>();
        foreach (var group in drawing.Root.Elements().Where(e => e.Attribute("data-pivot") != null))
        {
            if (drawing.Point(group, "data-pivot") is not { } pivot) continue;
            if (group.Attribute("id")?.Value is { } name && group.Attribute("data-parent")?.Value is { } parent)
                parts.Add(new Part(name, parent, pivot, drawing, group) { IsRedrawn = redrawn });
            else
                drawing.Report(group, "A part needs an id and a data-parent.");
        }
        return parts;
    }
}
