using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    private static readonly Art LightRow = new("row_light"), DarkRow = new("row_dark");

    /// <summary>A row of a list, 112 high, in two alternating tones.</summary>
    public static RowView ListRow(SceneObject parent, Spot spot, int index)
    {
        var plate = Draw(parent, spot, index % 2 == 0 ? LightRow : DarkRow, "Row");
        return plate.Object.Add<RowView>(r => (r.Plate, r.Index) = (plate, index));
    }

    /// <summary>Icon, label and value, 58 high.</summary>
    /// <param name="textShare">Where the label ends and the value begins, as a part of the width.</param>
    public static StatView Stat(SceneObject parent, Spot spot, int index, string icon, string text = "", string value = "", string gain = "", float textShare = 0.6f)
    {
        var plate = Draw(parent, spot, index % 2 == 0 ? LightRow : DarkRow, "Stat");
        plate.CatchesTouches = false;
        plate.BorderScale = 0.8f;
        var hasIcon = icon.Length > 0;
        var left = hasIcon ? 66f : 22;
        return plate.Object.Add<StatView>(s =>
        {
            s.Plate = plate;
            if (hasIcon) s.Icon = Icon(plate.Object, At(-spot.Width / 2 + 36, 0, 42, 42), icon);
            s.Text = Words(plate.Object, Spot.Fill(), text, 28);
            s.Text.Rect.Stretch(left, 0, spot.Width * (1 - textShare), 0);
            s.Value = Words(plate.Object, Spot.Fill(), value, 30, Align.Right);
            s.Value.Rect.Stretch(spot.Width * textShare, 0, 22, 0);
            s.SetGain(value, gain);
        });
    }

    /// <summary>The violet heading between stat lines.</summary>
    public static Label StatHeading(SceneObject parent, Spot spot, string text)
    {
        var shade = Round(parent, spot, Color.Rgb(0x8C76CF), 14);
        Round(shade.Object, Spot.Fill(), Color.Rgb(0xA996E2), 14).Rect.Stretch(0, 4, 0, 0);
        return Text(shade.Object, Spot.Fill(4), text, 28);
    }

    /// <summary>A list that scrolls, its rows below each other. The bar is there only when there is more than fits.</summary>
    /// <param name="padding">Kept free around the rows: what sticks out of them is cut at the list's edge.</param>
    public static ScrollView List(SceneObject parent, Spot spot, float spacing = 6, Margins padding = default)
    {
        var list = EmptyList(parent, spot);
        list.Content!.FitsHeight = true;
        list.Content.Object.Add<ColumnLayout>(c => (c.Spacing, c.Padding, c.Align) = (spacing, padding, Align.Top));
        return list;
    }

    /// <summary>Such a list with one row for each entry that it is told to show.</summary>
    public static Rows<T> Rows<T>(SceneObject parent, Spot spot, ViewTemplate<T> row, float spacing = 6, Margins padding = default) where T : DataView, new() =>
        new(row, List(parent, spot, spacing, padding));

    /// <summary>The same with tiles or cards side by side, as many as there is room for.</summary>
    /// <param name="margin">For the rings of the outer ones.</param>
    public static Rows<T> Tiles<T>(SceneObject parent, Spot spot, ViewTemplate<T> tile, float spacing = 22, float margin = 17) where T : DataView, new()
    {
        var list = EmptyList(parent, spot);
        list.Content!.FitsHeight = true;
        list.Content.Object.Add<GridLayout>(g =>
        {
            g.CellSize = tile.Size!.Value;
            g.Spacing = new Vector2(spacing);
            g.Padding = new Margins(margin);
            g.Align = Align.Top;
        });
        return new Rows<T>(tile, list);
    }

    /// <summary>A list of any length that needs only as many rows as can be seen.</summary>
    /// <param name="row">Makes an object with an <see cref="OptimizedScrollItem"/>.</param>
    /// <param name="perRow">How many stand side by side.</param>
    public static OptimizedVerticalScrollView LongList(SceneObject parent, Spot spot, Template row, float spacing = 6, int perRow = 1) =>
        LongList<OptimizedVerticalScrollView>(parent, spot, row, spacing, perRow);

    public static T LongList<T>(SceneObject parent, Spot spot, Template row, float spacing = 6, int perRow = 1) where T : OptimizedVerticalScrollView, new()
    {
        var view = EmptyList(parent, spot);
        return view.Object.Add<T>(l =>
        {
            l.scrollView = view;
            l.itemTemplate = row;
            l.spacing = spacing;
            l.totalCellOnRow = perRow;
        });
    }

    /// <summary>A text of any length: a short one stands where it is aligned, a long one scrolls.</summary>
    public static TextView ScrollingText(SceneObject parent, Spot spot, float size, Align align = Align.Center)
    {
        var list = List(parent, spot);
        var label = Paragraph(list.Content!.Object, spot.Inside, "", size, align);
        label.Shrinks = false;
        return list.Object.Add<TextView>(v => (v.List, v.Label) = (list, label));
    }

    private static ScrollView EmptyList(SceneObject parent, Spot spot)
    {
        var list = Area(parent, spot, "List").Object;
        list.Add<TouchArea>();
        var view = Area(list, Spot.Fill(), "View").Object;
        view.Add<ClipArea>();
        var content = Area(view, Spot.Fill(), "Content");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        content.AnchoredPosition = Vector2.Zero;
        return list.Add<ScrollView>(s => (s.Content, s.Viewport, s.VerticalBar) = (content, view.Rect!, ScrollBar(list)));
    }

    /// <summary>Hangs on the list's right edge, whatever size that gets.</summary>
    private static ScrollBar ScrollBar(SceneObject list)
    {
        var track = Draw(list, At(0, 0, 14, 0), new Art("scroll_track"), "Bar").Object;
        var rect = track.Rect!;
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(1, 0), Vector2.One);
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(14, -12), new Vector2(8, 0));
        return ScrollBar(track, true);
    }

    /// <summary>The thumb gets darker under the pointer, and more so while it is dragged.</summary>
    private static ScrollBar ScrollBar(SceneObject track, bool isVertical)
    {
        const float hovered = 0.2f, dragged = 0.35f;
        var thumb = Draw(track, At(0, 0, 0, 0), new Art("scroll_thumb"), "Thumb");
        thumb.FillColor = KitColors.Text;
        var bar = track.Add<ScrollBar>(b => (b.IsVertical, b.Handle) = (isVertical, thumb.Rect));
        bar.StateChanged += () => thumb.FillPhase = bar.IsPressed ? dragged : bar.IsHovered ? hovered : 0;
        return bar;
    }
}
