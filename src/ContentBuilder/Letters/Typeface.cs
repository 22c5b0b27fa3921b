using System.Globalization;
using System.Text.Json;
using SkiaSharp;

namespace Varrow.ContentBuilder;

/// <summary>
/// Our typeface: centre lines and the pens that draw them, as told in content/fonts. Font units, y upwards, baseline at 0.
/// </summary>
public sealed class Typeface
{
    private readonly Dictionary<string, JsonElement> glyphs = [];
    private readonly Dictionary<string, SKPath> outlines = [];
    private readonly float pen, penHeight;

    /// <exception cref="FormatException">The file does not keep to the format.</exception>
    public Typeface(string json)
    {
        var root = JsonDocument.Parse(json).RootElement;
        float Number(string name) => root.TryGetProperty(name, out var n) ? n.GetSingle() : throw new FormatException($"\"{name}\" is missing.");
        UnitsPerEm = Number("unitsPerEm");
        Ascent = Number("ascent");
        Descent = Number("descent");
        pen = Number("pen");
        penHeight = Number("penHeight");
        foreach (var glyph in root.GetProperty("glyphs").EnumerateObject()) glyphs[glyph.Name] = glyph.Value;
        Kerning = root.TryGetProperty("kerning", out var k) ? k.EnumerateObject().ToDictionary(p => (p.Name[0], p.Name[1]), p => p.Value.GetSingle()) : [];
    }

    public float UnitsPerEm { get; }
    public float Ascent { get; }
    public float Descent { get; }
    public Dictionary<(char, char), float> Kerning { get; }

    /// <summary>Longer names are marks, which only stand on letters.</summary>
    public IEnumerable<char> Letters => glyphs.Keys.Where(n => n.Length == 1).Select(n => n[0]);

    public float Advance(string name) =>
        glyphs[name].TryGetProperty("advance", out var own) ? own.GetSingle() : BaseOf(name) is { } other ? Advance(other) : 0;

    /// <summary>The letter below the accent.</summary>
    public string Plain(string name) => BaseOf(name) is { } other ? Plain(other) : name;

    /// <summary>All contours turn the same way: fill with the winding rule.</summary>
    public SKPath Outline(string name)
    {
        if (outlines.TryGetValue(name, out var done)) return done;
        if (!glyphs.TryGetValue(name, out var glyph)) throw new FormatException($"There is no glyph \"{name}\".");
        using var ink = new SKPathBuilder();
        if (BaseOf(name) is { } other) ink.AddPath(Outline(other));
        if (glyph.TryGetProperty("mark", out var mark))
        {
            var at = glyph.TryGetProperty("at", out var p) ? p : default;
            var moved = new SKPath(Outline(mark.GetString()!));
            if (at.ValueKind == JsonValueKind.Array) moved.Transform(SKMatrix.CreateTranslation(at[0].GetSingle(), at[1].GetSingle()));
            ink.AddPath(moved);
        }
        var usual = glyph.TryGetProperty("pen", out var own) ? own.GetSingle() : pen;
        foreach (var stroke in Texts(glyph, "strokes"))
        {
            var (line, pens) = stroke.Split('@') is [var l, var w] ? (l, w) : (stroke, "");
            var widths = pens.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(w => float.Parse(w, CultureInfo.InvariantCulture)).DefaultIfEmpty(usual);
            ink.AddPath(new WideStroke([.. widths], penHeight).Draw(Path(line, name)));
        }
        foreach (var fill in Texts(glyph, "fills")) ink.AddPath(Path(fill, name));
        return outlines[name] = ink.Detach();
    }

    private string? BaseOf(string name) => glyphs[name].TryGetProperty("base", out var other) ? other.GetString() : null;

    private static IEnumerable<string> Texts(JsonElement glyph, string name) =>
        glyph.TryGetProperty(name, out var list) ? list.EnumerateArray().Select(e => e.GetString()!) : [];

    private static SKPath Path(string data, string glyph) =>
        SKPath.ParseSvgPathData(data) ?? throw new FormatException($"\"{data}\" in glyph \"{glyph}\" is no path.");
}
