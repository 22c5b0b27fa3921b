namespace Varrow.Engine;

/// <summary>
/// The typeface. Lengths are parts of the font's size. On the page a value of <see cref="Edge"/> lies on the letter's
/// outline; one step of size <c>1</c> in value is <see cref="Range"/> of the font's size, growing towards the inside.
/// </summary>
public sealed class Font
{
    private readonly Glyph?[] common = new Glyph?[0x250];
    private readonly Dictionary<char, Glyph> rare = [];
    private readonly Dictionary<uint, float> kerning;

    public Font(int page, float ascent, float descent, float range, float edge, IReadOnlyCollection<Glyph> glyphs, IReadOnlyDictionary<(char, char), float>? kerning = null)
    {
        Page = page;
        Ascent = ascent;
        Descent = descent;
        Range = range;
        Edge = edge;
        Glyphs = glyphs;
        foreach (var glyph in glyphs)
        {
            if (glyph.Char < common.Length) common[glyph.Char] = glyph;
            else rare[glyph.Char] = glyph;
        }
        this.kerning = kerning?.ToDictionary(k => Pair(k.Key.Item1, k.Key.Item2), k => k.Value) ?? [];
    }

    public int Page { get; }

    /// <summary>Above the baseline; positive.</summary>
    public float Ascent { get; }

    /// <summary>Below the baseline; negative.</summary>
    public float Descent { get; }
    public float LineHeight => Ascent - Descent;
    public float Range { get; }
    public float Edge { get; }
    public IReadOnlyCollection<Glyph> Glyphs { get; }

    public Glyph? Find(char c) => c < common.Length ? common[c] : rare.GetValueOrDefault(c);

    /// <summary>The letter, or a question mark for one that the typeface lacks.</summary>
    public Glyph? FindOrMark(char c) => Find(c) ?? Find('?');

    /// <summary>How much closer (less than 0) or further two neighbours stand.</summary>
    public float Kern(Glyph left, Glyph right) =>
        kerning.TryGetValue(Pair(left.Char, right.Char), out var own) ? own : kerning.GetValueOrDefault(Pair(left.KernAs, right.KernAs));

    /// <summary>The width of one line of plain text.</summary>
    public float Width(ReadOnlySpan<char> text, float size)
    {
        var width = 0f;
        Glyph? before = null;
        foreach (var c in text)
        {
            if (FindOrMark(c) is not { } glyph) continue;
            if (before != null) width += Kern(before, glyph);
            width += glyph.Advance;
            before = glyph;
        }
        return width * size;
    }

    internal void Write(BinaryWriter to)
    {
        to.Write((short)Page);
        to.Write(Ascent);
        to.Write(Descent);
        to.Write(Range);
        to.Write(Edge);
        to.WriteAll(Glyphs, g => g.Write(to));
        to.WriteAll(kerning, k => { to.Write(k.Key); to.Write(k.Value); });
    }

    internal static Font Read(BinaryReader from)
    {
        var (page, ascent, descent, range, edge) = (from.ReadInt16(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());
        var font = new Font(page, ascent, descent, range, edge, from.ReadAll(Glyph.Read));
        foreach (var (pair, value) in from.ReadAll(f => (f.ReadUInt32(), f.ReadSingle()))) font.kerning[pair] = value;
        return font;
    }

    private static uint Pair(char left, char right) => (uint)left << 16 | right;
}
