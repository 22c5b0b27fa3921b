using System.Numerics;
using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>A letter in its place: the pen on the baseline, from the upper left corner of the text.</summary>
public readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, float Size, Color? Tint);

/// <summary>Breaks a text into lines and places its letters. It keeps its lists, so a change of text costs no memory.</summary>
public sealed class TextLayout
{
    /// <summary>Distance of the tab stops, as a multiple of the letters' size.</summary>
    private const float TabWidth = 2;

    private readonly record struct Line(int First, int End, float Width, float Baseline);

    private readonly List<RichLetter> letters = [];
    private readonly List<float> places = [];
    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<Line> lines = [];

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);
    public int LineCount => lines.Count;

    /// <summary>From the left edge of the widest line to its right edge, and from the first line's top to the last one's bottom.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether a word was wider than the line and had to be broken.</summary>
    public bool HasBrokenWord { get; private set; }

    public void SetText(string text, bool isRich)
    {
        if (isRich)
        {
            RichText.Read(text, letters);
            return;
        }
        letters.Clear();
        foreach (var c in text)
            if (c != '\r') letters.Add(new RichLetter(c, 0, null));
    }

    /// <param name="size">The size of letters without a size of their own.</param>
    /// <param name="scale">Shrinks those with one too.</param>
    /// <param name="width">Lines longer than this are wrapped; infinity for none.</param>
    /// <param name="align">0 left, 0.5 centred, 1 right.</param>
    public void Arrange(Font font, float size, float scale, float width, float align)
    {
        glyphs.Clear();
        lines.Clear();
        places.Clear();
        HasBrokenWord = false;
        var widest = 0f;
        var top = 0f;
        var first = 0;
        do
        {
            var line = Measure(font, first, size, scale, width, out var next, out var tallest);
            line = line with { Baseline = top + font.Ascent * tallest };
            lines.Add(line);
            widest = Math.Max(widest, line.Width);
            top += font.LineHeight * tallest;
            first = next;
        } while (first >= 0);
        Size = new Vector2(widest, top);
        foreach (var line in lines) Place(font, line, size, scale, (widest - line.Width) * align);
    }

    /// <summary>The pen's x before a letter of a one-line text, or after the last one.</summary>
    public float PenBefore(int letter) => places.Count == 0 ? 0 : places[Math.Clamp(letter, 0, places.Count - 1)];

    /// <summary>The gap between letters of a one-line text that is nearest to an x.</summary>
    public int NearestGap(float x)
    {
        var best = 0;
        for (var i = 1; i < places.Count; i++)
            if (Math.Abs(places[i] - x) < Math.Abs(places[best] - x)) best = i;
        return best;
    }

    /// <summary>Finds where a line ends. Spaces at a break belong to neither line.</summary>
    private Line Measure(Font font, int first, float size, float scale, float width, out int next, out float tallest)
    {
        var pen = 0f;
        var inkEnd = 0f;
        int spaceAt = -1, afterSpace = -1;
        float widthAtSpace = 0, tallestAtSpace = 0;
        Glyph? before = null;
        tallest = 0;
        for (var i = first; i < letters.Count; i++)
        {
            var letter = letters[i];
            var own = letter.Size > 0 ? letter.Size * scale : size;
            var tallestBefore = tallest;
            tallest = Math.Max(tallest, own);
            if (letter.Char == '\n')
            {
                next = i + 1;
                return new Line(first, i, inkEnd, 0);
            }
            var step = Advance(font, letter.Char, own, pen, ref before);
            if (letter.Char is ' ' or '\t')
            {
                pen += step;
                if (spaceAt > first && IsBeforeUnit(i)) continue;
                if (afterSpace != i) (spaceAt, widthAtSpace, tallestAtSpace) = (i, inkEnd, tallest);
                afterSpace = i + 1;
                continue;
            }
            if (pen + step > width + 0.01f && i > first)
            {
                if (spaceAt > first)
                {
                    next = afterSpace;
                    tallest = tallestAtSpace;
                    return new Line(first, spaceAt, widthAtSpace, 0);
                }
                HasBrokenWord = true;
                next = i;
                tallest = tallestBefore;
                return new Line(first, i, inkEnd, 0);
            }
            pen += step;
            inkEnd = pen;
        }
        if (tallest == 0) tallest = size;
        next = -1;
        return new Line(first, letters.Count, lines.Count == 0 ? pen : inkEnd, 0);
    }

    /// <summary>"13 s" and "cards x5" stay together where the line has another place to break.</summary>
    private bool IsBeforeUnit(int space)
    {
        var (unit, after) = (CharAt(space + 1), CharAt(space + 2));
        return unit is 's' or '%' && !char.IsLetter(after) || unit == 'x' && char.IsAsciiDigit(after);

        char CharAt(int place) => place < letters.Count ? letters[place].Char : '\n';
    }

    private void Place(Font font, in Line line, float size, float scale, float start)
    {
        var pen = start;
        Glyph? before = null;
        for (var i = line.First; i < line.End; i++)
        {
            var letter = letters[i];
            var own = letter.Size > 0 ? letter.Size * scale : size;
            var step = Advance(font, letter.Char, own, pen - start, ref before);
            places.Add(pen);
            // The kerning lies before the letter.
            if (before is { IsVisible: true }) glyphs.Add(new PlacedGlyph(before, new Vector2(pen + step - before.Advance * own, -line.Baseline), own, letter.Tint));
            pen += step;
        }
        places.Add(pen);
    }

    private static float Advance(Font font, char c, float size, float pen, ref Glyph? before)
    {
        if (c == '\t')
        {
            before = null;
            var stop = TabWidth * size;
            return (MathF.Floor(pen / stop) + 1) * stop - pen;
        }
        var glyph = font.FindOrMark(c);
        var step = glyph == null ? 0 : glyph.Advance + (before == null ? 0 : font.Kern(before, glyph));
        before = glyph;
        return step * size;
    }
}
