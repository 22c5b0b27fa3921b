/*
 * Reads an SVG file, checks it and hands out its groups and the numbers in its attributes. Load is
 * the only way to get a Drawing: broken XML or a size below 1 gives null, while faults found by
 * Check are reported and the Drawing is still returned. Callers therefore have to look at the
 * context's faults before they rely on it, as ArtStep does.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>An SVG file that keeps to our rules, cut into its top-level groups.</summary>
public sealed class Drawing
{
    private static readonly XName Link = XName.Get("href", "http://www.w3.org/1999/xlink");

    private readonly StepContext context;

    public ContentFile File { get; }
    public XElement Root { get; }

    /// <summary>In drawing units.</summary>
    public Vector2 Size { get; }

    /// <summary>The whole drawing.</summary>
    public SKRectI Frame => new(0, 0, (int)MathF.Ceiling(Size.X), (int)MathF.Ceiling(Size.Y));

    private Drawing(StepContext context, ContentFile file, XElement root)
    {
        (this.context, File, Root) = (context, file, root);
        // Number may report a fault, which needs context and File, so those are set first. A
        // missing or wrong size becomes 0, which Load turns down.
        Size = new Vector2(Number(root, "width") ?? 0, Number(root, "height") ?? 0);
    }

    /// <summary>
    /// Only groups directly below the root that have an id; nested ones and those without an id are
    /// passed over.
    /// </summary>
    public IEnumerable<XElement> Groups => Root.Elements().Where(e => e.Name.LocalName == "g" && e.Attribute("id") != null);

    /// <summary>Null when the file cannot be drawn at all; then that is reported.</summary>
    public static Drawing? Load(StepContext context, ContentFile file)
    {
        XElement root;
        try
        {
            // SetLineInfo keeps the line of each node; without it Report would have no line
            // numbers to give.
            root = XDocument.Load(new MemoryStream(file.Bytes), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            context.Report(file, e.LineNumber, e.Message);
            return null;
        }
        var drawing = new Drawing(context, file, root);
        if (drawing.Size.X < 1 || drawing.Size.Y < 1)
        {
            drawing.Report(root, "The drawing needs a width and a height in numbers.");
            return null;
        }
        drawing.Check();
        return drawing;
    }

    public void Report(XObject place, string message) => context.Report(File, ((IXmlLineInfo)place).LineNumber, message);

    public float? Number(XElement element, string attribute) => Numbers(element, attribute, 1)?[0];

    public Vector2? Point(XElement element, string attribute) => Numbers(element, attribute, 2) is { } n ? new Vector2(n[0], n[1]) : null;

    /// <summary>The numbers of an attribute; null when it is missing or, which is reported, wrong.</summary>
    public float[]? Numbers(XElement element, string attribute, int count)
    {
        if (element.Attribute(attribute) is not { } found) return null;
        var words = found.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        // TryParse fills the array while All runs, and the count is compared first, so i stays
        // within it. With a count of 2, "12, 40" gives 12 and 40; with a count of 1, "12px" is
        // reported and gives null.
        if (words.Length == count && words.Select((w, i) => float.TryParse(w, NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])).All(ok => ok)) return numbers;
        Report(element, $"{attribute}=\"{found.Value}\" should hold {count} number{(count == 1 ? "" : "s")}.");
        return null;
    }

    private void Check()
    {
        // All ids are gathered before any link is looked up, so an element may refer to one that
        // comes later in the file.
        var ids = new HashSet<string>();
        foreach (var id in Root.Descendants().Attributes("id"))
            if (!ids.Add(id.Value)) Report(id, $"The id \"{id.Value}\" is used twice.");
        foreach (var element in Root.DescendantsAndSelf())
        {
            if (DrawingRules.FaultOf(element) is { } wrong) Report(element, wrong);
            foreach (var attribute in element.Attributes())
            {
                if (DrawingRules.FaultOf(attribute) is { } fault) Report(element, fault);
                // Cuts the id out of a link: "#a" gives "a", and "url(#g1)" loses its first five
                // characters and the closing bracket and gives "g1". Other values give null and
                // are not looked up.
                var target = attribute.Name == Link ? attribute.Value.TrimStart('#')
                    : attribute.Value.StartsWith("url(#", StringComparison.Ordinal) ? attribute.Value[5..].TrimEnd(')') : null;
                if (target != null && !ids.Contains(target)) Report(element, $"There is no \"{target}\" in this drawing.");
            }
        }
    }
}
