/*
 * Builds the shop window with its four tabs and keeps the cards in them up to date. Build makes
 * the tabs first, since the card rows and the flash shelf are placed in their contents, and then
 * watches currency, item and day events. ShowData refills the gem count and the three rows from
 * the shop's item group. A check each second also asks for a refresh when the list of bundles has
 * changed without such an event. Opening a chest claims its rewards here and hands them to the
 * popup that replaces this panel.
 */
namespace Varrow.Game;

/// <summary>Everything that gems and patience buy. What is free comes first.</summary>
public sealed partial class ShopPanel : HostPanel
{
    /// <summary>
    /// The values serve as indexes into mTabs, so their order must match the captions in Build:
    /// Flash is 3 and finds the tab made fourth, with "icon_flash".
    /// </summary>
    public enum ShopTab { Bundle, Chest, Gem, Flash }

    public static readonly PanelTemplate<ShopPanel> Template = new("ShopPanel");

    private static readonly Spot Shelf = new(0, -61, 1604, 634);

    private TabView[] mTabs = null!;
    private CurrencyShow mGemShow = null!;
    private Rows<ShopItemBundle> bundles = null!;
    /// <summary>
    /// The list last put on the shelf, kept so that the check each second has something to compare
    /// with.
    /// </summary>
    private List<BundleData> shownBundles = [];
    private Rows<ShopItemChest> chests = null!;
    private Rows<ShopItemNormalPack> packs = null!;

    /// <summary>
    /// FindIndex gives -1 while no tab is on, and the cast then yields a value that the enum does
    /// not name.
    /// </summary>
    public ShopTab CurrentTab => (ShopTab)Array.FindIndex(mTabs, tab => tab.Tab.IsOn);
    public Tab TabChest => mTabs[(int)ShopTab.Chest].Tab;
    public ShopItemAds ShopItemAds { get; private set; } = null!;
    public ChestOpenPopup? ChestOpenPopup => GetCachedPanel(Game.ChestOpenPopup.Template);

    private static ShopItemGroup ShopItemGroup => GameData.getInstance().shopItemGroup;

    /// <summary>What is sold out comes last.</summary>
    private static List<BundleData> Bundles => [.. ShopItemGroup.GetBundles(true).OrderBy(static bundle => bundle.IsSoldOut)];

    /// <summary>Whoever asks for nothing special sees the chests.</summary>
    public void SetInitialTab(ShopTab pStoreTab) => SwitchTo(pStoreTab == ShopTab.Bundle ? ShopTab.Chest : pStoreTab);
    public void SwitchTo(ShopTab pTab) => mTabs[(int)pTab].Tab.IsOn = true;

    /// <summary>The first that is free now and then; null when there is none.</summary>
    public ShopItemChest? GetFreeChest() => chests.Shown.FirstOrDefault(item => item.Data!.HasFreeTimeCountdown());

    public void ShowChestDetailPopup(ChestData pChestData) => ReplacePanel(Game.ChestInfoPopup.Template).Init(pChestData);

    /// <summary>Opens one that is free, in stock or can be paid.</summary>
    public void OpenChest(ChestData pChestData)
    {
        // The check comes before Claim, so nothing is claimed that cannot be paid or used; when
        // Claim returns null, no popup opens.
        if (pChestData.CanBuyOrUse() && pChestData.Claim() is { } rewards) ShowChestOpenPopup(rewards, pChestData.baseData.type);
    }

    public void ShowChestOpenPopup(List<RewardInfo> pRewards, int pChestType)
    {
        ReplacePanel(Game.ChestOpenPopup.Template).Init(pRewards, pChestType);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_OPEN_CHEST, false);
    }

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_SHOP);
        var root = window.Object;
        mGemShow = CurrencyShow.Create(root, window.Chip());
        Kit.Page(root, window.Page);
        mTabs = Captions.Tabs(root, window.Page, ("icon_bundle", Localization.ID.SHOP_TAB_1), ("icon_chest", Localization.ID.SHOP_TAB_2),
            ("iconBigGem", Localization.ID.SHOP_TAB_3), ("icon_flash", Localization.ID.SHOP_TAB_4));

        bundles = Kit.Cards(On(ShopTab.Bundle), Shelf, ShopItemBundle.Template);
        chests = Kit.Cards(On(ShopTab.Chest), Shelf, ShopItemChest.Template);
        packs = Kit.Cards(On(ShopTab.Gem), Shelf, ShopItemNormalPack.Template);
        // The card for the ads goes into the content of the pack list, so packs must exist before
        // it.
        ShopItemAds = ShopItemAds.Template.Create(packs.List.Content!.Object);
        ShopItemAds.SetActive(true);
        Kit.Part<FlashShelf>(On(ShopTab.Flash));
        BuildFlashTeaser(root);
        SwitchTo(ShopTab.Chest);

        Watch<CurrencyChangeEvent>();
        Watch<ItemChangedEvent>();
        Watch<StartNewDayEvent>();
        // Compares members and order. When A of [A, B] sells out, Bundles becomes [B, A] and the
        // shelf is renewed; while nothing changes, the cards are left alone.
        EverySecond(() => { if (!Bundles.SequenceEqual(shownBundles)) Refresh(); });
    }

    protected override void ShowData()
    {
        mGemShow.Init(IDs.CURRENCY_GEM);
        shownBundles = Bundles;
        bundles.Show(shownBundles, (view, bundle, _) => view.Init(bundle));
        chests.Show(ShopItemGroup.GetChests(), (view, chest, _) => view.Init(chest));
        packs.Show(ShopItemGroup.GetNormalPacks(true), (view, pack, _) => view.Init(pack));
    }

    /// <summary>How long the flash deals last, beside the other tabs; a click shows them without leaving the tab.</summary>
    private void BuildFlashTeaser(SceneObject root)
    {
        var teaser = Kit.PriceButton(root, new Spot(246, 335, 250, 62), "", "icon_flash", "", ButtonColor.Violet);
        teaser.Costs = false;
        teaser.Clicked += () => MainPanel.instance!.ShowFlashMarketPanel();
        // The teaser is hidden while the flash tab is on, where the deals themselves are seen.
        mTabs[(int)ShopTab.Flash].Tab.Changed += isOn => teaser.SetActive(!isOn);
        EverySecond(() => teaser.txtPrice!.Text = Captions.Time((long)ShopItemGroup.GetFlashRemainDuration()));
    }

    private SceneObject On(ShopTab tab) => mTabs[(int)tab].Contents;
}
