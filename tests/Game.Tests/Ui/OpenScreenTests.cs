/*
 * Opens one screen, lets a series of things happen behind it and checks after each that it shows
 * what a refresh would show. Screens names the ways to open one, and Names turns the keys into the
 * cases of the theory. For each event the test reads the visible words, refreshes each DataView
 * and reads again; a difference means that the screen did not follow the change by itself.
 */
namespace Varrow.Game.Tests;

/// <summary>Whatever comes while a screen is open, it reads as if it had been opened afterwards.</summary>
public class OpenScreenTests
{
    /// <summary>
    /// A new entry is tested without further work, as the cases come from the keys.
    /// </summary>
    private static readonly Dictionary<string, Action<MainPanel>> Screens = new()
    {
        ["tavern"] = static main => main.ShowTavernPanel(),
        ["smithy"] = static main =>
        {
            // The panel has to be shown before its tab can be switched.
            main.ShowBlackSmithPanel();
            main.BlackSmithPanel!.SwitchTab(BlacksmithPanel.BlacksmithTab.Break);
        },
        ["kings"] = static main => main.ShowCastlePanel(),
        ["lab"] = static main => main.ShowMagicRoomPanel(),
        ["goals"] = static main => main.ShowChallengePanel(),
        ["bundles"] = static main =>
        {
            // Opens the shop at another tab first, so the bundles are reached by switching within
            // the open shop.
            main.ShowShopPanel(ShopPanel.ShopTab.Chest);
            main.ShopPanel!.SwitchTo(ShopPanel.ShopTab.Bundle);
        },
        ["chests"] = static main => main.ShowShopPanel(ShopPanel.ShopTab.Chest),
        ["flash deals"] = static main => main.ShowFlashMarketPanel(),
        ["wheels"] = static main => main.ShowCasinoPanel(),
        ["daily gift"] = static main => main.ShowDailyCheckinPanel(),
        ["tickets"] = static main => main.ShowBattleTicketPopup(IDs.MODE_DUNGEON),
        ["upgrade"] = static main => main.showUpgradePanel(),
        ["way home"] = static main => main.showGoHomePanel(),
        ["power-ups"] = static _ => UIControlHUD.instance!.BtnPowerUp.Click(),
        ["end of a floor"] = static main => main.ShowBattleResultPopup(IDs.MODE_DUNGEON, Data.arenaGroup.GetDungeonLevels()[0], 0, false),
    };

    public static TheoryData<string> Names => [.. Screens.Keys];

    private static GameData Data => GameData.getInstance();

    [Theory]
    [MemberData(nameof(Names))]
    public void An_open_screen_shows_what_comes(string name)
    {
        using var game = RealGame.BeginAt(30, 3);
        // Unlocks what the screens and events below rely on, such as the dungeon, its tickets and
        // the power-up.
        Data.shopItemGroup.UnlockPowerUp(IDs.POWER_UPS_SHIELD);
        Data.shopItemGroup.UnlockFeature();
        Data.arenaGroup.UnlockMode(IDs.MODE_DUNGEON);
        Data.buildingGroup.tavernData.rank = 3;
        Data.currencyGroup.addCrystal(5000);
        // Starts without gems and, after the loop below, without tickets, so that their arrival
        // changes what can be afforded. The loop ends when PayTicket finds nothing left to pay
        // with.
        Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GEM);
        while (Data.arenaGroup.PayTicket(IDs.MODE_DUNGEON, 1)) { }
        var first = Data.challengeGroup.GetAchievements()[0];
        first.ManualAddCount(first.GetNextTarget());        // a list of goals opens at the first that can be claimed
        Screens[name](MainPanel.instance!);

        // The events add up: the screen stays open and none is undone, so their order matters.
        // "nothing" comes first and shows whether the screen was right when it opened.
        foreach (var (what, happen) in new (string, Action)[]
        {
            ("nothing", static () => { }),
            ("cards", static () => { foreach (var hero in Data.heroesGroup.mHeroesList.ToList()) hero.collectCard(50); }),
            ("gear", static () => { foreach (var gear in Data.equipmentGroup.GetEquipments()) gear.Add(IDs.RARITY_UNCOMMON, 4); }),
            ("a power-up", static () => Data.shopItemGroup.AddPowerUp(IDs.POWER_UPS_SHIELD, 1)),
            ("a ticket", static () => Data.arenaGroup.AddTicket(IDs.MODE_DUNGEON, 1)),
            ("gems", static () => Data.currencyGroup.addGem(5000)),
            ("a purchase", static () => Data.shopItemGroup.GetBundles(true)[0].Claim()),
            ("a stage", () =>
            {
                // Changing the stage data is not enough: the battle is reset with it so that it
                // takes up stage 35.
                game.Mode.CurrentStageData.jumpStage(35);
                game.Battle!.resetGame(game.Mode.CurrentStageData);
            }),
            ("a day", () => game.Time.Advance(TimeUtils.SECONDS_PER_DAY)),
        })
        {
            happen();
            // Paused after each event, because the one for the stage resets the battle.
            game.Battle!.setGameState(GAME_STATE.PAUSE);
            game.Run(1.5f, 0.1f);       // until all numbers have been counted up
            // Read before the refresh, with no frame in between, so the refresh is all that can
            // make the two lists differ.
            var seen = Read();
            foreach (var view in MainPanel.instance!.Object.FindComponentsInChildren<DataView>()) view.Refresh();
            // The name of the event leads both lists, so a failure tells which one the screen
            // missed.
            Assert.Equal(Read().Prepend(what), seen.Prepend(what));
        }
    }

    /// <summary>All words but those of clocks, which run by the second, and which buttons rest.</summary>
    private static List<string> Read() =>
    [
        .. from part in MainPanel.instance!.Object.FindComponentsInChildren<Component>()
           where part.Object.IsActiveInScene
           select part switch
           {
               // A resting button adds its caption in brackets, such as "(BUY)", so a button that
               // wrongly rests or works is noticed even when no text differs. Text with a colon is
               // taken for a clock and left out, so a mistake in such a text goes unnoticed here.
               Label label => label.Text,
               ExtButton { enabledExt: false } button => $"({button.label?.Text})",
               _ => "",
           } into words
           where words.Length > 0 && !words.Contains(':')
           select words,
    ];
}
