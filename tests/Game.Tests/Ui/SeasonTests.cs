/*
 * Lets the clock run from one season into the next and checks the news popup, the market and the
 * currency display. The constructor takes both seasons from the game's own sheet and starts a game
 * one minute before the first one ends. Pass then moves the clock by untilNext to enter the second
 * season, or by next to outlast it. One test restarts the game on the same save and clock, which
 * is why the field game can be replaced.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>The game stays open while one season follows the other, from the last minute of the first one on.</summary>
public sealed class SeasonTests : IDisposable
{
    private readonly TimeSpan untilNext, next;
    private Playthrough game;

    public SeasonTests()
    {
        Dictionary<int, SeasonDefinition> seasons;
        // The sheet is read inside a short run of its own, because the start time of the real one
        // depends on the dates in it.
        using (new GameRun()) seasons = ParserUtils.readSheet<SeasonDefinition>("Data/Seasons").ToDictionary(static row => row.eventId);
        var (christmas, newYear) = (seasons[IDs.EVENT_CHRISTMAS], seasons[IDs.EVENT_NEW_YEAR]);
        var now = new DateTime(2026, christmas.month, christmas.day, 0, 0, 0, DateTimeKind.Local).AddDays(christmas.days).AddMinutes(-1);
        // A season in an earlier month than the first belongs to the following year.
        var begin = new DateTime(newYear.month < christmas.month ? 2027 : 2026, newYear.month, newYear.day, 0, 0, 0, DateTimeKind.Local);
        (untilNext, next) = ((begin > now ? begin - now : TimeSpan.Zero) + TimeSpan.FromMinutes(2), TimeSpan.FromDays(newYear.days));
        game = RealGame.Begin(time: new ManualTime { Utc = now.ToUniversalTime() });
    }

    private static MainPanel Main => MainPanel.instance!;
    private static UIControlHUD Bar => UIControlHUD.instance!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Advance only moves the clock; the three seconds of play afterwards let the game notice the
    /// new date.
    /// </summary>
    private void Pass(TimeSpan time)
    {
        game.Time.Advance(time.TotalSeconds);
        game.Run(3);
    }

    [Fact]
    public void The_next_season_is_announced_to_whoever_has_read_of_the_last()
    {
        game.Data.UnlockFeature(IDs.FEATURE_SHOP);
        Main.ShowHomeUI();
        game.Run(3);
        Main.TopPanel!.Close();
        game.Run(2);
        Pass(untilNext);
        Assert.IsType<EventNewsPopup>(Main.TopPanel);
    }

    [Fact]
    public void Whoever_has_taken_the_gift_of_the_day_has_heard_of_the_season()
    {
        game.Data.UnlockFeature(IDs.FEATURE_DAILY_GIFT);
        game.Data.UnlockFeature(IDs.FEATURE_SHOP);
        Pass(untilNext);
        Assert.True(IsToldAtNextStart());
        // Claiming today's gift silences the news at the next start. Once the day is over, by a
        // minute here, a new gift waits and the news is told again.
        game.Data.checkinGroup.ClaimTodayReward();
        Assert.False(IsToldAtNextStart());
        game.Time.Advance(game.Data.checkinGroup.GetRemainSecondsOfDay() + 60);
        Assert.True(IsToldAtNextStart());

        bool IsToldAtNextStart()
        {
            // The old game is closed first, then its store and clock are handed on. An open gift
            // panel would cover the news, so it is closed before looking.
            game.Dispose();
            game = RealGame.Begin(game.Store, time: game.Time);
            game.Run(3);
            if (Main.TopPanel is DailyCheckinPanel gift) gift.Close();
            game.Run(3);
            return Main.TopPanel is EventNewsPopup;
        }
    }

    [Fact]
    public void The_next_season_takes_the_place_of_the_last_and_an_ended_one_sells_nothing()
    {
        game.Data.UnlockFeature(IDs.FEATURE_SHOP);
        // Both purses are filled, so a disabled button below points to the season and not to an
        // empty purse.
        foreach (var season in new[] { IDs.CURRENCY_CHRISTMAS, IDs.CURRENCY_NEW_YEAR }) game.Data.currencyGroup.addCurrency(season, 10000);
        Main.ShowHomeUI();
        game.Run(3);
        Assert.IsType<EventNewsPopup>(Main.TopPanel).BtnConfirm_Pressed();
        game.Run(1);
        var basket = Main.EventMarketPanel!.Object.FindComponentInChildren<ShopItemBundle>()!;
        Assert.Equal((true, true), (basket.BtnBuy.enabledExt, Bar.GetCurrencyHUD(IDs.CURRENCY_CHRISTMAS) != null));

        Pass(untilNext);
        // The market was left open across the change: its old basket stops selling while the bar
        // already shows the new currency. Confirming the news makes the same basket sell again.
        Assert.Equal((false, true), (basket.BtnBuy.enabledExt, Bar.GetCurrencyHUD(IDs.CURRENCY_NEW_YEAR) != null));
        game.Run(2);
        Assert.IsType<EventNewsPopup>(Main.TopPanel).BtnConfirm_Pressed();
        game.Run(1);
        Assert.True(basket.BtnBuy.enabledExt, "The new season sells nothing. Does it begin before the last one has ended?");

        Main.EventMarketPanel.Close();
        Pass(next);
        Main.PopAllPanel();
        game.Run(1);
        Assert.Null(Bar.GetCurrencyHUD(IDs.CURRENCY_NEW_YEAR));
        var screen = Main.TopPanel;
        // With no season running, the request must leave the top panel as it was.
        Main.ShowEventMarketPanel(EventMarketPanel.ShopTab.Special);
        Assert.Equal(screen, Main.TopPanel);
    }
}
