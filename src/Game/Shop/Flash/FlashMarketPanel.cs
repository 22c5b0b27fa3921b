/*
 * Frames a FlashShelf in a window of its own and adds the gem balance; the shelf looks after the
 * deals, the countdown and the refresh button itself.
 */
namespace Varrow.Game;

/// <summary>The flash deals alone, for a quick look from anywhere in the shop.</summary>
public sealed class FlashMarketPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<FlashMarketPanel> Template = new("FlashMarketPanel");

    private CurrencyShow mCurrencyShow = null!;

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_FLASH_SHOP);
        mCurrencyShow = CurrencyShow.Create(window.Object, window.Chip());
        Kit.Field(window.Object, new Spot(0, 11, 1624, 586));
        // The shelf's Build reads IsAlone to choose its places, so it is set while the shelf is
        // being made.
        Kit.Part<FlashShelf>(window.Object, set: shelf => shelf.IsAlone = true);
    }

    protected override void ShowData() => mCurrencyShow.Init(IDs.CURRENCY_GEM);
}
