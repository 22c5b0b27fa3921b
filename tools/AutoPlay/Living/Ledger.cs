using System.Globalization;

namespace Varrow.AutoPlay;

/// <summary>
/// Keeps an account of its own of all that comes in and goes out, and so finds what the purse loses or doubles, also between
/// two starts of the game.
/// </summary>
public sealed class Ledger
{
    private const string Unnamed = "battle";

    /// <summary>Part of an amount by which two sums may differ: big numbers have few digits, and are saved without decimals.</summary>
    private const float Tolerance = 0.001f;

    private static readonly int[] Kept = [IDs.CURRENCY_GOLD, IDs.CURRENCY_GEM, IDs.CURRENCY_HOLYDROP, IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_FOOD, IDs.CURRENCY_BRICK];

    private readonly Dictionary<int, BigNumberAlpha> due = Kept.ToDictionary(id => id, _ => BigNumberAlpha.Zero);

    /// <summary>The most since the last check: what is left of it after a payment is as coarse as it was.</summary>
    private readonly Dictionary<int, BigNumberAlpha> peak = [];
    private readonly Dictionary<(int Currency, string Source, bool IsIncome), double> flows = [];
    private string source = Unnamed;

    private static CurrencyGroup Purse => GameData.getInstance().currencyGroup;

    /// <summary>At each start of the game, before it loads.</summary>
    public void Open() => TGame.addListener<CurrencyChangeEvent>(Note);

    /// <summary>Begins with what somebody has who has played before.</summary>
    public void TakeOver()
    {
        foreach (var id in Kept) due[id] = peak[id] = Purse.GetValue(id);
    }

    /// <summary>Does something that pays or costs, and answers what was given. The purse has to hold just that much more.</summary>
    /// <param name="name">What the flow is called.</param>
    public List<RewardInfo> Receive(string name, Func<List<RewardInfo>?> claim, int priceCurrency = IDs.CURRENCY_REAL, int price = 0)
    {
        var before = Kept.ToDictionary(id => id, Purse.GetNumberValue);
        var given = Book(name, claim) ?? [];
        foreach (var (id, had) in before)
        {
            if (Purse.IsBigCurrency(id)) continue;
            var gain = given.Where(reward => reward.type == IDs.REWARD_TYPE_CURRENCY && reward.id == id).Sum(reward => reward.amount);
            if (id == priceCurrency && given.Count > 0) gain -= price;
            if (Purse.GetNumberValue(id) != had + gain)
                throw new InvalidOperationException($"{name}: the purse held {had} of currency {id}, {gain} came in, and now it holds {Purse.GetNumberValue(id)}.");
        }
        return given;
    }

    public T Book<T>(string name, Func<T> deed)
    {
        var before = source;
        source = name;
        var result = deed();
        source = before;
        return result;
    }

    /// <param name="name">Null: what it is called anyway.</param>
    public void Book(string? name, Action deed) => Book(name ?? source, () =>
    {
        deed();
        return true;
    });

    public void Check(string when)
    {
        foreach (var id in Kept)
        {
            var (has, should) = (Purse.GetValue(id), due[id]);
            var difference = has > should ? has - should : should - has;
            if (difference > BigNumberAlpha.Max(has, peak.GetValueOrDefault(id)) * Tolerance + 1) throw new InvalidOperationException($"{when}: the purse holds {has} of currency {id}, and should hold {should}.");
            due[id] = peak[id] = has;
        }
    }

    /// <summary>What came in so far, or went out.</summary>
    public double Sum(int currency, bool isIncome) => flows.Where(flow => flow.Key.Currency == currency && flow.Key.IsIncome == isIncome).Sum(flow => flow.Value);

    /// <summary>The means of some days, largest first.</summary>
    public string Describe(int currency, int days)
    {
        var parts = flows.Where(flow => flow.Key.Currency == currency && flow.Value / days >= 0.5).OrderByDescending(flow => flow.Value).ToLookup(flow => flow.Key.IsIncome);
        return $"{Join(true)}  |  {Join(false)}";

        string Join(bool isIncome) => string.Join(", ", parts[isIncome].Select(flow => string.Create(CultureInfo.InvariantCulture, $"{flow.Key.Source} {flow.Value / days:#,0}")));
    }

    private void Note(CurrencyChangeEvent e)
    {
        if (!due.TryGetValue(e.currencyId, out var sum)) return;
        var change = e.additionalValueBig ?? e.additionalValue;
        due[e.currencyId] = sum + change;
        peak[e.currencyId] = BigNumberAlpha.Max(peak.GetValueOrDefault(e.currencyId), sum + change);
        if (e.currencyId == IDs.CURRENCY_GOLD) return;
        var key = (e.currencyId, source, change.HasValue());
        flows[key] = flows.GetValueOrDefault(key) + Math.Abs(change.ToLong());
    }
}
