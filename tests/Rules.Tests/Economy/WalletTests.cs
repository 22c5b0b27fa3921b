/*
 * Checks the player's wallet: what is added and paid, which events tell of it, and how amounts are
 * shown. Currencies come in two kinds, gold as a BigNumberAlpha and gems or event currencies as
 * whole numbers, and calls and events have to use the right one. Real money is a case of its own
 * that holds no balance here.
 */
namespace Varrow.Rules.Tests;

public class WalletTests
{
    [Fact]
    public void Changes_are_told_with_their_sign_and_nothing_is_told_for_nothing()
    {
        using var run = new GameRun();
        var wallet = run.Data.currencyGroup;
        var told = run.Hear<CurrencyChangeEvent>();

        wallet.addCurrency(IDs.CURRENCY_GOLD, 0);
        wallet.addGem(0);
        wallet.addCurrency(IDs.CURRENCY_REAL, 5);
        // A payment that fails for want of gems must be as silent as an amount of zero.
        Assert.False(wallet.payGem(1));
        Assert.Empty(told);

        wallet.addCurrency(IDs.CURRENCY_GOLD, 30);
        Assert.True(wallet.Pay(IDs.CURRENCY_GOLD, new BigNumberAlpha(30)));
        wallet.addCurrency(IDs.CURRENCY_HALLOWEEN, 8);
        wallet.ClearCurrency(IDs.CURRENCY_HALLOWEEN);
        // Gold reports its change in the big value and leaves the whole number at 0; the event
        // currency does the reverse, with null for the big one. Clearing tells the whole balance
        // as a loss, -8.
        Assert.Equal([(0, 0, 30), (0, 0, -30), (10, 8, null), (10, -8, null)],
            told.Select(e => (e.currencyId, e.additionalValue, e.additionalValueBig is { } big ? (int?)big.ToInt() : null)));
    }

    [Fact]
    public void What_the_purse_shows_can_be_paid_and_leaves_nothing_below_zero()
    {
        using var run = new GameRun();
        var wallet = run.Data.currencyGroup;
        wallet.addCurrency(IDs.CURRENCY_GOLD, new BigNumberAlpha(36.6f));
        Assert.Equal("37", wallet.GetDisplay(IDs.CURRENCY_GOLD));
        Assert.False(wallet.Pay(IDs.CURRENCY_GOLD, new BigNumberAlpha(38)));
        // The purse holds 36.6 but shows 37, so 37 must be payable; the missing 0.4 is forgiven
        // and the balance stops at 0.
        Assert.True(wallet.Pay(IDs.CURRENCY_GOLD, new BigNumberAlpha(37)));
        Assert.Equal(0, wallet.GetValue(IDs.CURRENCY_GOLD));

        foreach (var gems in new[] { int.MaxValue, 1 }) wallet.addGem(gems);
        // One gem more than an int can hold leaves the balance at the maximum instead of wrapping
        // round to a negative number.
        Assert.Equal(int.MaxValue, wallet.GetNumberValue(IDs.CURRENCY_GEM));
    }

    [Fact]
    public void Each_currency_is_paid_in_its_own_kind_of_number()
    {
        using var run = new GameRun();
        var wallet = run.Data.currencyGroup;
        foreach (var id in new[] { IDs.CURRENCY_GOLD, IDs.CURRENCY_GEM, IDs.CURRENCY_CHRISTMAS }) wallet.addCurrency(id, 1500);

        Assert.Equal((false, true), (wallet.CanPay(IDs.CURRENCY_GOLD, 10), wallet.CanPay(IDs.CURRENCY_GOLD, new BigNumberAlpha(10))));
        Assert.Equal((true, false), (wallet.CanPay(IDs.CURRENCY_GEM, 10), wallet.CanPay(IDs.CURRENCY_GEM, new BigNumberAlpha(10))));
        // Nothing was added in this currency, yet paying succeeds.
        Assert.True(wallet.Pay(IDs.CURRENCY_REAL, 1000));
        Assert.Equal(["1.5K", "1500", "1500", "null"], new[] { IDs.CURRENCY_GOLD, IDs.CURRENCY_GEM, IDs.CURRENCY_CHRISTMAS, IDs.CURRENCY_REAL }.Select(wallet.GetDisplay));
    }
}
