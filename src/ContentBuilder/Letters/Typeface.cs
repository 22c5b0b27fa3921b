/*
 * Reads a typeface from JSON and answers for its outlines, advances and kerning. The constructor
 * refuses what breaks the format, while FindFaults looks for missing glyphs and bad paths. Ask it
 * first, because Outline, Advance and Plain look names up unchecked. These three follow a glyph's
 * Base to the glyph it builds on, and Outline adds the Mark, the strokes widened by WideStroke and
 * the fills.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>
/// Our typeface: centre lines and the pens that draw them, as told in content/fonts. Font units, y upwards, baseline at 0.
/// </summary>
public sealed class Typeface
{
    /// <summary>
    /// The constructor's parameters must be in the file; the properties with init may be left out
    /// and then keep their defaults.
    /// </summary>
    private sealed record Written(float UnitsPerEm, float Ascent, float Descent, float Pen, float PenHeight, Dictionary<string, WrittenGlyph> Glyphs)
    {
        public Dictionary<string, float> Kerning { get; init; } = [];

        // For people and their tools.
        public string About { get; init; } = "";
        public float CapHeight { get; init; }
        public float XHeight { get; init; }
    }

    private sealed record WrittenGlyph
    {
        /// <summary>
        /// Null takes the advance of the base, or 0 when there is no base.
        /// </summary>
        public float? Advance { get; init; }
        public float? Pen { get; init; }
        public string[] Strokes { get; init; } = [];
        public string[] Fills { get; init; } = [];
        public string? Base { get; init; }
        public string? Mark { get; init; }
        /// <summary>
        /// How far the mark is moved, x then y, in font units.
        /// </summary>
        public float[] At { get; init; } = [0, 0];
    }

    /// <summary>
    /// A mistyped member is refused instead of silently ignored. For that reason members meant only
    /// for people have to be declared above too.
    /// </summary>
    private static readonly JsonSerializerOptions Strict = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.Strict,
    };

    /// <summary>
    /// Kept because the parsed font has no line numbers; LineOf reads the text again to find them.
    /// </summary>
    private readonly byte[] json;
    private readonly Written font;
    /// <summary>
    /// Finished outlines by glyph name. They are handed out themselves, not as copies, so a caller
    /// must not transform them.
    /// </summary>
    private readonly Dictionary<string, SKPath> outlines = [];

    /// <exception cref="JsonException">The file does not keep to the format.</exception>
    public Typeface(byte[] json)
    {
        this.json = json;
        font = JsonSerializer.Deserialize<Written>(json, Strict)!;
        // The first and last character of a key make the pair: "AV" becomes ('A', 'V').
        Kerning = font.Kerning.ToDictionary(pair => (pair.Key[0], pair.Key[^1]), pair => pair.Value);
    }

    public float UnitsPerEm => font.UnitsPerEm;
    public float Ascent => font.Ascent;
    public float Descent => font.Descent;
    public Dictionary<(char, char), float> Kerning { get; }

    /// <summary>Longer names are marks, which only stand on letters.</summary>
    public IEnumerable<char> Letters => font.Glyphs.Keys.Where(n => n.Length == 1).Select(n => n[0]);

    /// <summary>Glyphs that cannot be drawn, and where they are written.</summary>
    public IEnumerable<(int Line, string Message)> FindFaults()
    {
        foreach (var (name, glyph) in font.Glyphs)
        {
            // The fault is placed at the glyph that refers to the missing one, since that is the
            // line to mend.
            foreach (var other in new[] { glyph.Base, glyph.Mark }.OfType<string>().Where(other => !font.Glyphs.ContainsKey(other)))
                yield return (LineOf(name), $"There is no glyph \"{other}\".");
            foreach (var path in glyph.Strokes.Where(path => !IsStroke(path)).Concat(glyph.Fills.Where(path => !PathData.IsGood(path))))
                yield return (LineOf(name), $"\"{path}\" is no path.");
        }
    }

    public float Advance(string name) => font.Glyphs[name] is var glyph && glyph.Advance is { } own ? own : glyph.Base != null ? Advance(glyph.Base) : 0;

    /// <summary>The letter below the accent.</summary>
    public string Plain(string name) => font.Glyphs[name].Base is { } other ? Plain(other) : name;

    /// <summary>All contours turn the same way: fill with the winding rule.</summary>
    public SKPath Outline(string name)
    {
        if (outlines.TryGetValue(name, out var done)) return done;
        var glyph = font.Glyphs[name];
        using var ink = new SKPathBuilder();
        if (glyph.Base != null) ink.AddPath(Outline(glyph.Base));
        if (glyph.Mark != null)
        {
            // Moving the kept outline itself would shift the mark in each glyph that uses it
            // afterwards.
            var moved = new SKPath(Outline(glyph.Mark));
            moved.Transform(SKMatrix.CreateTranslation(glyph.At[0], glyph.At[1]));
            ink.AddPath(moved);
        }
        foreach (var stroke in glyph.Strokes)
        {
            // "M0 0L9 0@80 60" splits into the line and the widths 80 and 60. Without widths the
            // glyph's own pen serves, or else the font's.
            var (line, pens) = stroke.Split('@') is [var l, var w] ? (l, w) : (stroke, "");
            var widths = pens.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(w => float.Parse(w, CultureInfo.InvariantCulture)).DefaultIfEmpty(glyph.Pen ?? font.Pen);
            ink.AddPath(new WideStroke([.. widths], font.PenHeight).Draw(SKPath.ParseSvgPathData(line)));
        }
        foreach (var fill in glyph.Fills) ink.AddPath(SKPath.ParseSvgPathData(fill));
        return outlines[name] = ink.Detach();
    }

    /// <summary>Lines and cubic curves, then perhaps @ and the pen's widths.</summary>
    private static bool IsStroke(string written) => written.Split('@') is [var path, .. var pens] && PathData.IsGood(path) && path.IndexOfAny(['Q', 'T', 'A', 'q', 't', 'a']) < 0
        && string.Join(' ', pens).Split(' ', StringSplitOptions.RemoveEmptyEntries).All(width => float.TryParse(width, CultureInfo.InvariantCulture, out _));

    private int LineOf(string glyph)
    {
        var glyphs = JsonItems.Read(json, JsonTokenType.StartObject).Find(item => item.Key == "glyphs");
        return glyphs.Line - 1 + JsonItems.Read(glyphs.Json.ToArray(), JsonTokenType.StartObject).Find(item => item.Key == glyph).Line;
    }
}
