namespace Varrow.Game;

/// <summary>A card of the shop: what is sold, what it costs, and how much of that is missing.</summary>
public abstract class ShopItem : DataView
{
    protected const float Width = 300, Height = 634;
    private const float Head = 63, Lip = 12, ButtonHeight = 88, LineHeight = 26, PulseSeconds = 1;

    private ExtButton? pulsing;

    public BuyButtonTMP BtnBuy { get; private set; } = null!;
    protected Spot ButtonSpot { get; private set; }

    protected CardView Card { get; private set; } = null!;
    protected SceneObject Face => Card.Face.Object;
    protected Label mTxtName => Card.Title;

    /// <summary>Why the item cannot be bought yet; over the button.</summary>
    protected Label mTxtMissing { get; private set; } = null!;

    protected abstract void OnBtnBuy_Pressed();

    /// <summary>The frame, the button, and the line over it. What lies between them and the head is the caller's.</summary>
    protected Column BuildCard(float width, float height)
    {
        var area = new Spot(0, 0, width, height);
        Card = Kit.Card(Object, area, 0, "");
        Card.Button.Enabled = false;
        var places = new Column(area.Inset(new Margins(20, Head + 9, 20, Lip + 14)), 6);
        ButtonSpot = places.Last(ButtonHeight);
        BtnBuy = Kit.PriceButton(Face, ButtonSpot, "", "iconSmallGem", "");
        BtnBuy.Clicked += OnBtnBuy_Pressed;
        mTxtMissing = Kit.Words(Face, places.Last(LineHeight), "", 22, Align.Center);
        return places;
    }

    /// <summary>A button that brings something for nothing draws the eye.</summary>
    protected void Pulse(ExtButton button, bool isOn)
    {
        if (isOn == (pulsing != null)) return;
        if (pulsing != null) LeanFX.instance.Cancel(pulsing);
        pulsing = isOn ? button : null;
        if (isOn) LeanFX.instance.BubbleLightLoop(button.Object, PulseSeconds);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (pulsing.Exists()) Pulse(pulsing!, false);
    }

    /// <summary>On the lower edge of a picture: how many more can be bought, and how many the player has.</summary>
    protected (Label mTxtStoreStock, Label mTxtQuantity) BuildCounts(Spot picture)
    {
        var (side, y) = (picture.Width / 2, picture.Y - picture.Height / 2 + 8);
        return (Kit.Pill(Face, picture.X - side, y, "", icon: "icon_shop", grows: Align.Right), Kit.Pill(Face, picture.X + side, y, "", grows: Align.Left));
    }

    /// <param name="buys">Nothing is shown for a limit of 0.</param>
    protected static void ShowBuysLeft(Label label, (int Left, int Limit) buys) =>
        ShowOnPlate(label, buys.Limit > 0 ? $"{buys.Left}/{buys.Limit}" : "");

    /// <summary>Shown with the plate on which it stands, if there is anything to say.</summary>
    protected static void ShowOnPlate(Label label, string text)
    {
        label.Text = text;
        label.ShowPlate(text.Length > 0);
    }
}
