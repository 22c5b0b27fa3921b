/*
 * Announces a seasonal event with its banner, name and description, and leads to its market. Init
 * keeps the event's id and calls Refresh, and ShowData picks the pictures and texts by that id.
 * The confirm button closes the card and opens the market on its Special tab; a season change
 * closes it if its event is no longer the current one.
 */
namespace Varrow.Game;

/// <summary>A postcard: a seasonal event has begun.</summary>
public sealed class EventNewsPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<EventNewsPopup> Template = new("EventNewsPopup");

    private int mEvent;
    private Image mImgBanner = null!, basket = null!;
    private Label mTxtEventName = null!, mTxtEventDescription = null!;

    protected override bool HasData => mEvent != IDs.EVENT_NONE;

    public void Init(int pEvent)
    {
        mEvent = pEvent;
        Refresh();
    }

    public void BtnConfirm_Pressed()
    {
        Close();
        MainPanel.instance!.ShowEventMarketPanel(EventMarketPanel.ShopTab.Special);
    }

    protected override void Build()
    {
        comesUnasked = true;
        window = Kit.Popup(Object, new Spot(0, -17, 980, 854)).Says(Localization.ID.P_TITLE_EVENT_NEWS);
        var root = window.Object;
        mImgBanner = Kit.Icon(Kit.Picture(root, new Spot(0, 148, 908, 368), 0).Object, Spot.Fill(-6), "");
        mTxtEventName = Kit.Words(root, new Spot(0, -76, 880, 60), "", 52, Align.Center);
        mTxtEventDescription = Kit.Paragraph(root, new Spot(0, -164, 800, 96), "", 29, Align.Center);
        mTxtEventDescription.Tint = KitColors.Secondary;
        var confirm = Kit.PriceButton(root, new Spot(0, -311, 480, 118), "", "icon_event_shop", "", ButtonColor.Gold);
        // A price button is used for its icon and its label only; nothing is paid here.
        confirm.Costs = false;
        confirm.Clicked += BtnConfirm_Pressed;
        answers = [confirm];
        // The icon that would show a currency is kept, so that ShowData can put the event's own
        // shop sign there.
        basket = confirm.imgCurrencyIcon!;
        LocalizedLabel.Put(confirm.txtPrice!, Localization.ID.OPEN);
        Watch<SeasonChangedEvent>(_ => { if (mEvent != ServerManager.GetCurrentEvent()) Close(); });       // the new one's card may be open already
    }

    protected override void ShowData()
    {
        mImgBanner.SetIcon(Kit.FindSprite("event_banner_" + NumberText.Of(mEvent)));
        basket.SetIcon(Kit.FindSprite("icon_event_shop_" + NumberText.Of(mEvent)));
        // Names and descriptions are numbered from event 1, so the id less 1 is the step from the
        // first text.
        mTxtEventName.Text = Localization.Get(Localization.ID.EVENT_NAME_1 + mEvent - 1);
        mTxtEventDescription.Text = Localization.Get(Localization.ID.EVENT_DESCRIPTION_1 + mEvent - 1);
    }
}
