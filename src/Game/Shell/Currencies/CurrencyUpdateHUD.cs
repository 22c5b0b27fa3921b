/*
 * Lends a few plates to whichever currencies change, one currency to a plate. After Init has
 * subscribed, change events reach DisplayChange through OnValueChanged, while GetDisplay brings
 * out a plate with a change of zero. A plate is taken as long as it is active; it switches itself
 * off after sliding out, and the next currency may have it.
 */
namespace Varrow.Game;

/// <summary>Shows changes of the currencies that have no chip in sight.</summary>
public sealed class CurrencyUpdateHUD : Component
{
    private const int Displays = 4;
    private const float Step = 66;

    private readonly CurrencyUpdateDisplay[] mCurrencyUpdateDisplays = new CurrencyUpdateDisplay[Displays];
    private bool mInitialized;

    public static readonly Template<CurrencyUpdateHUD> Template = new("CurrencyUpdates", (item, hud) =>
    {
        item.MakeRect().Stretch();
        for (var i = 0; i < Displays; i++)
        {
            var display = CurrencyUpdateDisplay.Template.Create(item);
            // Tops at 327, 261, 195 and 129: plates 54 high leave gaps of 12.
            new Spot(-882, 327 - Step * i, CurrencyUpdateDisplay.Width, CurrencyUpdateDisplay.Height, Align.TopLeft).ApplyTo(display.Object.Rect!);
            hud.mCurrencyUpdateDisplays[i] = display;
        }
    });

    public void Init()
    {
        if (mInitialized) return;
        mInitialized = true;
        TGame.addListener<CurrencyChangeEvent>(OnValueChanged);
        DisableAutoDisplayUpdate();
    }

    public void DisableAutoDisplayUpdate()
    {
        foreach (var display in mCurrencyUpdateDisplays) display.SetActive(false);
    }

    /// <summary>Null when all are taken by other currencies.</summary>
    public CurrencyUpdateDisplay? DisplayChange(int pCurrencyType, BigNumberAlpha pValueBig)
    {
        var display = FindShown(pCurrencyType);
        if (display == null)
        {
            display = Array.Find(mCurrencyUpdateDisplays, static item => !item.Object.IsActive);
            // Before the change is shown, as the plate's total is read by its currency. A loss may
            // leave the plate inactive, yet it is returned.
            display?.Init(pCurrencyType);
        }
        display?.DisplayChange(pValueBig);
        return display;
    }

    /// <summary>Where something that flies to a currency can land. Gold has its place in the control bar only.</summary>
    public CurrencyUpdateDisplay? GetDisplay(int pCurrencyType) =>
        IsGold(pCurrencyType) ? null : FindShown(pCurrencyType) ?? DisplayChange(pCurrencyType, BigNumberAlpha.Zero);

    /// <summary>
    /// Inactive plates keep their last currency, so both are checked. One still sliding out
    /// matches, and a new change calls it back with its sum.
    /// </summary>
    public CurrencyUpdateDisplay? FindShown(int currency) => Array.Find(mCurrencyUpdateDisplays, item => item.Object.IsActive && item.currencyType == currency);

    private void OnValueChanged(CurrencyChangeEvent e)
    {
        // Without a control bar no chip is found, so the plate shows the change.
        if (IsGold(e.currencyId) || UIControlHUD.instance?.FindShownCurrency(e.currencyId) != null) return;
        DisplayChange(e.currencyId, e.additionalValueBig ?? new BigNumberAlpha(e.additionalValue));
    }

    private static bool IsGold(int currency) => currency is IDs.CURRENCY_GOLD or IDs.CURRENCY_DUNGEON_GOLD;
}
