/*
 * Checks where row, column and grid layouts put their children and how large a group becomes when
 * it fits its content. A test builds a small tree on a fresh UiStage, adds a layout to the group
 * and compares places or sizes with figures worked out by hand. Group makes three children of
 * unequal size, and Places reads back where they lie, measured from the group's upper left corner.
 * The last test changes one column step by step, so its expected heights build on the changes
 * before them.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class LayoutTests
{
    private static readonly Vector2[] Sizes = [new(50, 20), new(30, 40), new(20, 30)];

    /// <summary>Left and top of each child, in the order in which they were made.</summary>
    private static string Places(RectArea group) => string.Join(" ", group.Object.Children.Select(c => c.Rect!).Select(r =>
        $"{Math.Round(r.Object.LocalPosition.X + r.Min.X - group.Min.X)},{Math.Round(group.Max.Y - r.Object.LocalPosition.Y - r.Max.Y)}"));

    private static RectArea Group(UiStage stage, float width = 200, float height = 100)
    {
        var group = stage.Box("group", width: width, height: height);
        foreach (var size in Sizes) stage.Box("child", group.Object, width: size.X, height: size.Y);
        return group;
    }

    /// <summary>
    /// The padding leaves 180 x 90, and the children with two gaps take 50 + 30 + 20 + 10 = 110.
    /// Centred, the row starts at 10 + (180 - 110) / 2 = 45, and the first child, 20 high, lies 5 +
    /// (90 - 20) / 2 = 40 below the top.
    /// </summary>
    [Theory]
    [InlineData(Align.TopLeft, "10,5 65,5 100,5")]
    [InlineData(Align.Center, "45,40 100,30 135,35")]
    [InlineData(Align.BottomRight, "80,75 135,55 170,65")]
    public void A_row_places_its_children(Align align, string places)
    {
        using var stage = new UiStage();
        var group = Group(stage);
        group.Object.Add<RowLayout>(r => (r.Padding, r.Spacing, r.Align) = (new Margins(10, 5), 5, align));
        Assert.Equal(places, Places(group));
    }

    /// <summary>
    /// The heights add up to 90 of 100, so at BottomRight the column begins 10 below the top, and
    /// the first child's left edge is at 200 - 50 = 150.
    /// </summary>
    [Theory]
    [InlineData(Align.TopLeft, "0,0 0,20 0,60")]
    [InlineData(Align.BottomRight, "150,10 170,30 180,70")]
    public void A_column_places_its_children(Align align, string places)
    {
        using var stage = new UiStage();
        var group = Group(stage);
        group.Object.Add<ColumnLayout>(r => r.Align = align);
        Assert.Equal(places, Places(group));
    }

    /// <summary>
    /// Zero columns means as many as fit: two cells and a gap need 210 of the 250 units, three
    /// would need 320, so the third child starts a second line.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "0,0 110,0 0,60")]
    [InlineData(1, 3, "0,0 0,60 0,120")]
    public void A_grid_places_its_children_in_cells(int columns, int lines, string places)
    {
        using var stage = new UiStage();
        var group = Group(stage, 250);
        group.Object.Add<GridLayout>(g => (g.CellSize, g.Spacing, g.Columns) = (new Vector2(100, 50), new Vector2(10), columns));
        Assert.Equal(places, Places(group));
        group.FitsHeight = true;
        // A line takes 50 and its gap 10, but no gap follows the last one: two lines make 110.
        Assert.Equal(lines * 60 - 10, group.Size.Y);
    }

    [Fact]
    public void Children_fill_the_room_by_their_weight()
    {
        using var stage = new UiStage();
        var group = Group(stage, 300, 100);
        // The 300 units less this 60 leave 240, shared 1 to 2: the first child gets 80, whatever
        // width it was made with, and this one 60 + 160 = 220.
        group.Object.Children[1].Add<LayoutElement>(e => (e.Width, e.Weight) = (60, 2));
        group.Object.Children[2].Add<LayoutElement>(e => e.IsIgnored = true);
        group.Object.Add<RowLayout>(r => (r.ChildWidth, r.ChildHeight) = (ChildSize.Fill, ChildSize.Fill));
        Assert.Equal(new Vector2(80, 100), group.Object.Children[0].Rect!.Size);
        Assert.Equal(new Vector2(220, 100), group.Object.Children[1].Rect!.Size);
        Assert.Equal(new Vector2(20, 30), group.Object.Children[2].Rect!.Size);
    }

    [Fact]
    public void Everything_is_right_whenever_it_is_read()
    {
        using var stage = new UiStage();
        // A column that fits its rows; the second row fits a text that wraps at its width.
        var column = stage.Box("column", width: 100);
        (column.Pivot, column.FitsHeight) = (new Vector2(0.5f, 1), true);
        column.Object.Add<ColumnLayout>(c => (c.ChildWidth, c.ChildHeight, c.Spacing) = (ChildSize.Fill, ChildSize.Preferred, 10));
        var fixedRow = stage.Box("fixed", column.Object).Object.Add<LayoutElement>(e => e.Height = 40);
        var label = stage.Box("text", column.Object).Object.Add<Label>(l => (l.Size, l.Wraps, l.Text) = (20, true, "aaaa"));
        var last = stage.Box("last", column.Object).Object.Add<LayoutElement>(e => e.Height = 30);
        Assert.Equal(40 + 10 + 20 + 10 + 30, column.Size.Y);
        var lastPlace = last.Object.ToWorld.Translation.Y;

        label.Text = "aaaa bbbb cccc";      // 10 units for each letter: two words in a line
        Assert.Equal(130, column.Size.Y);
        // The text grew from 20 to 40. As the column hangs by its top, the last row sinks by those
        // 20 units, which are 0.2 in the world.
        Assert.Equal(-0.2f, last.Object.ToWorld.Translation.Y - lastPlace, 3);
        column.Width = 40;
        // A line now holds one word, so the text is 60 high: 40 + 10 + 60 + 10 + 30.
        Assert.Equal(150, column.Size.Y);
        Assert.Equal(40, label.Rect.Size.X);

        fixedRow.Object.SetActive(false);
        // The hidden row gives up its gap as well as its height: 60 + 10 + 30.
        Assert.Equal(100, column.Size.Y);
        last.Object.MoveToBack();
        Assert.Equal("0,0 0,0 0,40", Places(column));       // the hidden one stays where it was
        last.Object.Destroy();
        // This is the only change here that is followed by a frame before the size is read.
        stage.Host.Frame();
        Assert.Equal(60, column.Size.Y);

        column.Object.Get<ColumnLayout>()!.Enabled = false;
        column.FitsHeight = false;
        label.Rect.AnchoredPosition = new Vector2(3, 4);
        Assert.Equal(new Vector2(3, 4), label.Rect.AnchoredPosition);
    }
}
