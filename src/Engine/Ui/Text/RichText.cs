/*
 * Turns marked-up text into a flat list of letters, each carrying the size and colour in force
 * where it stands. Read walks the text once and hands whatever lies between a '<' and the next '>'
 * to TryTag, which either takes it as a tag, often changing the size or colour stack, or refuses
 * it, and then the '<' stays an ordinary letter. Both stacks are local to one Read call, so open
 * tags never carry over to the next text. TextLayout measures and places the resulting letters.
 */
using System.Globalization;

namespace Varrow.Engine;

/// <summary>A letter of a rich text with what the tags before it say.</summary>
/// <param name="Size">0 for the text's own size.</param>
/// <param name="Tint">Null for the text's own colour.</param>
public readonly record struct RichLetter(char Char, float Size, Color? Tint);

/// <summary>
/// Reads tags in any case: &lt;color=#RRGGBBAA&gt;, &lt;color=red&gt;, &lt;#RRGGBBAA&gt;, &lt;size=45&gt;, &lt;br&gt;.
/// There is one typeface in one weight, so &lt;font="..."&gt;, &lt;b&gt; and &lt;i&gt; change nothing.
/// What is no tag stays as it was written.
/// </summary>
public static class RichText
{
    /// <summary>
    /// Nesting beyond this is still counted but not stored, so closing tags keep matching: a ninth
    /// open size shows the eighth's value.
    /// </summary>
    private const int Deepest = 8;

    public static void Read(string text, List<RichLetter> letters)
    {
        letters.Clear();
        Span<float> sizes = stackalloc float[Deepest];
        Span<Color> colors = stackalloc Color[Deepest];
        int sizeDepth = 0, colorDepth = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '\r') continue;
            // A refused tag costs only its '<': in "a < b <br>" the first '<' pairs with the final
            // '>' and fails, and the later <br> is still found.
            if (c == '<' && text.IndexOf('>', i) is var end and > 0 && TryTag(text.AsSpan(i + 1, end - i - 1), sizes, ref sizeDepth, colors, ref colorDepth, out var breaks))
            {
                i = end;
                if (!breaks) continue;
                // The break becomes a letter with the current size, which TextLayout counts
                // towards the line's height.
                c = '\n';
            }
            letters.Add(new RichLetter(c, sizeDepth > 0 ? sizes[Math.Min(sizeDepth, Deepest) - 1] : 0, colorDepth > 0 ? colors[Math.Min(colorDepth, Deepest) - 1] : null));
        }
    }

    private static bool TryTag(ReadOnlySpan<char> tag, Span<float> sizes, ref int sizeDepth, Span<Color> colors, ref int colorDepth, out bool breaks)
    {
        breaks = false;
        if (tag.Length == 0) return false;
        if (tag[0] == '#') return TryHex(tag, out var short_) && Push(colors, ref colorDepth, short_);
        var split = tag.IndexOf('=');
        var name = split < 0 ? tag : tag[..split];
        var value = split < 0 ? default : tag[(split + 1)..].Trim('"');
        if (Is(name, "color")) return TryColor(value, out var color) && Push(colors, ref colorDepth, color);
        if (Is(name, "/color")) return Pop(ref colorDepth);
        // Zero is refused because a letter's size of 0 means the text's own; the invariant culture
        // reads "1.5" alike under every locale.
        if (Is(name, "size")) return float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0 && Push(sizes, ref sizeDepth, size);
        if (Is(name, "/size")) return Pop(ref sizeDepth);
        breaks = Is(name, "br");
        // Since && binds tighter than ||, b, i and /font count only without '=', and font only
        // with it.
        return breaks || split < 0 && (Is(name, "b") || Is(name, "/b") || Is(name, "i") || Is(name, "/i") || Is(name, "/font")) || Is(name, "font") && split > 0;
    }

    private static bool Is(ReadOnlySpan<char> name, string tag) => name.Equals(tag, StringComparison.OrdinalIgnoreCase);

    private static bool Push<T>(Span<T> stack, ref int depth, T value)
    {
        if (depth < stack.Length) stack[depth] = value;
        depth++;
        return true;
    }

    private static bool Pop(ref int depth)
    {
        // A closing tag with nothing open is swallowed, not shown.
        if (depth > 0) depth--;
        return true;
    }

    private static bool TryColor(ReadOnlySpan<char> value, out Color color)
    {
        if (value.Length > 0 && value[0] == '#') return TryHex(value, out color);
        Span<char> name = stackalloc char[16];
        // A value longer than the buffer gives -1, which becomes an empty name and so no known
        // colour.
        var length = value.Length <= name.Length ? value.ToLowerInvariant(name) : -1;
        Color? known = name[..Math.Max(0, length)] switch
        {
            "white" => Color.White,
            "black" => Color.Rgb(0x000000),
            "red" => Color.Rgb(0xFF0000),
            "green" => Color.Rgb(0x008000),
            "blue" => Color.Rgb(0x0000FF),
            "yellow" => Color.Rgb(0xFFFF00),
            "orange" => Color.Rgb(0xFFA500),
            "purple" => Color.Rgb(0x800080),
            "grey" or "gray" => Color.Rgb(0x808080),
            _ => null,
        };
        color = known ?? default;
        return known != null;
    }

    /// <summary>#RRGGBB or #RRGGBBAA.</summary>
    private static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;
        color = text.Length == 7 ? Color.Rgb(value) : Color.Rgba(value);
        return true;
    }
}
