/*
 * Sells one power-up for its currency and claims it in the same press. setData keeps the button,
 * not its data, so each refresh reads whatever PowerUpData that button holds at the time. Build
 * creates the views once and registers the events and the timer that redraw them, and ShowData
 * fills them. A click runs the other way: buy, claim, redraw, or open the gem tab of the shop.
 */
namespace Varrow.Game;

/// <summary>Sells one power-up, which works at once.</summary>
public sealed class PurchasePowerUpPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<PurchasePowerUpPanel> Template = new("PurchasePowerUpPanel");

    private Image icon = null!;
    private Label tName = null!, tDescription = null!, tStockQuantity = null!, txtMissing = null!;
    private ChipView purse = null!;
    private UsePowerUpButton? mUsePowerUpButton;

    public BuyButtonTMP btnBuy { get; private set; } = null!;

    /// <summary>
    /// PowerUp dereferences the button and its data unchecked, so it may be read only while this is
    /// true.
    /// </summary>
    protected override bool HasData => mUsePowerUpButton?.Data != null;

    private PowerUpData PowerUp => mUsePowerUpButton!.Data!;

    public void setData(UsePowerUpButton pButton)
    {
        mUsePowerUpButton = pButton;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -8, 820, 656)).Says(Localization.ID.P_TITLE_USE_POWERUP);
        var root = window.Object;
        var places = new Column(window.Content.Inset(8, 12), 22);
        // Last takes space from the bottom up: first the button, then the stock line. What is left
        // in Rest goes to the picture and the words, so the order of these calls is the layout.
        btnBuy = Captions.PriceButton(root, places.Last(118) with { Width = 500 }, Localization.ID.BUY, "iconBigGem");
        btnBuy.Clicked += onBtnBuyClick;
        var line = places.Last(58);
        var stock = Kit.Stat(root, line, 1, "icon_shop", textShare: 0.55f);
        (tStockQuantity, txtMissing) = (stock.Text, stock.Value);
        (txtMissing.Size, txtMissing.Tint) = (tStockQuantity.Size, KitColors.Secondary);
        purse = Kit.Chip(root, new Row(line.Inset(7, 7)).Last(186), "", "");
        var head = new Row(places.Rest, 30);
        icon = Kit.Icon(Kit.Picture(root, head.Next(270), 3).Object, new Spot(0, 0, 220, 220), "");
        var words = new Column(head.Rest.Inset(0, 8), 12);
        tName = Kit.Words(root, words.Next(54), "", 42);
        tDescription = Kit.Paragraph(root, words.Rest, "", 30);
        // The fight goes on behind it, and with it the worth of a wave and the time of the boots.
        Watch<WaveChangeEvent>();
        EverySecond(Refresh);
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == mUsePowerUpButton?.Data?.baseData.currencyId) Refresh(); });
    }

    protected override void ShowData()
    {
        var most = PowerUp.GetMaxBuyPerSesson();
        var (currency, price) = (PowerUp.baseData.currencyId, PowerUp.baseData.defaultPrice);
        var coin = GeneralSetting.instance.GetCurrencyIcon(currency, true);
        icon.SetIcon(GeneralSetting.instance.GetPowerUpIcon(PowerUp.getId()));
        tName.Text = PowerUp.GetName();
        tDescription.Text = PowerUpWords.Describe(PowerUp);
        // A limit of zero or less means no limit. With a limit of 5 and 2 bought, the text gets 3.
        tStockQuantity.Text = most > 0 ? Utils.formatString(Localization.Get(Localization.IN_STOCK), most - PowerUp.totalBuyOfSesson) : Localization.Get(Localization.NO_LIMIT);
        btnBuy.SetPrice(NumberText.Of(price), true, coin);
        txtMissing.Text = PowerUp.IsMaxBuy() ? "" : PriceTag.Missing(currency, (int)price);
        purse.Icon.SetIcon(coin);
        purse.Value.Text = GameData.getInstance().currencyGroup.GetDisplay(currency);
        // The purse gives way whenever the line has a missing amount to tell.
        purse.SetActive(txtMissing.Text.Length == 0);
        // This changes only the look. A press still has to arrive when the player cannot pay,
        // because the handler then opens the shop.
        btnBuy.LooksEnabled = !PowerUp.IsMaxBuy() && PowerUp.IsEnoughGemToPay();
    }

    /// <summary>Who cannot pay is led to the gems.</summary>
    private void onBtnBuyClick()
    {
        // Claim may follow only a purchase that succeeded. When the purchase limit is reached,
        // neither branch runs and the press does nothing.
        if (PowerUp.PurchaseNow())
        {
            PowerUp.Claim();
            SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
            KitMotion.Jump(icon.Object);
            Refresh();
        }
        else if (!PowerUp.IsMaxBuy() && !PowerUp.IsEnoughGemToPay()) MainPanel.instance!.ShowShopPanel(ShopPanel.ShopTab.Gem);
    }
}
