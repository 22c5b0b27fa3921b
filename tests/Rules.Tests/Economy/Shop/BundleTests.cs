/*
 * Checks when bundles and packs of the shop can be seen and bought, against a clock that the tests
 * set by hand. Some tests build a pack of their own, others take the real ones from the shop of a
 * GameRun. A pack is handed neither clock nor player, so each test opens a GameRun first and the
 * pack finds both through shared state. To play a second visit, a test ends the first GameRun and
 * opens another on the same store and clock.
 */
using System.Globalization;

namespace Varrow.Rules.Tests;

public class BundleTests
{
    /// <summary>
    /// These must stay constants: attribute arguments and the pattern in DailyOf accept nothing
    /// else.
    /// </summary>
    private const int Daily = IDs.VISIBLE_IF_DAILY, Weekly = IDs.VISIBLE_IF_WEEKLY, Monthly = IDs.VISIBLE_IF_MONTHLY, Weekend = IDs.VISIBLE_IF_WEEKEN;

    /// <summary>
    /// Only the attributes differ from one bundle to the next. No price or buying limit is set, so
    /// the answers turn on the visible condition.
    /// </summary>
    private static BundleData Bundle(params (int Id, float Value)[] attributes) => new(0, new PackDefinition
    {
        active = true,
        currencyId = IDs.CURRENCY_GEM,
        Attributes = [.. attributes.Select(a => new AttributeParse { id = a.Id, value = a.Value })],
        rewards = [new PackRewardDefinition { rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_BRICK, rewardAmount = 1 }],
    });

    /// <summary>Hours until the session ends, 0 when there is none, and until the next one begins.</summary>
    [Theory]
    [InlineData(Daily, "2026-03-01 18:00", 6, 6)]
    [InlineData(Weekly, "2026-03-01 18:00", 6, 6)]              // a Sunday
    [InlineData(Weekly, "2026-03-04 00:00", 5 * 24, 5 * 24)]
    [InlineData(Monthly, "2026-02-28 12:00", 12, 12)]
    [InlineData(Weekend, "2026-03-01 18:00", 6, -42)]
    [InlineData(Weekend, "2026-03-03 00:00", 0, 4 * 24)]
    [InlineData(IDs.VISIBLE_IF_EVENT, "2026-03-03 00:00", 0, 300000 / 3600d)]
    public void Sessions_follow_the_calendar(int condition, string now, double end, double next)
    {
        using var game = new GameRun(time: new ManualTime { Utc = At(now) });
        var bundle = Bundle((IDs.ATT_VISIBLE_CONDITION, condition));
        // While a weekend runs, its own start counts as the next one, so the number is negative:
        // on Sunday at 18:00 Saturday's midnight lies 24 + 18 = 42 hours back. The other calendar
        // sessions follow each other without a gap, so there the end and the next start are equal.
        Assert.Equal((end * 3600, next * 3600), (bundle.GetSecondsTillCurSessonEnd(), bundle.GetSecondsTillNextSessonStart()));
        bundle.postLoad();
        Assert.Equal(end > 0, bundle.CanShow());
        // The countdown is 0 while a session runs, so the -42 hours of the weekend do not reach
        // it.
        Assert.Equal(end > 0 ? 0 : next * 3600, bundle.GetNextSessonCountdown());
    }

    /// <summary>Bought at 23:00, whether the player stays or comes back.</summary>
    [Theory]
    [InlineData(0.5, true, false)]
    [InlineData(0.5, false, false)]
    [InlineData(1.01, true, true)]
    [InlineData(11, false, true)]
    [InlineData(60, true, true)]
    [InlineData(60, false, true)]
    public void A_daily_limit_ends_at_midnight(double hours, bool stays, bool canBuyAgain)
    {
        // At reads local time, so the midnight meant here is the player's. From 23:00, half an
        // hour stays within the day, 1.01 hours end about 36 seconds past midnight, and 60 hours
        // skip a whole day.
        var (store, time) = (new MemoryStore(), new ManualTime { Utc = At("2026-03-04 23:00").AddSeconds(0.6) });
        using (var game = new GameRun(store, time))
        {
            var bundle = DailyOf(game);
            game.Data.currencyGroup.addGem(10000);
            // Uses up the limit of this session; the gems added above pay for it, so a null here
            // would not be for want of money.
            for (var more = bundle.baseData.MaxBuySesson; more > 0; more--) Assert.NotNull(bundle.Claim());
            Assert.False(bundle.CanBuyOrUse());
            // Saved with the limit used up, which is what the second run has to load.
            game.Data.saveGame();
            time.Advance(hours * 3600);
            game.Play(5);
            if (stays) Assert.Equal((canBuyAgain, true), (bundle.CanBuyOrUse(), bundle.CanShow()));
        }
        if (stays) return;
        // The same store and clock go into a new run, so the limit has to be lifted on loading or
        // soon after, with no running game having seen midnight.
        using (var game = new GameRun(store, time))
        {
            game.Play(5);
            Assert.Equal(canBuyAgain, DailyOf(game).CanBuyOrUse());
        }
    }

    /// <summary>Days from the first day of a season, and its bundle is sold or not.</summary>
    [Theory]
    [InlineData(-2, false)]
    [InlineData(1, true)]
    public void The_bundle_of_a_season_is_sold_while_it_runs(int day, bool isSold)
    {
        // The first day of the season is read from the sheet in a run of its own, because the
        // clock must be set before the run under test starts with it.
        var time = new ManualTime();
        using (new GameRun())
        {
            var season = ParserUtils.readSheet<SeasonDefinition>("Data/Seasons").First(row => row.eventId == IDs.EVENT_HALLOWEEN);
            time.Utc = new DateTime(2026, season.month, season.day, 12, 0, 0, DateTimeKind.Utc).AddDays(day);
        }
        using var game = new GameRun(time: time);
        ServerManager.Init();
        game.Play(2);
        var deals = game.Data.shopItemGroup.GetEventDeals(IDs.EVENT_HALLOWEEN).OfType<BundleData>().ToList();
        // With plenty of the event's currency, a refusal can only come from the season and not
        // from the price.
        game.Data.currencyGroup.addCurrency(IDs.CURRENCY_HALLOWEEN, 100000);
        Assert.NotEmpty(deals);
        Assert.All(deals, deal => Assert.Equal((isSold, isSold), (deal.CanShow(), deal.CanBuyOrUse())));
        // Sixty days on, the season is over in both rows. Its next start is then most of a year
        // away, and the Christmas bundles have taken over.
        time.Advance(60 * TimeUtils.SECONDS_PER_DAY);
        game.Play(3);
        Assert.All(deals, deal => Assert.Equal((false, true), (deal.CanShow(), deal.GetNextSessonCountdown() > 200 * TimeUtils.SECONDS_PER_DAY)));
        Assert.Contains(game.Data.shopItemGroup.GetEventDeals(IDs.EVENT_CHRISTMAS), deal => deal is BundleData && deal.CanShow());
    }

    [Fact]
    public void What_is_in_stock_asks_for_no_condition()
    {
        using var game = new GameRun();
        // The second number is the stage: 50 is reached but not yet passed, so a condition of 49
        // is met and one of 50 is not.
        game.Mode.CurrentStageData.matchInfo(1, 50, 0);
        var bundles = new[] { 49, 50 }.Select(stage => Bundle((IDs.ATT_VISIBLE_CONDITION, IDs.VISIBLE_IF_PASS_STAGE), (IDs.ATT_VISIBLE_CONDITION_VALUE, stage))).ToList();
        Assert.Equal([true, false], bundles.Select(bundle => bundle.CanBuyOrUse()));
        bundles[1].AddToStock(1);
        Assert.True(bundles[1].CanBuyOrUse());
    }

    [Fact]
    public void A_pack_closes_when_its_skin_is_owned()
    {
        using var game = new GameRun();
        var pack = new NormalPackData(0, new PackDefinition { currencyId = IDs.CURRENCY_GEM, rewards = [new PackRewardDefinition { rewardType = IDs.REWARD_TYPE_HERO_SKIN, rewardId = 11 }] });
        // Stock opens a bundle whose condition is not met, but it does not keep a pack open once
        // the skin in it is owned.
        pack.AddToStock(1);
        Assert.True(pack.CanBuyOrUse());
        game.Data.skinGroup.GetSkin(11, SkinType.HeroSkin)!.Unlock();
        Assert.Equal((false, true), (pack.CanBuyOrUse(), pack.Closed));
    }

    /// <summary>
    /// Searches the shop of the given run, so it has to be called anew for each run: the objects of
    /// an ended run do not show what the next one loaded.
    /// </summary>
    private static BundleData DailyOf(GameRun game)
    {
        var daily = game.Data.shopItemGroup.GetBundles(true).Find(static bundle => bundle.baseData is { VisibleCondition: Daily, MaxBuySesson: > 0 });
        Assert.True(daily != null, "No offer comes anew each day.");
        return daily;
    }

    /// <summary>The player's own clock shows it.</summary>
    private static DateTime At(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal);
}
