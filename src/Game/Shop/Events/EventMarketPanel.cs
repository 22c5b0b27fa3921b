/*
 * Sells the goods of one seasonal event on two tabs, beside a banner, a story and the time that is
 * left. Init keeps the event's id and calls Refresh; ShowData fetches the event's deals and splits
 * them by tab and by kind. The tabs and the two arrays of rows share one index, the ShopTab value
 * less 1. The countdown is redrawn each second, and a season change closes the panel once its
 * event is over. SetInitialTab needs the tabs that Build makes.
 */
namespace Varrow.Game;

/// <summary>What a seasonal event sells for its own currency, until it ends.</summary>
public sealed class EventMarketPanel : MyVarrowBasePanel
{
    /// <summary>As the sheets number them.</summary>
    public enum ShopTab { Special = 1, GemAndCrystal = 2 }

    public static readonly PanelTemplate<EventMarketPanel> Template = new("EventMarketPanel");

    private const float ShelfWidth = 518;

    private TabView[] mTabs = null!;
    private Image banner = null!;
    private Label story = null!;
    private CurrencyShow mCurrencyShow = null!;
    private Label mTxtCountdown = null!;

    // One list for each tab.
    private Rows<ShopItemBundle>[] mShopItemBundles = null!;
    private Rows<ShopItemNormalPack>[] mShopItemNormalPacks = null!;
    private int mEvent;

    protected override bool HasData => mEvent != IDs.EVENT_NONE;

    public void Init(int pEvent)
    {
        mEvent = pEvent;
        Refresh();
    }

    /// <summary>
    /// ShopTab starts at 1 and the array at 0, so Special picks tab 0 and GemAndCrystal tab 1.
    /// </summary>
    public void SetInitialTab(ShopTab pTab) => mTabs[pTab - ShopTab.Special].Tab.IsOn = true;

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_EVENT_STORE);
        var root = window.Object;
        mCurrencyShow = CurrencyShow.Create(root, window.Chip());
        mTxtCountdown = Kit.Clock(root, new Spot(-204, 332, 340, 54), 28, hasPlate: true);
        Kit.Page(root, window.Page);
        // The tabs must stand in the order of ShopTab, since its values are turned into places in
        // this array.
        mTabs = Captions.Tabs(root, window.Page, ("icon_event_shop", Localization.ID.EVENT_SHOP_TAB_1), ("iconBigGem", Localization.ID.EVENT_SHOP_TAB_2));

        var page = new Row(new Spot(0, -61, 1604, 634), 34);
        var shelf = page.Last(ShelfWidth);
        mShopItemBundles = Array.ConvertAll(mTabs, tab => Kit.Cards(tab.Contents, shelf, ShopItemBundle.Template));
        // The packs are put into the list that the bundles of the same tab use, so both kinds
        // share one shelf.
        mShopItemNormalPacks = Array.ConvertAll(mShopItemBundles, static bundles => new Rows<ShopItemNormalPack>(ShopItemNormalPack.Template, bundles.List));
        var postcard = new Column(page.Rest, 20);
        banner = Kit.Icon(Kit.Picture(root, postcard.Next(434), 0).Object, Spot.Fill(-6), "");
        Kit.Field(root, postcard.Rest);
        var words = new Column(postcard.Rest.Inset(60, 14), 6);
        Kit.Words(root, words.Last(32), "", 26, Align.Center).Says(Localization.ID.EVENT_LEFTOVERS).Tint = KitColors.Secondary;
        story = Kit.Paragraph(root, words.Rest, "", 34, Align.Center);
        Watch<CurrencyChangeEvent>();
        Watch<ItemChangedEvent>();
        Watch<SeasonChangedEvent>(OnSeasonChanged);
        // The timer may tick before Init has set an event.
        EverySecond(() => { if (HasData) ShowTime(); });
    }

    protected override void ShowData()
    {
        ShowTime();
        var deals = GameData.getInstance().shopItemGroup.GetEventDeals(mEvent);
        mCurrencyShow.Init(LogicGeneral.GetRelevantCurrency(mEvent));
        mTabs[0].Icon.SetIcon(Kit.FindSprite("icon_event_shop_" + NumberText.Of(mEvent)));
        banner.SetIcon(Kit.FindSprite("event_banner_" + NumberText.Of(mEvent)));
        // The descriptions follow one another in the order of the event ids: event 1 takes the
        // first, event 3 the one two places on.
        story.Text = Localization.Get(Localization.ID.EVENT_DESCRIPTION_1 + mEvent - 1);
        foreach (var tab in Enum.GetValues<ShopTab>())
        {
            var (place, here) = (tab - ShopTab.Special, deals.FindAll(deal => deal.baseData.tabEvent == (int)tab));
            // OrderBy is stable and puts false before true, so the reversed order holds within
            // each group and sold out bundles go last. A, B and C with B sold out become C, A, B.
            mShopItemBundles[place].Show(here.OfType<BundleData>().Reverse().OrderBy(static bundle => bundle.IsSoldOut), static (view, bundle, _) => view.Init(bundle));
            mShopItemNormalPacks[place].Show(here.OfType<NormalPackData>(), static (view, pack, _) => view.Init(pack));
        }
    }

    /// <summary>An ended season sells nothing any more, also while its market leaves.</summary>
    private void OnSeasonChanged(SeasonChangedEvent e)
    {
        // A season change that leaves this event running needs nothing here.
        if (ServerManager.HasEvent(mEvent)) return;
        Refresh();
        Close();
    }

    /// <summary>Whole days as long as there are some.</summary>
    private void ShowTime()
    {
        // An event that is over counts as 0 seconds, so the clock shows zero and its countdown is
        // not asked for.
        var seconds = ServerManager.HasEvent(mEvent) ? (long)ServerManager.GetCountdownOfEvent(mEvent) : 0;
        // The division drops the remainder: 90000 seconds show as 1 day, while 3600 give 0 days
        // and are shown as a clock.
        var days = seconds / TimeUtils.SECONDS_PER_DAY;
        mTxtCountdown.Text = $"{Localization.Get(Localization.ID.TIME_LEFT)}: {(days > 0 ? Captions.Days(days) : Captions.Clock(seconds))}";
    }
}
