/*
 * Checks the tray of power-ups, the purchase panel and the flags of running ones against the data
 * behind them. The constructor fixes durations, unlocks shield and boots and empties the purse of
 * gems, so the tests can expect exact numbers. Open clicks the tray open and returns the button of
 * one power-up; onUseOrPurchase then uses it from stock or leads to the purchase panel. Time
 * passes in game.Run, after which labels and flags are read from the scene. Boots speed up the
 * clock threefold here, which is why many expected times are shorter than the durations.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>The tray of power-ups, the purchase, and the flags of those that run.</summary>
public sealed class PowerUpControlsTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(2, 3);
    private readonly PowerUpData shield, boots;

    /// <summary>
    /// The order counts: Give changes the numbers for power-ups loaded later, so load has to follow
    /// it, and shield and boots are fetched after load. Objects taken before would belong to the
    /// state that was replaced.
    /// </summary>
    public PowerUpControlsTests()
    {
        // A bonus of 200 percent makes the clock run at three times its speed, so 900 seconds in
        // boots are 300 for the player.
        Give(IDs.POWER_UPS_SPEED, IDs.ATT_POWER_UPS_SPEED_BONUS, 200);
        Give(IDs.POWER_UPS_SPEED, IDs.ATT_POWER_UPS_DURATION, 900);
        Give(IDs.POWER_UPS_SHIELD, IDs.ATT_POWER_UPS_DURATION, 30);
        Give(IDs.POWER_UPS_AUTO_TAP, IDs.ATT_POWER_UPS_DURATION, 300);
        game.Mode.load();
        (shield, boots) = (game.Mode.getPowerUpById(IDs.POWER_UPS_SHIELD)!, game.Mode.getPowerUpById(IDs.POWER_UPS_SPEED)!);
        // Auto tap is left locked on purpose, as the test of the badge counts on it.
        foreach (var powerUp in (PowerUpData[])[shield, boots]) game.Data.shopItemGroup.UnlockPowerUp(powerUp.getId());
        // Gems start at zero, so each test that buys adds what it needs and can tell what is left.
        game.Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GEM);
    }

    private static MainPanel Main => MainPanel.instance!;
    /// <summary>
    /// Inactive flags stay out, so an empty list means that no flag is shown, not that the hub
    /// holds none.
    /// </summary>
    private List<PowerUpCooldownFlag> Flags => game.World.Find<PowerUpCooldownHub>()!.Object.FindComponentsInChildren<PowerUpCooldownFlag>().FindAll(static flag => flag.Object.IsActive);

    public void Dispose() => game.Dispose();

    /// <summary>Whatever the sheet says, for all that are loaded from now on.</summary>
    private void Give(int id, int attribute, float value)
    {
        var numbers = game.Mode.getPowerUpById(id)!.baseData.Attributes;
        // Replaces the entry in the list of the base data. The attribute has to be there already:
        // FindIndex would return -1 otherwise, and the assignment would throw.
        numbers[numbers.FindIndex(number => number.id == attribute)] = new AttributeParse { id = attribute, value = value };
    }

    private void AssertFanfare()
    {
        // Looks at the sound changes after one more frame, so it has to be called directly after
        // the press that should cause the fanfare.
        game.Frame(1 / 60f);
        Assert.Contains(game.World.Sounds.Changes.ToArray(), static change => change is { Action: SoundAction.Start, Clip.Id: SoundIDs.SOUND_UI_LEVEL_UP });
    }

    private static int PriceOf(PowerUpData powerUp) => (int)powerUp.baseData.defaultPrice;

    private UsePowerUpButton Open(PowerUpData powerUp)
    {
        UIControlHUD.instance!.BtnPowerUp.Click();
        game.Run(0.3f);
        // The button is found by comparing its data with the given object, so that object must
        // come from the game state now loaded.
        return Main.PowerUpWidget!.Object.FindComponentsInChildren<UsePowerUpButton>().Find(button => button.Data == powerUp)!;
    }

    [Fact]
    public void A_press_uses_one_and_its_flag_stays_as_long_as_it_runs()
    {
        shield.AddToStock(3);
        var button = Open(shield);
        button.onUseOrPurchase();
        button.onUseOrPurchase();
        AssertFanfare();
        game.Run(1);
        // Two of three are used, which leaves 1. Their times add up to 2 * 30 = 60; after a second
        // about 59 remain, and rounding plus the second gives 60 again.
        Assert.Equal((1, 2 * shield.duration), (shield.stockNumber, MathF.Round(shield.SecondsRemain) + 1));
        Assert.Equal(shield, Assert.Single(Flags).data);
        // 90 seconds are more than the 59 that are left, which leaves room for pauses.
        game.Run(3 * shield.duration);      // the pauses between waves do not count
        Assert.Empty(Flags);
    }

    [Fact]
    public void The_button_says_how_many_can_be_used()
    {
        game.Mode.getPowerUpById(IDs.POWER_UPS_AUTO_TAP)!.AddToStock(5);       // still locked
        Assert.Equal("", Read());
        shield.AddToStock(3);
        boots.AddToStock(1);
        // 3 shields and 1 pair of boots make 4; the 5 locked auto taps are not counted.
        Assert.Equal("x4", Read());
        shield.Claim();
        Assert.Equal("x3", Read());

        string Read()
        {
            // The badge gets a moment to follow the stock. With no visible label the result is an
            // empty text, which stands for nothing to use.
            game.Run(0.1f);
            var badge = UIControlHUD.instance!.BtnPowerUp.Object.FindComponentInChildren<WaitingBadge>()!;
            return badge.Object.FindComponentsInChildren<Label>().Find(static label => label.Object.IsActiveInScene)?.Text ?? "";
        }
    }

    /// <summary>A click would use it, so it cannot be asked otherwise.</summary>
    [Fact]
    public void The_mouse_on_one_in_stock_reads_what_it_does()
    {
        shield.AddToStock(1);
        var place = new Mouse(game).PlaceOf(Open(shield).BtnUse);
        // The two readings run from left to right: first with the mouse on the button, then away
        // from it. The text must be there in the first and gone in the second.
        Assert.Equal((true, false), (Reads(place), Reads(Vector2.Zero)));

        bool Reads(Vector2 mouse)
        {
            game.World.Input.ReportPointer(mouse);
            game.Run(0.1f);
            return Main.PowerUpWidget!.Object.FindComponentsInChildren<Label>().Exists(label => label.Object.IsActiveInScene && label.Text.Contains(Captions.Duration(shield.duration)));
        }
    }

    /// <summary>They hurry their own time too.</summary>
    [Fact]
    public void Boots_promise_and_count_what_the_player_s_clock_will_say()
    {
        Open(boots).onUseOrPurchase();
        game.Run(0.3f);
        // The panel has to promise 900 / 3 = 300 seconds, the time that passes for the player
        // while the boots run.
        Assert.Contains(Main.PurchasePowerUpPanel!.Object.FindComponentsInChildren<Label>(), label => label.Text.Contains(Captions.Duration(boots.duration / 3)));

        boots.AddToStock(1);
        boots.Claim();
        AssertTime();
        // Stopped between fights, the boots keep their flag, and a refresh must show the same time
        // and not 900 seconds.
        boots.stopRunning(false);       // until the next fight
        Assert.Single(Flags).Refresh();
        AssertTime();

        // 5m0s are the 300 seconds of the player's clock. Single also demands that there is
        // exactly one flag.
        void AssertTime() => Assert.Equal("5m0s", Assert.Single(Flags).Object.FindComponentInChildren<Label>()!.Text);
    }

    /// <summary>While the player decides, the boots run out.</summary>
    [Theory]
    [InlineData(90, "10 seconds")]
    [InlineData(18, "18 seconds")]
    [InlineData(0, "30 seconds")]
    public void In_boots_the_others_promise_and_count_what_the_player_s_clock_will_say(int bootsLast, string expected)
    {
        game.Data.currencyGroup.addGem(PriceOf(shield));
        // The panel opens with long-lasting boots and the time is cut below, so the promise has to
        // change while the panel is open.
        boots.SecondsRemain = 900;
        Open(shield).onUseOrPurchase();
        game.Run(0.3f);
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        // The shield lasts 30 seconds. With 90 left in boots it runs at triple speed throughout:
        // 30 / 3 = 10. With 18 left, these take 18 / 3 = 6 and the other 12 pass normally, 18 in
        // all. Without boots it is 30. The pause keeps the boots from running down before the text
        // is read.
        boots.SecondsRemain = bootsLast;
        game.Run(1);
        Assert.Contains(Main.PurchasePowerUpPanel!.Object.FindComponentsInChildren<Label>(), label => label.Text.Contains(expected));
        Main.PurchasePowerUpPanel.btnBuy.Click();
        AssertFanfare();
        // The flag writes 10s where the panel writes 10 seconds, so the short unit is spelled out
        // before comparing.
        Assert.Equal(expected, Flags.Find(flag => flag.data == shield)!.Object.FindComponentInChildren<Label>()!.Text.Replace("s", " seconds"));
    }

    /// <summary>
    /// Auto tap lasts 300 seconds. With 180 left in boots, 180 / 3 = 60 and the other 120 make 180,
    /// told in seconds. Without boots it is the full 300, told as 5 minutes.
    /// </summary>
    [Theory]
    [InlineData(180, "180 seconds")]
    [InlineData(0, "5 minutes")]
    public void A_time_that_grows_while_boots_run_out_keeps_its_unit(int bootsLast, string expected)
    {
        var finger = game.Mode.getPowerUpById(IDs.POWER_UPS_AUTO_TAP)!;
        game.Data.shopItemGroup.UnlockPowerUp(finger.getId());
        Open(finger).onUseOrPurchase();
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        boots.SecondsRemain = bootsLast;
        game.Run(1.5f);
        Assert.Contains(Main.PurchasePowerUpPanel!.Object.FindComponentsInChildren<Label>(), label => label.Text.Contains(expected));
    }

    [Fact]
    public void A_shortcut_that_waits_has_a_flag_without_a_time()
    {
        var shortcut = game.Mode.getPowerUpById(IDs.POWER_UPS_SKIP_WAVE)!;
        // With the enemy's tower down there is no wave to skip, so the claimed shortcut has to
        // wait. Its flag is there, but the label with the time is switched off.
        game.Battle!.onTowerDestroy(GameCharacterType.ENEMY);
        shortcut.AddToStock(1);
        shortcut.Unlock(false);
        shortcut.Claim();
        game.Run(0.5f);
        Assert.False(Assert.Single(Flags).Object.FindComponentInChildren<Label>()!.Object.IsActive);
    }

    [Fact]
    public void A_gold_bag_pays_what_it_promises_when_the_wave_has_changed()
    {
        var bag = game.Mode.getPowerUpById(IDs.POWER_UPS_GOLD_BAG)!;
        game.Data.shopItemGroup.UnlockPowerUp(bag.getId());
        game.Data.currencyGroup.addGem(PriceOf(bag));
        Open(bag).onUseOrPurchase();
        game.Run(0.3f);
        // The wave changes between the promise and the purchase, so the panel must have followed
        // it by the time it pays.
        game.Mode.CurrentStageData.matchInfo(1, 20, 0);
        GameManager.instance!.startWave(game.Mode.CurrentStageData, false);
        game.Frame(1 / 60f);

        // Read after the new wave has begun, so that the difference is what came in since the
        // purchase.
        var purse = game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD);
        Main.PurchasePowerUpPanel!.btnBuy.Click();
        GiftManager.instance.Prestige();
        var paid = (game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) - purse).GetKKKString();
        // The space before the amount keeps a longer number that merely ends in the same digits
        // from matching.
        Assert.Contains(Main.PurchasePowerUpPanel.Object.FindComponentsInChildren<Label>(), label => label.Text.Contains($" {paid} gold"));
    }

    [Theory]
    [InlineData(2, 0.15f, 1)]
    [InlineData(8, 0.2f, 1)]
    [InlineData(8, 0.5f, 8)]
    public void Hammering_buys_one_and_two_clicks_a_second_one_each(int clicks, float between, int bought)
    {
        // Enough for the most that any row buys, 8, and for the single purchase at the end.
        game.Data.currencyGroup.addGem(9 * PriceOf(boots));
        Open(boots).onUseOrPurchase();
        game.Run(0.5f);
        var mouse = new Mouse(game);
        for (var click = 0; click < clicks; click++)
        {
            mouse.Click(mouse.PlaceOf(Main.PurchasePowerUpPanel!.btnBuy), 0.1f);
            // The 0.1 seconds given to the click and one mouse step are taken off, so that the
            // clicks follow each other at the interval of the row.
            game.Run(between - 0.1f - Mouse.Step);
        }
        Assert.Equal(bought, boots.totalBuyOfSesson);
        // After hammering, a pause as long as a double click makes the next click count again, so
        // the total goes up by exactly one.
        game.Run(PointerEvents.DoubleClickSeconds);
        mouse.Click(mouse.PlaceOf(Main.PurchasePowerUpPanel!.btnBuy));
        Assert.Equal(bought + 1, boots.totalBuyOfSesson);
    }

    [Fact]
    public void A_loaded_game_has_the_flags_of_its_own_power_ups()
    {
        shield.AddToStock(1);
        shield.Claim();
        game.Data.saveGame();
        game.Mode.load();
        // Prolongs the shield from before loading. The flag must belong to the one that the loaded
        // game returns for the same id.
        shield.AddDuration(1000);
        game.Run(1);
        Assert.Equal(game.Mode.getPowerUpById(shield.getId()), Assert.Single(Flags).data);
    }

    [Fact]
    public void Without_one_it_is_bought_and_works_at_once()
    {
        // One gem less than a second pair costs, so after the first purchase the button must look
        // disabled and another click must buy nothing.
        var rest = PriceOf(boots) - 1;
        game.Data.currencyGroup.addGem(PriceOf(boots) + rest);
        Open(boots).onUseOrPurchase();
        game.Run(0.3f);
        var panel = Main.PurchasePowerUpPanel!;
        Assert.Equal((true, false), (panel.IsShowing, Main.PowerUpWidget!.Object.IsActive));
        panel.btnBuy.Click();
        Assert.Equal((true, rest, false), (boots.IsRunning(), game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), panel.btnBuy.LooksEnabled));
        panel.btnBuy.Click();
        // Bought boots run at once and never stay in stock, and the second click has not been
        // counted.
        Assert.Equal((0, 1), (boots.stockNumber, boots.totalBuyOfSesson));
    }

    /// <summary>In a fight nothing else tells.</summary>
    [Fact]
    public void The_purchase_says_how_many_gems_there_are_or_how_many_are_missing()
    {
        Open(shield).onUseOrPurchase();
        game.Run(0.3f);
        // With no gems, the whole price of 20 is missing. Then 1234587 - 20 = 1234567 remain after
        // buying, and with 5 left 20 - 5 = 15 are missing.
        AssertReads("Gems missing: 20", "0");
        game.Data.currencyGroup.addGem(1234587);
        AssertReads("1234587", "Gems missing");
        Main.PurchasePowerUpPanel!.btnBuy.Click();
        AssertReads("1234567", "Gems missing");
        game.Data.currencyGroup.payGem(1234567 - 5);
        AssertReads("Gems missing: 15", "5");

        void AssertReads(string expected, string gone)
        {
            // Hidden labels are left out, as the panel may keep texts in them that the player does
            // not see.
            var texts = Main.PurchasePowerUpPanel!.Object.FindComponentsInChildren<Label>().Where(static label => label.Object.IsActiveInScene).Select(static label => label.Text).ToList();
            Assert.Contains(expected, texts);
            Assert.DoesNotContain(gone, texts);
        }
    }

    /// <summary>
    /// Up to 90 the time is told in seconds, also where it is a whole minute; 600 / 60 gives 10
    /// minutes.
    /// </summary>
    [Theory]
    [InlineData(30, "30 seconds")]
    [InlineData(60, "60 seconds")]
    [InlineData(90, "90 seconds")]
    [InlineData(600, "10 minutes")]
    public void It_tells_how_long_it_works_as_people_do(float seconds, string words) => Assert.Equal(words, Captions.Duration(seconds));

    [Theory]
    [InlineData(960, 540, false)]       // on the field
    [InlineData(1600, 350, true)]       // on the tray
    public void A_press_beside_the_tray_closes_it(float x, float y, bool stays)
    {
        Open(shield);
        new Mouse(game).Click(new Vector2(x, y));
        Assert.Equal(stays, Main.PowerUpWidget!.Object.IsActive);
    }
}
