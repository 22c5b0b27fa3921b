/*
 * Checks how rich text is read into letters, broken into lines and fitted into a label. The line
 * tests go through the Layout helper, which arranges a text at size 20 with the fixed font of
 * UiStage, so widths and heights can be worked out by hand. The label tests put a Label on a
 * UiStage and read back the sizes it arrived at. Expected texts have a notation of their own: a
 * bar for a line break, round brackets for a size, square ones for a tint.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class TextTests
{
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<color=#FF0000>a</color>b", "a[FF0000FF]b")]
    [InlineData("<COLOR=#FF000080>a</COLOR>b", "a[FF000080]b")]
    [InlineData("<#00FF00FF>a<color=red>b</color>c</color>d", "a[00FF00FF]b[FF0000FF]c[00FF00FF]d")]
    [InlineData("<size=45>a<size=50>b</size>c</size>d", "a(45)b(50)c(45)d")]
    [InlineData("<font=\"A_B\">a</font><b>b</b>", "ab")]
    [InlineData("a<br>b\r\nc", "a\nb\nc")]
    [InlineData("3 < 4 > 2 <what> <color=> <#12> </size>", "3 < 4 > 2 <what> <color=> <#12> ")]
    [InlineData("<", "<")]
    public void Tags_are_read_and_all_else_stays(string text, string read)
    {
        // Size and tint are written out only where a letter has them, so an untagged letter stands
        // for itself. Closing an inner tag has to bring back the outer value, as the c in
        // "a(45)b(50)c(45)d" shows.
        var letters = new List<RichLetter>();
        RichText.Read(text, letters);
        Assert.Equal(read, string.Concat(letters.Select(l => l.Char
            + (l.Size > 0 ? $"({l.Size})" : "") + (l.Tint is { } t ? $"[{t.R:X2}{t.G:X2}{t.B:X2}{t.A:X2}]" : ""))));
    }

    // Letters are 10 wide, lines 20 high.
    [Theory]
    [InlineData("aaa bbb", 200, "aaa bbb")]
    [InlineData("aaa bbb", 70, "aaa bbb")]
    [InlineData("aaa bbb", 69, "aaa|bbb")]
    [InlineData("aaa bbb ccc", 60, "aaa|bbb|ccc")]
    [InlineData("aaa   bbb", 65, "aaa|bbb")]
    [InlineData("aaa\n\nbbb", 200, "aaa||bbb")]
    [InlineData("aaaaaaa b", 30, "aaa|aaa|a b")]
    [InlineData("<size=40>a</size> bb", 50, "a bb")]
    [InlineData("aa 13 s. b", 60, "aa|13 s.|b")]
    [InlineData("aa <color=red>(1)</color> %", 60, "aa|(1) %")]
    [InlineData("aa 13 sb", 60, "aa 13|sb")]
    [InlineData("aa bb x5", 60, "aa|bb x5")]
    [InlineData("13 s", 30, "13|s")]
    public void Lines_break_between_words(string text, float width, string lines)
    {
        var layout = Layout(text, width);
        // Glyphs that share a pen height form a line. Spaces have no glyph and an empty line forms
        // no group, so the line count is checked apart: "aaa||bbb" gives two groups but three
        // lines.
        var byLine = layout.Glyphs.ToArray().GroupBy(g => g.Pen.Y).Select(line => string.Concat(line.Select(g => g.Glyph.Char)));
        Assert.Equal(lines.Replace(" ", "").Split('|', StringSplitOptions.RemoveEmptyEntries), byLine);
        Assert.Equal(lines.Count(c => c == '|') + 1, layout.LineCount);
    }

    [Fact]
    public void Lines_are_aligned_to_the_widest_one()
    {
        // The wide line takes 40 and the b 10, so an align of 0.5 moves the b by (40 - 10) * 0.5 =
        // 15. The 200 on offer plays no part.
        Assert.Equal([0, 10, 20, 30, 15], Layout("aaaa\nb", 200, 0.5f).Glyphs.ToArray().Select(g => g.Pen.X));
        Assert.Equal(new Vector2(40, 40), Layout("aaaa\nb", 200, 0.5f).Size);
    }

    [Theory]
    [InlineData("a <size=40>b</size>", 200, 40)]
    [InlineData("a <size=40>bbb</size>", 60, 20 + 40)]
    [InlineData("a<size=40>bbb</size>", 50, 40 + 40)]           // broken in the word: one large letter stays above
    public void A_line_is_as_high_as_its_largest_letter(string text, float width, float height) =>
        Assert.Equal(height, Layout(text, width).Size.Y);

    private static TextLayout Layout(string text, float width, float align = 0)
    {
        var layout = new TextLayout();
        layout.SetText(text, true);
        layout.Arrange(UiStage.Letters, 20, 1, width, align);
        return layout;
    }

    /// <summary>
    /// Letters are half their size wide, so ten of them need 200 at size 40 and exactly 190 at size
    /// 38. A width of 40 would ask for size 8, but the label stops at 20.
    /// </summary>
    [Theory]
    [InlineData("aaaaaaaaaa", 200, 50, false, 40)]
    [InlineData("aaaaaaaaaa", 190, 50, false, 38)]
    [InlineData("aaaaaaaaaa", 40, 50, false, 20)]
    [InlineData("aaaaa bbbbb", 100, 50, true, 24)]       // two lines are 48 high
    public void Labels_shrink_in_steps_until_they_fit(string text, float width, float height, bool wraps, float size)
    {
        using var stage = new UiStage();
        var label = stage.Box("label", width: width, height: height).Object.Add<Label>(l => (l.Text, l.Size, l.Wraps, l.Shrinks) = (text, 40, wraps, true));
        Assert.True(label.TextSize.X > 0);
        Assert.Equal(size, label.ShownSize);
        // The preferred width is that of the unwrapped text at the full size of 40, however far
        // the label shrank; the space adds 20.
        Assert.Equal(200 + (wraps ? 20 : 0), label.Rect.PreferredWidth);
    }

    /// <summary>
    /// Three words take 80 of the 90 and leave one for the second line. Centred text is split two
    /// and two instead, 50 wide each; both ways need two lines.
    /// </summary>
    [Theory]
    [InlineData(Align.Center, 50)]
    [InlineData(Align.Left, 80)]
    public void Centred_lines_share_their_words(Align align, float widest)
    {
        using var stage = new UiStage();
        var label = stage.Box("label", width: 90, height: 60).Object.Add<Label>(l => (l.Text, l.Size, l.Wraps, l.Align) = ("aa aa aa aa", 20, true, align));
        Assert.Equal(new Vector2(widest, 40), label.TextSize);
    }
}
