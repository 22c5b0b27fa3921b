/*
 * Offers a refill of tickets for gems in one battle mode. Init sets the mode, which HasData needs
 * above 0, and refreshes. ShowData picks the message under the picture, and that message also
 * decides whether the button can be pressed. A press buys through the arena group and closes the
 * popup.
 */
namespace Varrow.Game;

/// <summary>Sells tickets to whoever has none left.</summary>
public sealed class BattleTicketPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<BattleTicketPopup> Template = new("BattleTicketPopup");

    private Image mImgRewardIcon = null!;
    private Label txtMissing = null!;
    private int mMode;

    public BuyButtonTMP mBtnBuy { get; private set; } = null!;

    protected override bool HasData => mMode > 0;

    public void Init(int pMode)
    {
        mMode = pMode;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -6, 736, 640)).Says(Localization.ID.P_TITLE_BATTLE_TICKET);
        var root = window.Object;
        var places = new Column(window.Content.Inset(8, 8), 10);
        mBtnBuy = Captions.PriceButton(root, places.Last(118) with { Width = 472 }, Localization.ID.BUY, "iconBigGem");
        mBtnBuy.Clicked += OnBtnBuy_Pressed;
        txtMissing = Kit.Words(root, places.Last(36), "", 28, Align.Center);
        txtMissing.Tint = KitColors.Secondary;
        // Read after both calls of Last, so the picture gets just what the button and the message
        // leave free.
        var picture = places.Rest;
        mImgRewardIcon = Kit.Icon(Kit.Picture(root, picture, IDs.RARITY_LEGENDARY).Object, new Spot(0, 0, 300, 240), "");
        // Spots are placed by their centre: 86 from the right edge less half of 130 leaves 21
        // free, and 46 from the bottom less half of 76 leaves 8.
        Kit.Text(root, picture with { X = picture.X + picture.Width / 2 - 86, Y = picture.Y - picture.Height / 2 + 46, Width = 130, Height = 76 }, "x" + NumberText.Of(BattleGroup.TicketsSold), 72);
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_GEM) Refresh(); });
        Watch<TicketChangedEvent>();
    }

    protected override void ShowData()
    {
        var hasNone = GameData.getInstance().arenaGroup.GetTotalTicket(mMode) <= 0;
        mImgRewardIcon.SetIcon(GeneralSetting.instance.GetSpecialTicketIcon(mMode, false));
        txtMissing.Text = hasNone ? PriceTag.Missing(IDs.CURRENCY_GEM, Constants.REFILL_COST) : Localization.Get(Localization.TICKETS_LEFT);
        // An empty message means tickets are out and no gems are missing. While tickets remain,
        // the TICKETS_LEFT text fills the label and so keeps the price from counting as payable.
        mBtnBuy.SetPrice(NumberText.Of(Constants.REFILL_COST), txtMissing.Text.Length == 0);
    }

    /// <summary>It closes whether the gems were enough or not.</summary>
    private void OnBtnBuy_Pressed()
    {
        GameData.getInstance().arenaGroup.BuyTickets(mMode);
        mBtnBuy.enabledExt = false;
        Close();
    }
}
