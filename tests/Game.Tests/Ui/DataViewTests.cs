/*
 * Tests how panels and rows refresh, using a small purse panel built for the purpose. PursePanel
 * watches currency changes and counts its own refreshes and seconds; its ShowData hands the owned
 * currencies to rows, and each CoinRow writes one amount. The tests change the purse, let frames
 * pass and compare those counters. A last test checks the layout helpers that Build uses to place
 * things.
 */
namespace Varrow.Game.Tests;

/// <summary>The shape that all screens have, in a panel with a list and a button.</summary>
public sealed class DataViewTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly PanelStack root;
    private readonly PursePanel purse;

    public DataViewTests()
    {
        root = game.World.MakeCanvas().Add<PanelStack>();
        purse = root.PushPanelToTop(PursePanel.Template);
        // Half a second lets the panel finish opening before a test counts anything.
        game.Play(0.5f);
    }

    public void Dispose() => game.Dispose();

    private sealed class PursePanel : MyVarrowBasePanel
    {
        public static readonly PanelTemplate<PursePanel> Template = new("PursePanel");

        private Rows<CoinRow> rows = null!;
        private ExtButton present = null!;

        public int TimesShown { get; private set; }
        public int Seconds { get; private set; }
        /// <summary>
        /// The amounts in the order of the rows, such as \"2 5\" for two gems and five crystals;
        /// empty without rows.
        /// </summary>
        public string Amounts => string.Join(' ', rows.Shown.Select(row => row.Amount));

        private static CurrencyGroup Purse => GameData.getInstance().currencyGroup;

        public void TakePresent() => present.Click();

        /// <summary>
        /// Places are handed out in order: the button takes 104 from the bottom, and Rest then
        /// gives the list what remains.
        /// </summary>
        protected override void Build()
        {
            window = Kit.Popup(Object, new Spot(0, 0, 800, 700), "PURSE");
            var places = new Column(window.Content.Inset(8, 16), 20);
            present = Kit.Button(window.Object, places.Last(104) with { Width = 400 }, "PRESENT", ButtonColor.Green);
            present.Clicked += () => Purse.addGem(1);
            rows = Kit.Rows(window.Object, places.Rest, CoinRow.Template);
            Watch<CurrencyChangeEvent>();
            EverySecond(() => Seconds++);
        }

        protected override void ShowData()
        {
            TimesShown++;
            // Currencies of which nothing is owned get no row, so an emptied purse shows an empty
            // list.
            int[] owned = [.. new[] { IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL }.Where(id => Purse.GetNumberValue(id) > 0)];
            rows.Show(owned, (row, id, i) => row.setData(id, i));
        }
    }

    private sealed class CoinRow : DataView
    {
        public static readonly ViewTemplate<CoinRow> Template = new("CoinRow", 700, 112);

        private RowView row = null!;
        private Label amount = null!;
        private int id;

        public string Amount => amount.Text;

        /// <summary>
        /// The id must be set before Refresh, because ShowData reads it to fetch the amount.
        /// </summary>
        public void setData(int currency, int index)
        {
            (id, row.Index) = (currency, index);
            Refresh();
        }

        protected override void Build()
        {
            row = Kit.ListRow(Object, Spot.Fill(), 0);
            amount = Kit.Words(row.Object, new Spot(0, 0, 600, 60), "", 30);
        }

        protected override void ShowData() => amount.Text = GameData.getInstance().currencyGroup.GetDisplay(id);
    }

    [Fact]
    public void Watched_events_show_the_data_once_a_frame_and_only_while_the_panel_is_seen()
    {
        var purseGroup = game.Data.currencyGroup;
        purseGroup.ClearCurrency(IDs.CURRENCY_GEM);
        purseGroup.ClearCurrency(IDs.CURRENCY_CRYSTAL);
        game.Play(0.1f);
        Assert.Equal("", purse.Amounts);

        // The count is taken after the purse was emptied and shown, so only the changes below can
        // raise it.
        var before = purse.TimesShown;
        purse.TakePresent();
        purse.TakePresent();
        purseGroup.addCrystal(5);
        game.Play(0.1f);
        // Three changes came before the next frame, two gems and one lot of crystals, yet they
        // cost a single refresh.
        Assert.Equal(("2 5", before + 1), (purse.Amounts, purse.TimesShown));

        purse.Close();
        game.Play(0.5f);
        purseGroup.ClearCurrency(IDs.CURRENCY_GEM);
        game.Play(0.5f);
        // The closed panel ignores the change, so the count stands still.
        Assert.Equal(before + 1, purse.TimesShown);
        root.PushPanelToTop(PursePanel.Template);
        // No frame has passed since the push: showing the panel again refreshes it at once, and
        // the gems are gone.
        Assert.Equal(("5", before + 2), (purse.Amounts, purse.TimesShown));
    }

    [Fact]
    public void Seconds_are_counted_while_the_panel_is_seen_also_when_the_game_stands()
    {
        game.World.Clock.TimeScale = 0;
        game.Play(2);
        // The constructor played 0.5 s and this test 2 s; three counts in 2.5 s mean that the
        // first comes as the panel opens. TimeScale 0 does not hold them up.
        Assert.Equal(3, purse.Seconds);
        purse.Close();
        game.Play(2);
        Assert.Equal(3, purse.Seconds);
    }

    [Fact]
    public void A_column_and_a_row_hand_out_what_their_neighbours_left()
    {
        var area = new Spot(10, 20, 400, 300);
        var column = new Column(area, 10);
        // A spot is given by its centre, with y upwards. The area reaches from 170 down to -130,
        // so 50 from the top are centred at 145 and 60 from the bottom at -100.
        Assert.Equal((new Spot(10, 145, 400, 50), new Spot(10, -100, 400, 60)), (column.Next(50), column.Last(60)));
        // With a space of 10 beside each, 110 down to -60 remain: 170 high, centred at 25.
        Assert.Equal(new Spot(10, 25, 400, 170), column.Rest);
        var row = new Row(column.Rest, 20);
        Assert.Equal(new Spot(-140, 25, 100, 170), row.Next(100));
        // After 100 and a space of 20, the row has 280 left; two shares with 20 between them are
        // 130 wide each.
        Assert.Equal([new Spot(-5, 25, 130, 170), new Spot(145, 25, 130, 170)], row.Share(2));
    }
}
