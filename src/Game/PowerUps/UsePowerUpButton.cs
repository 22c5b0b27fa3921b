/*
 * Shows one power-up as a tile and decides what a press on it does. ShowData derives the stock
 * count, the price, the lock cover and the grey look from Data, and it runs again when setData
 * swaps the data or a watched event asks for it. A press claims from stock first; without stock it
 * passes this button to the purchase panel, which reads Data through it.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>One press uses a power-up; when there is none left, it leads to the purchase.</summary>
public sealed class UsePowerUpButton : DataView
{
    public static readonly Vector2 Size = new(118, 138);
    public static readonly ViewTemplate<UsePowerUpButton> Template = new("PowerUp", Size.X, Size.Y);

    private BuyButtonTMP btnUseOrPurchase = null!;
    private Image icon = null!;
    private Label tCurrentQuantity = null!;
    private SceneObject lockHub = null!, priceHub = null!;

    public PowerUpData? Data { get; private set; }
    public ExtButton BtnUse => btnUseOrPurchase;

    protected override bool HasData => Data != null;

    public void setData(PowerUpData pData)
    {
        Data = pData;
        Refresh();
    }

    protected override void Build()
    {
        btnUseOrPurchase = Kit.BareButton<BuyButtonTMP>(Object, Spot.Fill(), ButtonColor.Violet, out var face);
        btnUseOrPurchase.Clicked += onUseOrPurchase;
        icon = Kit.Icon(face, new Spot(0, 14, 88, 88), "");
        tCurrentQuantity = Kit.Text(face, new Spot(0, -42, 98, 32), "", 26, Align.Right);
        btnUseOrPurchase.txtPrice = Kit.PriceField(face, new Spot(0, -42, 96, 34), "iconSmallGem", "");
        // The price field is only the text. Its parent holds text and currency icon together, and
        // the next line relies on the icon being the first child there.
        priceHub = btnUseOrPurchase.txtPrice.Object.Parent!;
        btnUseOrPurchase.imgCurrencyIcon = priceHub.Children[0].Get<Image>();
        lockHub = Kit.LockCover(Object, new Spot(0, 0, Size.X, Size.Y)).Object;
        // The cover has its own button, which leads to the challenge that unlocks this power-up.
        // Data is read at the press, so the handler stays right after setData.
        lockHub.Add<ExtButton>().Clicked += () => MainPanel.instance!.ShowWhatOpens(GameData.getInstance().challengeGroup.FindThatGives(IDs.REWARD_TYPE_UNLOCK_POWERUP, Data!.getId()));
        Watch<ActivePowerUpEvent>();
        Watch<UnlockPowerUpEvent>();
        Watch<ItemChangedEvent>();
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == Data?.baseData.currencyId) Refresh(); });
    }

    protected override void ShowData()
    {
        var data = Data!;
        var (stock, canBuy) = (data.stockNumber, !data.IsMaxBuy());
        lockHub.SetActive(!data.Unlocked);
        icon.SetIcon(GeneralSetting.instance.GetPowerUpIcon(data.getId()));
        tCurrentQuantity.Text = stock > 0 ? "x" + NumberText.Of(stock) : "";
        // Count and price stand in the same place, so the price shows only when the count is
        // empty.
        priceHub.SetActive(stock <= 0 && canBuy && data.Unlocked);
        btnUseOrPurchase.txtPrice!.Text = NumberText.Of(data.baseData.defaultPrice);
        btnUseOrPurchase.imgCurrencyIcon!.SetIcon(GeneralSetting.instance.GetCurrencyIcon(data.baseData.currencyId, false));
        // Stock alone is enough, even when the purchase limit is reached. With no stock, buying
        // must be both allowed and affordable.
        var isReady = stock > 0 || canBuy && data.IsEnoughGemToPay();
        // A locked tile keeps the enabled look, though its icon may be grey.
        btnUseOrPurchase.LooksEnabled = isReady || !data.Unlocked;
        icon.Material = isReady ? null : GeneralSetting.instance.greyMat;
    }

    public void onUseOrPurchase()
    {
        // Missing data and a locked power-up both end here, before anything is claimed or opened.
        if (Data is not { Unlocked: true } data) return;
        if (data.stockNumber > 0)
        {
            data.Claim();
            SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
            KitMotion.Jump(icon.Object);
            return;
        }
        MainPanel.instance!.HidePowerUpWidget();
        MainPanel.instance.showPurchasePowerUpPanel(this);
    }
}
