/*
 * Builds one scene, "lists", which puts three kinds of scrolling into one window: a long list of
 * rows, a long grid of tiles and a strip of eight snapping cards. The templates Row and Cell both
 * add a NumberRow to their item and hand it the label to write to, so that UpdateContent can show
 * the entry's index there. The list is sent to its last entry, the grid stays at its start, and
 * the cards get a turn of the wheel.
 */
using System.Globalization;
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>Lists with more entries than views, and cards that come to rest at an edge.</summary>
public sealed class ListScenes : SceneSet
{
    private const int Entries = 500;

    private static readonly Template Row = new("row", item =>
    {
        Kit.ListRow(item, new Spot(0, 0, 700, 112), 0);
        item.Add<NumberRow>(r => r.Label = Kit.Words(item, new Spot(0, 0, 640, 60), "", 30));
    })
    { Size = new Vector2(700, 112) };

    private static readonly Template Cell = new("cell", item =>
    {
        Kit.Tile(item, 0, 0, 118, 2, "iconBigGem");
        item.Add<NumberRow>(r => r.Label = item.FindComponentInChildren<TileView>()!.Amount);
    })
    { Size = new Vector2(118) };

    public ListScenes() => Add("lists", All);

    private static void All(World world)
    {
        var canvas = world.Create("Canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        var window = Kit.Window(canvas, "LISTS").Object;

        var rows = new Spot(-440, 170, 740, 460);
        Kit.Field(window, rows);
        var list = Kit.LongList(window, rows with { Width = 700, Height = 440 }, Row);
        list.Initialize(Entries, false);
        // Entries count from 0, so the last of 500 is 499.
        list.MoveToTargetIndex(Entries - 1, true);

        var tiles = new Spot(440, 170, 740, 460);
        Kit.Field(window, tiles);
        var grid = Kit.LongList(window, tiles with { Width = 700, Height = 440 }, Cell, 14, 5);
        grid.Initialize(Entries, false);

        var view = Kit.Area(window, new Spot(0, -260, 1620, 330)).Object;
        view.Add<TouchArea>();
        view.Add<ClipArea>();
        var row = Kit.Area(view, new Spot(0, 0, 8 * 326, 330));
        // Eight cards of 300 with gaps of 26 need 8 * 326 - 26 = 2582; the last card has no gap
        // after it.
        row.Place(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(8 * 326 - 26, 330));
        // The centres run from -1304 + 163 = -1141 to 1141 in steps of 326, evenly around the
        // middle of the row.
        var cards = Enumerable.Range(0, 8).Select(i => Kit.Round(row.Object, new Spot(-8 * 163 + 163 + i * 326, 0, 300, 300), KitColors.Rarity(i % 6), 40).Rect).ToArray();
        var scroll = view.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = (row, true, false));
        view.Add<LeftHorizontalScrollViewSnap>(s => s.mScrollView = scroll).Init(cards);
        // The pointer is placed before the wheel turns. In a picture of 1920x1080 measured from
        // below, this is the middle of the view: 540 - 260 = 280.
        world.Input.ReportPointer(new Vector2(960, 280));
        world.Input.ReportWheel(-2);
    }

    private sealed class NumberRow : OptimizedScrollItem
    {
        public Label Label { get; set; } = null!;

        /// <summary>
        /// Label must have been set by the template before this runs. A RowView is optional: where
        /// the item has one, it gets the index too.
        /// </summary>
        public override void UpdateContent(int pIndex)
        {
            base.UpdateContent(pIndex);
            Label.Text = pIndex.ToString(CultureInfo.InvariantCulture);
            if (Object.FindComponentInChildren<RowView>() is { } row) row.Index = pIndex;
        }
    }
}
