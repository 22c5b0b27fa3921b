/*
 * Keeps the player's amounts by currency id in two dictionaries, one of big numbers and one of
 * whole ones, and routes adds, payments and clears to the currency that holds the amount. That
 * currency saves itself and raises a CurrencyChangeEvent. Whole amounts live in the data tree
 * itself, but a big amount is held beside its saved string and has to be read back from it once
 * the tree is loaded or reset. The methods named after holy drops, gems and the like are shortcuts
 * with a fixed id.
 */
using System.Globalization;

namespace Varrow.Rules;

/// <summary>The wallet. Gold, holy drops and dungeon gold are big numbers, everything else counts in whole ones.</summary>
public sealed class CurrencyGroup : DataGroup
{
    private const int ID_EVENT_CURRENCIES = 100;

    private readonly Dictionary<int, BigNumberCurrency> mBigCurrency = [];
    private readonly Dictionary<int, NumberCurrency> mNumberCurrency = [];

    public CurrencyGroup(int id) : base(id)
    {
        // Only the strings join the tree, which lets base.load() and base.resetData() reach them;
        // the BigNumberCurrency objects stay outside it.
        foreach (var big in (int[])[IDs.CURRENCY_GOLD, IDs.CURRENCY_HOLYDROP])
            addData((mBigCurrency[big] = new BigNumberCurrency(big)).mValueString);
        mBigCurrency[IDs.CURRENCY_DUNGEON_GOLD] = new BigNumberCurrency(IDs.CURRENCY_DUNGEON_GOLD);     // lasts for the run only
        foreach (var number in (int[])[IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_FOOD, IDs.CURRENCY_BRICK])
            mNumberCurrency[number] = new NumberCurrency(number, this);
        // Season currencies sit in a group of their own. The loop makes one for each id from
        // CURRENCY_NEW_YEAR to CURRENCY_CHRISTMAS, so an id between the two always becomes a
        // currency of whole numbers.
        var events = addData(new DataGroup(ID_EVENT_CURRENCIES));
        for (var number = IDs.CURRENCY_NEW_YEAR; number <= IDs.CURRENCY_CHRISTMAS; number++)
            mNumberCurrency[number] = new NumberCurrency(number, events);
    }

    public bool IsBigCurrency(int pCurrencyId) => mBigCurrency.ContainsKey(pCurrencyId);

    /// <summary>Whether the wallet has a place for it.</summary>
    public bool Holds(int pCurrencyId) => IsBigCurrency(pCurrencyId) || mNumberCurrency.ContainsKey(pCurrencyId);

    public int food => GetNumberValue(IDs.CURRENCY_FOOD);

    public void addCurrency(int pCurrencyId, BigNumberAlpha pValue) => mBigCurrency.GetValueOrDefault(pCurrencyId)?.addValue(pValue);

    /// <summary>
    /// A whole amount turns into a big number where the currency needs one, so gold can be added
    /// with an int too. An id that the wallet does not hold is passed over silently.
    /// </summary>
    public void addCurrency(int pCurrencyId, int pValue)
    {
        if (mBigCurrency.TryGetValue(pCurrencyId, out var big)) big.addValue(pValue);
        else mNumberCurrency.GetValueOrDefault(pCurrencyId)?.addValue(pValue);
    }

    /// <summary>For big numbers only, like <see cref="Pay(int, BigNumberAlpha)"/>.</summary>
    public bool CanPay(int pCurrencyId, BigNumberAlpha pValue) => mBigCurrency.GetValueOrDefault(pCurrencyId)?.canPay(pValue) ?? false;
    public bool Pay(int pCurrencyId, BigNumberAlpha pValue) => mBigCurrency.GetValueOrDefault(pCurrencyId)?.Pay(pValue) ?? false;

    /// <summary>For whole numbers only. Real money always passes: the store has taken it before.</summary>
    public bool CanPay(int pCurrencyId, int pValue) => isFree(pCurrencyId, pValue) || (mNumberCurrency.GetValueOrDefault(pCurrencyId)?.canPay(pValue) ?? false);
    /// <summary>
    /// An int amount picks this overload even for gold, which is then refused unless the amount is
    /// 0: to pay 5 gold, pass a BigNumberAlpha.
    /// </summary>
    public bool Pay(int pCurrencyId, int pValue) => isFree(pCurrencyId, pValue) || (mNumberCurrency.GetValueOrDefault(pCurrencyId)?.Pay(pValue) ?? false);

    /// <summary>"null" for what the wallet does not hold.</summary>
    public string GetDisplay(int pCurrencyId) =>
        mBigCurrency.TryGetValue(pCurrencyId, out var big) ? big.CurrentValue.GetKKKString() :
        mNumberCurrency.TryGetValue(pCurrencyId, out var number) ? number.CurrentValue.getValue().ToString(CultureInfo.InvariantCulture) : "null";

    /// <summary>
    /// Whole amounts are converted to big numbers here; an id that the wallet does not hold gives
    /// 0.
    /// </summary>
    public BigNumberAlpha GetValue(int pCurrencyId) => mBigCurrency.TryGetValue(pCurrencyId, out var big) ? big.CurrentValue : GetNumberValue(pCurrencyId);

    /// <summary>0 for big numbers.</summary>
    public int GetNumberValue(int pCurrencyId) => mNumberCurrency.GetValueOrDefault(pCurrencyId)?.CurrentValue.getValue() ?? 0;

    /// <summary>
    /// Clearing adds the negative of what is there, so listeners hear of the loss; an amount that
    /// is 0 already raises no event.
    /// </summary>
    public void ClearCurrency(int pCurrencyId)
    {
        if (mBigCurrency.TryGetValue(pCurrencyId, out var big)) big.ClearValue();
        else mNumberCurrency.GetValueOrDefault(pCurrencyId)?.ClearValue();
    }

    public void addHoly(BigNumberAlpha pValue) => addCurrency(IDs.CURRENCY_HOLYDROP, pValue);
    public bool canPayHoly(BigNumberAlpha pValue) => CanPay(IDs.CURRENCY_HOLYDROP, pValue);
    public bool payHoly(BigNumberAlpha pValue) => Pay(IDs.CURRENCY_HOLYDROP, pValue);

    public void addGem(int pValue) => addCurrency(IDs.CURRENCY_GEM, pValue);
    public bool canPayGem(int pValue) => CanPay(IDs.CURRENCY_GEM, pValue);
    public bool payGem(int pValue) => Pay(IDs.CURRENCY_GEM, pValue);

    public void addCrystal(int pValue) => addCurrency(IDs.CURRENCY_CRYSTAL, pValue);
    public bool canPayCrystal(int pValue) => CanPay(IDs.CURRENCY_CRYSTAL, pValue);
    public bool payCrystal(int pValue) => Pay(IDs.CURRENCY_CRYSTAL, pValue);

    public void addBrick(int pValue) => addCurrency(IDs.CURRENCY_BRICK, pValue);
    public bool canPayBrick(int pValue) => CanPay(IDs.CURRENCY_BRICK, pValue);
    public bool payBrick(int pValue) => Pay(IDs.CURRENCY_BRICK, pValue);

    public void addFood(int pValue) => addCurrency(IDs.CURRENCY_FOOD, pValue);
    public bool canPayFood(int pValue) => CanPay(IDs.CURRENCY_FOOD, pValue);
    public bool payFood(int pValue) => Pay(IDs.CURRENCY_FOOD, pValue);

    public override void load()
    {
        // The order matters: the base call fills the saved strings, and only then can the big
        // currencies parse them.
        base.load();
        foreach (var big in mBigCurrency.Values) big.load();
    }

    public override void resetData()
    {
        // As in load(), the strings go first; otherwise the big amounts would be parsed from the
        // old ones.
        base.resetData();
        foreach (var big in mBigCurrency.Values) big.resetData();
    }

    /// <summary>
    /// A price of 0 passes before any lookup, even for an id that the wallet does not hold.
    /// </summary>
    private static bool isFree(int pCurrencyId, int pValue) => pCurrencyId == IDs.CURRENCY_REAL || pValue == 0;
}
