/*
 * Shows the current flash deals, the time until they change and the button that pays for new ones.
 * ShowData draws all of it, while the timer redraws only the countdown each second. New deals lead
 * to Refresh by two ways: the shop's event, heard while the shelf is enabled, and a successful
 * press of the button.
 */
namespace Varrow.Game;

/// <summary>The deals of the moment, the time until others come, and the button that brings them at once.</summary>
public sealed class FlashShelf : DataView
{
    private const float Width = 1604;

    private Rows<ShopItemFlash> deals = null!;
    private Label mTxtCountdownFlash = null!;
    private BuyButtonTMP mBtnRefreshFlash = null!;

    /// <summary>In a window of its own: the time stands above the deals.</summary>
    public bool IsAlone { get; set; }

    private static ShopItemGroup Shop => GameData.getInstance().shopItemGroup;

    protected override void Build()
    {
        // IsAlone decides the layout only here, so changing it after Build would move nothing and
        // alter only the countdown's caption.
        deals = Kit.Cards(Object, new Spot(0, IsAlone ? 11 : -4, Width, ShopItemFlash.LowHeight), ShopItemFlash.Template);
        var places = new Row(new Spot(0, -350, Width, 104), 20);
        mBtnRefreshFlash = Captions.PriceButton(Object, IsAlone ? new Spot(0, -362, 460, 104) : places.Last(430), Localization.ID.NEW_DEALS, "iconBigGem");
        mBtnRefreshFlash.RestSeconds = PointerEvents.DoubleClickSeconds;        // nobody has seen yet what the first click brought
        mBtnRefreshFlash.Clicked += BtnRefreshFlash_Pressed;
        // Within the shop the clock takes what the button has left of the strip, so the button has
        // to be placed first.
        mTxtCountdownFlash = IsAlone ? Kit.Clock(Object, new Spot(-650, 350, 320, 64), 44) : Kit.Clock(Object, places.Rest, 38, hasPlate: true);
        Watch<CurrencyChangeEvent>();
        Watch<ItemChangedEvent>();
        Watch<EquipmentArchivedEvent>();
        EverySecond(ShowTime);
    }

    protected override void ShowData()
    {
        ShowTime();
        deals.Show(Shop.GetFlashPacks(true), (view, pack, _) => view.Init(pack));
        mBtnRefreshFlash.SetPrice(NumberText.Of(ShopItemGroup.GetRefreshFlashCost()), ShopItemGroup.CanRefreshFlash());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Shop.onStartNewFlashDeals += Refresh;
    }

    protected override void OnDisable()
    {
        // Pairs with OnEnable: without it a hidden shelf would still be refreshed, and each new
        // showing would add one more call.
        Shop.onStartNewFlashDeals -= Refresh;
        base.OnDisable();
    }

    private void ShowTime() =>
        mTxtCountdownFlash.Text = (IsAlone ? "" : Localization.Get(Localization.ID.TIME_LEFT) + ": ") + Captions.Time((long)Shop.GetFlashRemainDuration());

    private void BtnRefreshFlash_Pressed()
    {
        // Redraws only if the shop did bring new deals; a refused refresh leaves the shelf as it
        // is.
        if (Shop.RefreshFlashDeals()) Refresh();
    }
}
