/*
 * Checks what the control bar shows and offers while the game data below it changes: flying
 * currency, amounts, buttons and marks. The constructor puts a main panel and the bar on one
 * canvas, in battle mode and with the controls displayed; tests about the home screen switch the
 * mode themselves. Marks and badges follow the data with a delay, so a test changes the data,
 * plays a little over a second and only then reads the labels.
 */
using System.Numerics;

namespace Varrow.Game.Tests;

public sealed class ControlBarTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly MainPanel main;
    private readonly UIControlHUD bar;

    public ControlBarTests()
    {
        // Goals that can be claimed from the start are cleared away, so that no mark in the tests
        // comes from them. One goal may be claimable several times in a row, hence the inner loop.
        foreach (var goal in game.Data.challengeGroup.GetAchievements())
            while (goal.CanClaim()) goal.Claim(-1);
        var canvas = game.World.MakeCanvas();
        main = MainPanel.Template.Create(canvas);
        bar = UIControlHUD.Template.Create(canvas);
        bar.Init();
        main.setUIMode(MainPanel.MODE_BATTLE);
        bar.displayControls = true;
    }

    public void Dispose() => game.Dispose();

    private CurrencyUpdateDisplay[] Small => [.. bar.CurrencyUpdateHUD.Object.FindComponentsInChildren<CurrencyUpdateDisplay>().Where(display => display.Object.IsActive)];

    /// <summary>Marks look once a second.</summary>
    private bool IsMarked(Component place)
    {
        // A tenth more than the time between two looks, so that one surely falls into it. Asking
        // for a mark therefore also moves the game on.
        game.Play(1.1f);
        return place.Object.FindComponentsInChildren<Label>().Any(static label => label.Text == "!" && label.Object.IsActiveInScene);
    }

    /// <summary>
    /// Takes the first visible label that has any text, and throws when there is none, which fails
    /// the test.
    /// </summary>
    private static string TextOf(Component part) => part.Object.FindComponentsInChildren<Label>().First(label => label.Object.IsActiveInScene && label.Text.Length > 0).Text;

    [Fact]
    public void Whatever_happens_on_the_way_each_flight_pays_once()
    {
        var paid = new List<string>();
        // Each item notes its own name when it pays, so the list shows both the order and any
        // double payment.
        SceneObject Throw(string name, int currency)
        {
            var item = game.World.Create(name);
            item.Position = new Vector3(3, -2, 0);
            bar.MoveToCurrencyIcon(currency, item, () => paid.Add(name));
            return item;
        }

        Throw("coin", IDs.CURRENCY_GOLD);
        var lost = Throw("lost", IDs.CURRENCY_GOLD);
        var gem = Throw("gem", IDs.CURRENCY_GEM);           // it has no chip here
        game.Play(0.1f);
        // The object vanishes in the middle of its flight. Its payment must neither be lost nor
        // come early, so the list is still empty here and full 0.3 seconds later.
        lost.Destroy();
        Assert.Empty(paid);
        game.Play(0.3f);
        Assert.Equal(["coin", "lost", "gem"], paid);
        // The small display belongs to the gem; gold flies to its chip.
        Assert.Single(Small);
        Assert.True(Vector3.Distance(gem.Position, new Vector3(-8.82f, 3.27f, 0)) < 0.2f);

        bar.displayControls = false;
        // With the controls away there is nothing to fly to, so the payment comes within the call,
        // before any frame is played.
        Throw("hidden", IDs.CURRENCY_GOLD);
        Assert.Equal("hidden", paid[^1]);

        bar.displayControls = true;
        Throw("late", IDs.CURRENCY_GOLD);
        // Closing the game pays what is still in the air. The half second played afterwards shows
        // that the flight does not pay again.
        game.World.Life.ReportClosing();
        Assert.Equal(["coin", "lost", "gem", "hidden", "late"], paid);
        game.Play(0.5f);
        Assert.Equal(5, paid.Count);
    }

    [Fact]
    public void A_change_shows_in_one_place()
    {
        var money = game.Data.currencyGroup;
        money.addCurrency(IDs.CURRENCY_GOLD, 25);
        Assert.Equal("25", TextOf(bar.GetCurrencyHUD(IDs.CURRENCY_GOLD)!));
        money.addCurrency(IDs.CURRENCY_DUNGEON_GOLD, 25);
        // Gold has just changed its chip, and dungeon gold is not announced in the normal mode, so
        // neither opens a small display.
        Assert.Empty(Small);

        money.addCurrency(IDs.CURRENCY_GEM, 9);
        game.Play(2);
        Assert.Equal("+9", TextOf(Small.Single()));
        // The display is still open, so the amounts add up: 9 + 991 = 1000, shown as +1K.
        money.addCurrency(IDs.CURRENCY_GEM, 991);
        game.Play(2.5f);
        Assert.Equal("+1K", TextOf(Small.Single()));
        game.Play(1);
        Assert.Empty(Small);
        // The last display has gone by now, 3.5 seconds after its last change, so the sum starts
        // anew with 5.
        money.addCurrency(IDs.CURRENCY_GEM, 5);
        game.Play(0.5f);
        Assert.Equal("+5", TextOf(Small.Single()));

        game.Play(2.6f);                                    // it is on its way out
        // 3.1 seconds after the last change the display is leaving but not gone. It comes back and
        // keeps its sum: 5 + 5 = 10.
        money.addCurrency(IDs.CURRENCY_GEM, 5);
        game.Play(1);
        Assert.Equal("+10", TextOf(Small.Single()));
    }

    [Theory]
    [InlineData(MainPanel.MODE_BATTLE, IDs.MODE_NORMAL, false, "MenuUpgradePowerUp", IDs.CURRENCY_GOLD)]
    [InlineData(MainPanel.MODE_BATTLE, IDs.MODE_NORMAL, true, "MenuPrestigeUpgradePowerUp", IDs.CURRENCY_GOLD)]
    [InlineData(MainPanel.MODE_BATTLE, IDs.MODE_DUNGEON, true, "MenuUpgradePowerUp", IDs.CURRENCY_DUNGEON_GOLD)]
    [InlineData(MainPanel.MODE_HOME, IDs.MODE_NORMAL, true, "BattleGate", IDs.CURRENCY_GEM)]
    public void It_offers_what_the_player_can_do(int mode, int battle, bool hasPrestige, string offered, int currency)
    {
        var modes = game.Data.gamePlayGroup.GameModeManager;
        modes.CurrentGameMode = modes.getGame(battle)!;
        if (hasPrestige) game.Data.gamePlayGroup.UnlockPrestigeFeature();
        main.setUIMode(mode);
        // Called once mode, battle and prestige are all set, so that the buttons reflect the three
        // together.
        bar.RefreshButtons();
        (string Name, ExtButton Button)[] buttons = [("Menu", bar.BtnMenu), ("Prestige", bar.BtnPrestige), ("Upgrade", bar.BtnUpgrade), ("PowerUp", bar.BtnPowerUp), ("Battle", bar.BtnBattle), ("Shop", bar.BtnShop), ("Gate", bar.BtnBattleGate)];
        // The names of the active buttons are joined in the order of the array. Unlocked prestige
        // thus turns MenuUpgradePowerUp into MenuPrestigeUpgradePowerUp, but not in the dungeon.
        Assert.Equal(offered, string.Concat(buttons.Where(b => b.Button.Object.IsActive).Select(b => b.Name)));
        Assert.NotNull(bar.GetCurrencyHUD(currency));
    }

    [Fact]
    public void Free_gems_are_offered_while_there_are_some_and_when_the_next_have_come()
    {
        // Takes the place of the ads service, so that free gems can be watched for without a real
        // one.
        game.World.SetSingleton<AdsHelper>(new Videos());
        var shop = game.Data.shopItemGroup;
        shop.UnlockFeature();
        main.setUIMode(MainPanel.MODE_HOME);
        bar.displayControls = true;
        Assert.True(IsOffered());
        // Uses up every chance, after which the offer must go.
        for (var shows = 0; shows < Constants.ADS_REWARD_TOTAL_CHANCES; shows++) main.ShowFreeGems();
        main.ShopPanel!.Close();
        game.Play(5);
        Assert.False(IsOffered());
        // The cooldown passes while the game is paused, as it does for a player who is away, so
        // the bar has to find the new chances after coming back.
        game.World.Life.ReportPause(true);
        game.Time.Advance(Constants.ADS_REWARD_COOLDOWN);
        game.World.Life.ReportPause(false);
        game.Play(1.5f);
        Assert.True(IsOffered());

        bool IsOffered() => bar.Object.FindComponentsInChildren<Label>().Any(static label => label.Text == "+10" && label.Object.IsActiveInScene);
    }

    [Fact]
    public void The_mark_on_the_goals_goes_with_the_day_whose_quests_nobody_claimed()
    {
        var goals = game.Data.challengeGroup;
        goals.UnlockDailyQuest();
        var quest = goals.GetActivatedQuests().First(static quest => quest.baseData.type == QuestData.TYPE_NORMAL);
        // Filling the whole need at once makes the quest claimable, which is what the mark stands
        // for.
        quest.AddCount(quest.currentNeed);
        Assert.True(IsMarked(bar.BtnGoals));
        // The new day takes yesterday's quests away unclaimed, so the mark must go although nobody
        // collected anything.
        game.Data.checkinGroup.StartNewDay(false);
        Assert.False(IsMarked(bar.BtnGoals));
    }

    [Fact]
    public void Home_calls_for_full_loads_better_heroes_and_new_drops_but_not_for_builders()
    {
        var (home, purse, king) = (game.Data.buildingGroup, game.Data.currencyGroup, game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!);
        game.Mode.equipKing(king.getId());
        purse.addBrick(100);
        // Makes sure that the tavern really could be upgraded, so that the missing mark below says
        // something about builders and not about a lack of bricks.
        Assert.True(home.tavernData.CanUpgrade());
        Assert.False(IsMarked(bar.BtnMenu));

        home.mineData.RankUp();
        home.mineData.CheckAvailableMiners();
        // A whole day fills the mine; collecting its load then takes the mark away.
        game.Time.Advance(TimeUtils.SECONDS_PER_DAY);
        game.Play(1);                                       // so do miners
        Assert.True(IsMarked(bar.BtnMenu));
        home.mineData.CollectMinedResource(IDs.CURRENCY_CRYSTAL);
        Assert.False(IsMarked(bar.BtnMenu));

        var hero = game.Data.heroesGroup.getUnlockedHeroes()[0];
        // A better hero needs three things here: a tavern of higher rank than his, the crystals
        // and enough cards. The mark is asked for only when all are given.
        home.tavernData.rank = hero.rank + 1;
        purse.addCrystal(hero.GetRankUpCost());
        hero.collectCard(hero.getNextTarget());
        Assert.True(IsMarked(bar.BtnMenu));
        hero.RankUp();
        Assert.False(IsMarked(bar.BtnMenu));

        var slot = game.Data.artifactGroup.GetNormalArtifacts(false)[0];
        home.magicLabData.rank = 1;
        purse.addHoly(slot.GetRollCost());
        game.Mode.CurrentStageData.jumpStage(1);
        // The lab and the holy currency alone do not call. Only after the prestige below does the
        // mark appear, and a finished roll removes it.
        Assert.False(IsMarked(bar.BtnMenu));
        game.Mode.prestigate();
        game.Mode.equipKing(king.getId());
        Assert.True(IsMarked(bar.BtnMenu));
        slot.ApplyRollResult(slot.Roll());
        Assert.False(IsMarked(bar.BtnMenu));
    }

    [Fact]
    public void The_dungeon_calls_with_the_tickets_that_wait()
    {
        main.setUIMode(MainPanel.MODE_HOME);
        // A locked dungeon shows an empty badge, the same as one whose tickets are spent.
        Assert.Equal("", Count());
        game.Data.arenaGroup.UnlockMode(IDs.MODE_DUNGEON);
        Assert.Equal("3", Count());
        game.Data.arenaGroup.PayTicket(IDs.MODE_DUNGEON, 3);
        Assert.Equal("", Count());

        string Count()
        {
            // The badge is brought up to date with a delay like the marks, so it needs the same
            // wait.
            game.Play(1.1f);
            return bar.BtnBattleGate.Object.FindComponentInChildren<WaitingBadge>()!.Object.FindComponentInChildren<Label>()!.Text;
        }
    }

    [Fact]
    public void The_gift_of_the_day_is_marked_until_it_is_taken()
    {
        main.setUIMode(MainPanel.MODE_HOME);
        game.Data.checkinGroup.UnlockFeature();
        bar.RefreshButtons();
        // The whole bar is searched, not one button.
        Assert.True(IsMarked(bar));
        game.Data.checkinGroup.ClaimTodayReward();
        Assert.False(IsMarked(bar));
    }

    [Fact]
    public void New_gear_is_shown_three_at_a_time()
    {
        for (var i = 0; i < 4; i++) bar.ShowOffItem(i, 1, 0);
        game.Play(1);
        // The fourth item waits for a place. After 2.5 seconds the first three have gone and it
        // stands alone.
        Assert.Equal(3, Shown());
        game.Play(1.5f);
        Assert.Equal(1, Shown());

        int Shown() => bar.Object.FindComponentsInChildren<ShowOffNewItem>().Count(item => item.Object.IsActive);
    }
}
