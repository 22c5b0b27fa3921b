using System.Numerics;

namespace Varrow.Ui.Tests;

public sealed class ListTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly SceneObject canvas;

    public ListTests()
    {
        canvas = host.World.MakeCanvas();
    }

    public void Dispose() => host.Dispose();

    private sealed class Row : OptimizedScrollItem
    {
        public int Drawn { get; private set; }

        public override void UpdateContent(int pIndex)
        {
            base.UpdateContent(pIndex);
            Drawn++;
        }
    }

    /// <summary>A view 450 high on cells of 100 x 90 with gaps of 10.</summary>
    private OptimizedVerticalScrollView LongList(int perRow)
    {
        var row = new Template("row", item => item.Add<Row>()) { Size = new Vector2(100, 90) };
        return Kit.LongList(canvas, new Spot(0, 0, 400, 450), row, 10, perRow);
    }

    /// <summary>The entries whose cells are at least partly in the view, by where their views stand.</summary>
    private static int[] Seen(OptimizedVerticalScrollView list) =>
    [
        .. from item in list.GetListItem()
           where item.Object.IsActive
           let view = list.scrollView.Viewport
           let at = view.Object.ToLocal(item.Object.Rect!.WorldCenter)
           where at.Y + 45 > view.Min.Y + 1 && at.Y - 45 < view.Max.Y - 1
           orderby item.GetIndex()
           select item.GetIndex(),
    ];

    [Theory]
    [InlineData(0, 1, 0, 0, -1)]
    [InlineData(3, 1, 3, 0, 2)]
    [InlineData(5000, 1, 7, 0, 4)]
    [InlineData(5000, 3, 21, 0, 14)]
    public void Only_what_can_be_seen_has_a_view(int total, int perRow, int views, int first, int last)
    {
        var list = LongList(perRow);
        list.Initialize(total, false);
        host.Frame();
        Assert.Equal(views, list.GetListItem().Count(item => item.Object.IsActive));
        Assert.Equal(Enumerable.Range(first, last - first + 1), Seen(list));
    }

    [Theory]
    [InlineData(1, 41)]
    [InlineData(3, 100)]
    [InlineData(4, 402)]
    public void Every_place_in_view_is_filled_wherever_the_list_stands(int perRow, int total)
    {
        var list = LongList(perRow);
        list.Initialize(total, false);
        host.Frame();
        var length = 100 * ((total + perRow - 1) / perRow);
        for (var step = 0; step <= 97; step++)
        {
            list.scrollView.NormalizedPosition = new Vector2(0, 1 - step / 97f);
            host.Frame();
            var scrolled = (length - 450) * step / 97f;
            var (first, last) = ((int)((scrolled + 1) / 100), (int)((scrolled + 449) / 100));
            // The gaps around the cells belong to none.
            if (scrolled + 1 > first * 100 + 95) first++;
            if (scrolled + 449 < last * 100 + 5) last--;
            var wanted = Enumerable.Range(first * perRow, Math.Min((last + 1) * perRow, total) - first * perRow);
            Assert.Equal(wanted, Seen(list));
        }
        Assert.Equal(total - 1, Seen(list)[^1]);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(20, 20)]
    [InlineData(49, 45)]
    public void An_entry_is_brought_to_the_top_as_far_as_the_list_reaches(int target, int first)
    {
        var list = LongList(1);
        list.Initialize(50, false);
        list.MoveToTargetIndex(target, false);
        Assert.Equal(first, Seen(list)[0]);
        list.MoveToTargetIndex(10, false);
        list.MoveToTargetIndex(target, true);
        host.Run(0.5f);
        Assert.Equal(first, Seen(list)[0]);
    }

    [Theory]
    [InlineData(51, 20)]
    [InlineData(22, 17)]
    public void A_list_that_changes_stays_where_it_is_as_far_as_it_reaches(int total, int first)
    {
        var list = LongList(1);
        list.Initialize(50, false);
        list.MoveToTargetIndex(20, false);
        list.Renew(total);
        Assert.Equal(first, Seen(list)[0]);
    }

    [Fact]
    public void Scrolling_draws_only_new_entries_and_hidden_views_forget_old_ones()
    {
        var list = LongList(1);
        list.Initialize(50, false);
        host.Frame();
        var drawn = list.GetListItem().Cast<Row>().Sum(row => row.Drawn);
        list.MoveToTargetIndex(3, false);
        Assert.Equal(drawn + 2, list.GetListItem().Cast<Row>().Sum(row => row.Drawn));

        list.Initialize(2, false);
        list.RefreshVisible();
        Assert.All(list.GetListItem(), item => Assert.InRange(item.GetIndex(), -1, 1));
    }

    /// <summary>Six cards of 300 with gaps of 20, of which three and a bit are seen.</summary>
    private LeftHorizontalScrollViewSnap Cards(out RectArea content)
    {
        var view = Kit.Area(canvas, new Spot(0, 0, 1000, 400)).Object;
        view.Add<TouchArea>();
        var row = Kit.Area(view, new Spot(0, 0, 1900, 400));
        row.Place(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(1900, 400));
        var cards = Enumerable.Range(0, 6).Select(i =>
        {
            var card = Kit.Area(row.Object, new Spot(0, 0, 300, 400));
            card.Place(new Vector2(0, 0.5f), new Vector2(i * 320, 0), new Vector2(300, 400));
            return card;
        }).ToArray();
        content = row;
        var scroll = view.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = (row, true, false));
        var snap = view.Add<LeftHorizontalScrollViewSnap>(s => s.mScrollView = scroll);
        snap.Init(cards);
        return snap;
    }

    private void Drag(Vector2 way, int frames, int restFrames)
    {
        var from = new Vector2(960, 540);
        host.World.Input.ReportPress(from);
        host.Frame();
        for (var i = 1; i <= frames; i++)
        {
            host.World.Input.ReportMove(from + way * i / frames);
            host.Frame();
        }
        host.Run(restFrames / 60f);
        host.World.Input.ReportRelease(from + way);
        host.Run(2);
    }

    [Theory]
    [InlineData(-120, 200, 0)]      // back to the nearest
    [InlineData(-200, 0, -320)]
    [InlineData(-520, 0, -640)]
    [InlineData(-120, 50, -320)]    // a longer drag turns a page
    [InlineData(-2000, 0, -900)]    // the end of the list
    public void Cards_come_to_rest_at_the_left_edge(float way, float reaction, float rest)
    {
        var snap = Cards(out var content);
        snap.mMinScrollReaction = reaction;
        Drag(new Vector2(way, 0), 30, 30);
        Assert.Equal(rest, content.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void Cards_that_a_press_has_stopped_come_to_rest_too()
    {
        var snap = Cards(out var content);
        snap.ScrollRect.Velocity = new Vector2(-1500, 0);
        host.Run(0.2f);
        Drag(Vector2.Zero, 1, 10);
        Assert.NotEqual(0, content.AnchoredPosition.X);
        Assert.Equal(MathF.Round(content.AnchoredPosition.X / 320) * 320, content.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void One_notch_of_the_wheel_is_one_card()
    {
        Cards(out var content);
        host.World.Input.ReportPointer(new Vector2(960, 540));
        host.World.Input.ReportWheel(-1);
        host.Run(1);
        Assert.Equal(-320, content.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void A_row_without_cards_is_hidden()
    {
        var snap = Cards(out _);
        snap.Init([]);
        Assert.False(snap.Object.IsActive);
    }

    /// <summary>Five pages of 400 in a line.</summary>
    private ScrollRectSnap Pages(ScrollRectSnap.TYPE_ type, int count = 5)
    {
        var isVertical = type == ScrollRectSnap.TYPE_.VERTICAL;
        var view = Kit.Area(canvas, new Spot(0, 0, 400, 400)).Object;
        view.Add<TouchArea>();
        var panel = Kit.Area(view, new Spot(0, 0, 400, 400));
        var pages = Enumerable.Range(0, count).Select(i => Kit.Area(panel.Object, isVertical ? new Spot(0, -400 * i, 400, 400) : new Spot(400 * i, 0, 400, 400))).ToList();
        var marker = Kit.Area(view, new Spot(0, 0, 0, 0));
        view.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = (panel, !isVertical, isVertical));
        var snap = view.Add<ScrollRectSnap>(s => (s.panel, s.centerMin, s.centerMax, s.Type, s.EnableSwip) = (panel, marker, marker, type, true));
        snap.Init(pages, -1);
        return snap;
    }

    [Theory]
    [InlineData(ScrollRectSnap.TYPE_.VERTICAL, 60, 1)]
    [InlineData(ScrollRectSnap.TYPE_.VERTICAL, -60, 0)]
    [InlineData(ScrollRectSnap.TYPE_.VERTICAL, 700, 2)]
    [InlineData(ScrollRectSnap.TYPE_.HORIZONTAL, -60, 1)]
    [InlineData(ScrollRectSnap.TYPE_.HORIZONTAL, 60, 0)]
    public void A_swipe_turns_a_page(ScrollRectSnap.TYPE_ type, float way, int page)
    {
        var snap = Pages(type);
        var told = 0;
        snap.onSnap += to => told = to;
        var isVertical = type == ScrollRectSnap.TYPE_.VERTICAL;
        Drag(isVertical ? new Vector2(0, way) : new Vector2(way, 0), 20, 30);
        Assert.Equal((page, page), (snap.MinButtonNum, told));
        Assert.Equal(isVertical ? new Vector2(0, 400 * page) : new Vector2(-400 * page, 0), snap.panel.AnchoredPosition);
    }

    [Fact]
    public void Pages_turn_by_wheel_and_command_and_stop_at_the_ends()
    {
        var snap = Pages(ScrollRectSnap.TYPE_.VERTICAL);
        host.World.Input.ReportPointer(new Vector2(960, 540));
        host.World.Input.ReportWheel(-1);
        host.Run(1);
        Assert.Equal(1, snap.MinButtonNum);
        snap.Suggest(99, false);
        host.Run(1);
        Assert.Equal((4, 1600), (snap.MinButtonNum, snap.panel.AnchoredPosition.Y));
        snap.clickNext();
        snap.Suggest(0, true);
        Assert.Equal((0, 0), (snap.MinButtonNum, snap.panel.AnchoredPosition.Y));
        snap.clickPre();
        Assert.Equal(0, snap.MinButtonNum);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_list_that_is_seen_whole_does_not_scroll(int count, bool scrolls) =>
        Assert.Equal(scrolls, Pages(ScrollRectSnap.TYPE_.VERTICAL, count).AllowControl);
}
