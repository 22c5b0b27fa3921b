/*
 * Builds rows, stat lines, headings and scrolling lists from the basic drawing methods of Kit.
 * List and LongList share EmptyList, which makes the clipped view, the content and the bar. They
 * differ in who places the rows: List adds a column layout and lets the content grow with it,
 * while LongList leaves this to an OptimizedVerticalScrollView with a row template.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

public static partial class Kit
{
    /// <summary>
    /// RowView.Show picks the same two sprites by the same even and odd rule, so a change here
    /// belongs there too.
    /// </summary>
    private static readonly Art LightRow = new("row_light"), DarkRow = new("row_dark");

    /// <summary>A row of a list, 112 high, in two alternating tones.</summary>
    public static RowView ListRow(SceneObject parent, Spot spot, int index)
    {
        var plate = Draw(parent, spot, index % 2 == 0 ? LightRow : DarkRow, "Row");
        // Plate has to be assigned before Index: the setter of Index redraws the row at once and
        // uses Plate for it.
        return plate.Object.Add<RowView>(r => (r.Plate, r.Index) = (plate, index));
    }

    /// <summary>Icon, label and value, 58 high.</summary>
    public static StatView Stat(SceneObject parent, Spot spot, int index, string icon, string text, string value, string gain = "")
    {
        var plate = Draw(parent, spot, index % 2 == 0 ? LightRow : DarkRow, "Stat");
        plate.CatchesTouches = false;
        plate.BorderScale = 0.8f;
        var hasIcon = icon.Length > 0;
        // The icon is centred 36 from the left edge and 42 wide, so it ends at 57 and the text
        // starts 9 after it. Without an icon the text starts at 22, the margin the value has on
        // the right.
        var left = hasIcon ? 66f : 22;
        return plate.Object.Add<StatView>(s =>
        {
            if (hasIcon) Icon(plate.Object, At(-spot.Width / 2 + 36, 0, 42, 42), icon);
            s.Text = Words(plate.Object, Spot.Fill(), text, 28);
            s.Text.Rect.Stretch(left, 0, spot.Width * 0.4f, 0);
            s.Value = Words(plate.Object, Spot.Fill(), value, 30, Align.Right);
            s.Value.Rect.Stretch(spot.Width * 0.6f, 0, 22, 0);
            s.SetGain(value, gain);
        });
    }

    /// <summary>The violet heading between stat lines.</summary>
    public static Label StatHeading(SceneObject parent, Spot spot, string text)
    {
        var shade = Round(parent, spot, Color.Rgb(0x8C76CF), 14);
        // The lighter plate stops 4 short on one side, where the darker one below shows as an
        // edge.
        Round(shade.Object, Spot.Fill(), Color.Rgb(0xA996E2), 14).Rect.Stretch(0, 4, 0, 0);
        return Text(shade.Object, Spot.Fill(4), text, 28);
    }

    /// <summary>A list that scrolls, its rows below each other. The bar is there only when there is more than fits.</summary>
    public static ScrollView List(SceneObject parent, Spot spot, float spacing = 6)
    {
        var list = EmptyList(parent, spot);
        // The content takes its height from the rows, so the scroll range follows when rows come
        // or go.
        list.Content!.FitsHeight = true;
        list.Content.Object.Add<ColumnLayout>(c => (c.Spacing, c.Align) = (spacing, Align.Top));
        return list;
    }

    /// <summary>A list of any length that needs only as many rows as can be seen.</summary>
    /// <param name="row">Makes an object with an <see cref="OptimizedScrollItem"/>.</param>
    /// <param name="perRow">How many stand side by side.</param>
    public static OptimizedVerticalScrollView LongList(SceneObject parent, Spot spot, Template row, float spacing = 6, int perRow = 1) =>
        LongList<OptimizedVerticalScrollView>(parent, spot, row, spacing, perRow);

    public static T LongList<T>(SceneObject parent, Spot spot, Template row, float spacing = 6, int perRow = 1) where T : OptimizedVerticalScrollView, new()
    {
        var view = EmptyList(parent, spot);
        return view.Object.Add<T>(l => (l.scrollView, l.itemTemplate, l.spacing, l.totalCellOnRow) = (view, row, spacing, perRow));
    }

    private static ScrollView EmptyList(SceneObject parent, Spot spot)
    {
        var list = Area(parent, spot, "List").Object;
        list.Add<TouchArea>();
        var view = Area(list, Spot.Fill(), "View").Object;
        view.Add<ClipArea>();
        // Anchored along the top edge with its pivot there, the content grows downwards and the
        // first row keeps its place.
        var content = Area(view, Spot.Fill(), "Content");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        content.AnchoredPosition = Vector2.Zero;
        return list.Add<ScrollView>(s => (s.Content, s.Viewport, s.VerticalBar) = (content, view.Rect!, ScrollBar(list, spot)));
    }

    private static ScrollBar ScrollBar(SceneObject list, Spot spot)
    {
        // The bar stands outside the list: at a width of 576 it reaches from 289 to 303, while the
        // list ends at 288. It hangs on the list and not on the clipped view, which would cut it
        // off.
        var track = Draw(list, At(spot.Width / 2 + 8, 0, 14, spot.Height - 12), new Art("scroll_track"), "Bar").Object;
        return track.Add<ScrollBar>(b => b.Handle = Draw(track, At(0, 0, 0, 0), new Art("scroll_thumb"), "Thumb").Rect);
    }
}
