using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>The game stays open while one season follows the other.</summary>
public sealed class SeasonTests : IDisposable
{
    private readonly Playthrough game = RealGame.Begin(time: new ManualTime { Utc = new DateTime(2026, 12, 27, 23, 59, 0, DateTimeKind.Local).ToUniversalTime() });

    private static MainPanel Main => MainPanel.instance!;
    private static UIControlHUD Bar => UIControlHUD.instance!;

    public void Dispose() => game.Dispose();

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
        Pass(TimeSpan.FromMinutes(2));
        Assert.IsType<EventNewsPopup>(Main.TopPanel);
    }

    [Fact]
    public void The_next_season_takes_the_place_of_the_last_and_an_ended_one_sells_nothing()
    {
        game.Data.UnlockFeature(IDs.FEATURE_SHOP);
        foreach (var season in new[] { IDs.CURRENCY_CHRISTMAS, IDs.CURRENCY_NEW_YEAR }) game.Data.currencyGroup.addCurrency(season, 10000);
        Main.ShowHomeUI();
        game.Run(3);
        Assert.IsType<EventNewsPopup>(Main.TopPanel).BtnConfirm_Pressed();
        game.Run(1);
        var basket = Main.EventMarketPanel!.Object.FindComponentInChildren<ShopItemBundle>()!;
        Assert.Equal((true, true), (basket.BtnBuy.enabledExt, Bar.GetCurrencyHUD(IDs.CURRENCY_CHRISTMAS) != null));

        Pass(TimeSpan.FromMinutes(2));
        Assert.Equal((false, true), (basket.BtnBuy.enabledExt, Bar.GetCurrencyHUD(IDs.CURRENCY_NEW_YEAR) != null));
        game.Run(2);
        Assert.IsType<EventNewsPopup>(Main.TopPanel).BtnConfirm_Pressed();
        game.Run(1);
        Assert.True(basket.BtnBuy.enabledExt);

        Main.EventMarketPanel.Close();
        Pass(TimeSpan.FromDays(12));
        Main.PopAllPanel();
        game.Run(1);
        Assert.Null(Bar.GetCurrencyHUD(IDs.CURRENCY_NEW_YEAR));
        var screen = Main.TopPanel;
        Main.ShowEventMarketPanel(EventMarketPanel.ShopTab.Special);
        Assert.Equal(screen, Main.TopPanel);
    }
}
