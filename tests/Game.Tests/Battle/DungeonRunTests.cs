/*
 * Plays dungeon floors through the real interface and checks results, rewards, tickets and the way
 * back to the endless battle. Enter clicks through the gate to the first floor, PlayFloor lets the
 * automatic player fight until the result popup stands, and the tests then press that popup's
 * buttons. Tests that need a certain floor set DungeonData themselves and call startGame, in that
 * order. The game is begun at stage 24 anew for each case and disposed after it.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>Down the dungeon and back, the way a player goes.</summary>
public sealed class DungeonRunTests : IDisposable
{
    private const int Stage = 24;

    private readonly Playthrough game = RealGame.BeginAt(Stage, 3);
    private readonly Player player;

    public DungeonRunTests()
    {
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        player = new Player(game) { TapsPerSecond = 3 };
    }

    private static MainPanel Main => MainPanel.instance!;
    private static BattleResultPopup? Result => Main.BattleResultPopup;
    private BattleGroup Floors => game.Data.arenaGroup;

    /// <summary>
    /// Sums the cards of the whole hero list, so a reward is measured as the difference of two
    /// readings, whichever hero received it.
    /// </summary>
    private int Cards => game.Data.heroesGroup.mHeroesList.Sum(static hero => hero.collected);

    public void Dispose() => game.Dispose();

    private void Enter()
    {
        ShowFloors();
        // Leaves the last floor chosen from an earlier run; entering by the button of the first
        // level must still start the first floor.
        game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!.DungeonData = Floors.GetDungeonLevels()[^1];     // played before
        Main.BattleGatePanel!.BattleModePanel!.GetFirstLevel()!.BtnEnter.Click();
    }

    private void ShowFloors()
    {
        // Each click is given game time before the next, because the following button belongs to a
        // panel that the click has to bring up.
        UIControlHUD.instance!.BtnMenu.Click();
        game.Run(1);
        UIControlHUD.instance.BtnBattleGate.Click();
        game.Run(0.5f);
        Main.BattleGatePanel!.DungeonMode.BtnEnter.Click();
        game.Run(0.5f);
    }

    /// <summary>How many cards of heroes the floor gave at its end; a boss may have left some more.</summary>
    private int PlayFloor()
    {
        const float step = 1 / 30f;
        var before = 0;
        // Allows twice the longest floor time and counts it down frame by frame: were that 60
        // seconds, 120 seconds or 3600 frames would pass before the test fails. The loop ends only
        // once the popup has finished its transition, so its buttons can be clicked.
        for (var left = 2f * Floors.GetDungeonLevels().Max(static floor => floor.baseData.time); Result is not { IsShowing: true, IsTransiting: false }; left -= step)
        {
            Assert.True(left > 0, "The floor does not end.");
            // Read anew before each frame until the popup shows, so cards picked up during the
            // fight fall into the base and only those that come with the result remain in the
            // difference.
            if (Result is not { IsShowing: true }) before = Cards;
            game.Frame(step);
            player.Play(step);
        }
        return Cards - before;
    }

    [Fact]
    public void The_gate_is_not_drawn_below_the_floors_and_comes_back_after_them()
    {
        ShowFloors();
        // The same group is kept for both checks, so it must be hidden by its alpha and then shown
        // again.
        var gate = Main.BattleGatePanel!.window!.Get<CanvasGroup>()!;
        Assert.Equal(0, gate.Alpha);
        Main.BattleGatePanel.BattleModePanel!.Back();
        game.Run(0.5f);
        Assert.Equal(1, gate.Alpha);
    }

    [Fact]
    public void After_the_last_floor_no_next_one_waits()
    {
        foreach (var (floor, isLast) in new[] { (Floors.GetDungeonLevels()[0], false), (Floors.GetDungeonLevels()[^1], true) })
        {
            // The popup is shown directly, without a fight, once for the first floor and once for
            // the last; only for the last must the button to the next floor be inactive.
            Main.ShowBattleResultPopup(IDs.MODE_DUNGEON, floor, 1, false);
            Assert.Equal(isLast, !Result!.mBtnGoToLevel.Object.IsActive);
        }
    }

    [Fact]
    public void Four_floors_are_won_with_heroes_of_rank_1_and_the_endless_battle_is_as_it_was()
    {
        // Taken as plain levels before the dungeon, to be compared after the return.
        var levels = game.Data.heroesGroup.getUnlockedHeroes().ConvertAll(static hero => hero.getLevel());
        var given = 0;
        Enter();
        for (var floor = 0; floor < 4; floor++)
        {
            given += PlayFloor();
            Assert.True(Floors.GetDungeon(floor)!.IsCompleted, $"Floor {floor + 1} is lost with heroes of rank 1.");
            // The last result stays open here, since its home button is needed below.
            if (floor == 3) break;
            // Going on costs a ticket, so one is added for each step and the test does not depend
            // on how many the player began with.
            Floors.AddTicket(IDs.MODE_DUNGEON, 1);
            Result!.mBtnGoToLevel.Click();
            game.Run(1);
        }
        var cards = Cards;
        // The expected number comes from the reward tables of the four floors, counting only rows
        // that give heroes.
        Assert.Equal(Enumerable.Range(0, 4).Sum(floor => Floors.GetDungeon(floor)!.GetRewards(true).Sum(static row => row.rewardType == IDs.REWARD_TYPE_HERO ? row.rewardAmount : 0)), given);
        Result!.mBtnBackHome.Click();
        game.Run(1);
        Assert.True(Main.InHome);
        UIControlHUD.instance!.BtnBattle.Click();
        game.Run(2);
        Assert.Equal((IDs.MODE_NORMAL, Stage, true), (game.Mode.getGameId(), game.Mode.currentStage, game.Battle!.isGameRunning()));
        // Only as many heroes as at the start are compared, so one unlocked on the way and listed
        // after them does not break the check.
        Assert.Equal(levels, game.Data.heroesGroup.getUnlockedHeroes().ConvertAll(static hero => hero.getLevel()).Take(levels.Count));
        // Read after the last floor and again now: the way home must neither pay the cards twice
        // nor take them back.
        Assert.Equal(cards, Cards);
    }

    /// <summary>After a floor whose next one begins at higher levels. The sheet counts them in tens.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_fight_has_the_levels_of_its_floor_and_what_was_bought_and_nothing_lies_over_it(bool isNext)
    {
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        // Starting level 1 becomes 1, 2 becomes 11 and 3 becomes 21.
        var levels = Floors.GetDungeonLevels().ConvertAll(static floor => 10 * (floor.baseData.startingHeroLevel - 1) + 1);
        // Finds the first floor above the opening level and steps back one: with levels 1, 1, 11
        // the index 2 gives floor 1, whose next floor starts higher. The floor data must contain
        // such a rise.
        var floor = levels.FindIndex(level => level > levels[0]) - 1;
        dungeon.DungeonData = Floors.GetDungeon(floor);
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(5);
        var (king, heroes) = (game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!, game.Data.heroesGroup.getUnlockedHeroes());
        // The king and the first hero are raised beyond the floor's level and must keep that. The
        // second hero is left alone and shows the level the next fight gives.
        king.levelUpTo(205);
        heroes[0].levelUpTo(204);
        Main.ShowPowerUpWidget(default);
        Main.showUpgradePanel();
        UIControlHUD.instance!.BtnMenu.Click();
        game.Run(1);
        // Losing by time leaves the floor uncompleted, so the next one is still locked when its
        // button is pressed.
        game.Battle!.onTimeUp();
        game.Run(2);
        Assert.False(Floors.GetDungeon(floor + 1)!.IsUnlocked());       // the gate holds it shut, the ticket opens it
        Assert.Equal((true, true), (Result!.mBtnReplay.enabledExt, Result.mBtnGoToLevel.enabledExt));
        var tickets = Floors.GetTotalTicket(IDs.MODE_DUNGEON);
        (isNext ? Result!.mBtnGoToLevel : Result!.mBtnReplay).Click();
        game.Run(5);
        Assert.Equal(tickets - 1, Floors.GetTotalTicket(IDs.MODE_DUNGEON));
        Assert.Equal((205, 204, levels[isNext ? floor + 1 : floor]), (king.getLevel(), heroes[0].getLevel(), heroes[1].getLevel()));
        Assert.Equal((true, false, false), (game.Battle.isGameRunning(), Main.IsActive, Main.PowerUpWidget!.Object.IsActive));
    }

    [Fact]
    public void A_floor_whose_last_boss_falls_as_the_time_runs_out_is_won()
    {
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = Floors.GetDungeon(0);
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(5);
        // Jumps to the boss wave of the last stage, so that one more win ends the floor.
        dungeon.CurrentStageData.matchInfo(1, dungeon.getMaxGameModeStage(), 0);
        dungeon.CurrentStageData.toBossWave();
        game.Battle!.resetGame(dungeon.CurrentStageData);
        // The time ends within a hundredth of a second while the enemies are removed before the
        // next frame, so defeat and victory fall together, and victory must count.
        game.Battle.gameTimerController.startCooldown(0.01f);
        game.Battle.poolsManager.freeAllEnemies();
        game.Run(2);
        Assert.Equal((true, true), (Result!.IsShowing, Floors.GetDungeon(0)!.IsCompleted));
    }

    [Fact]
    public void Nothing_is_asked_that_the_choice_of_a_king_would_cover()
    {
        Enter();
        // Waits only until the battle is in view, not until the fight runs, so that the back key
        // arrives early. It must neither open a panel nor leave the dungeon.
        game.RunUntil(static () => Main.InBattle);
        game.World.Input.ReportBack();
        game.Run(5);
        Assert.Equal((IDs.MODE_DUNGEON, false), (game.Mode.getGameId(), Main.IsActive));
    }

    [Fact]
    public void Whoever_quits_hears_of_the_ticket()
    {
        Enter();
        // Unlike the early back key above, this one comes when the dungeon fight is running, and
        // has to bring the question.
        game.RunUntil(() => game.Battle?.isGameRunning() == true && game.Mode.getGameId() == IDs.MODE_DUNGEON);
        game.Run(1);
        game.World.Input.ReportBack();
        game.Run(0.5f);
        Assert.Contains(Main.MessagesPopup!.Object.FindComponentsInChildren<Label>(), static label => label.Text == Localization.Get(Localization.ID.QUIT_DUNGEON_MESSAGE));
    }

    /// <summary>
    /// Three tickets cost 50 gems: 60 leave 10, while 49 are one too few and stay untouched.
    /// </summary>
    [Theory]
    [InlineData(49, 0, 49)]
    [InlineData(60, 3, 10)]
    public void Tickets_are_sold_for_gems(int gems, int tickets, int left)
    {
        // Uses up the tickets at hand, so that the count afterwards is just what was bought.
        Floors.PayTicket(IDs.MODE_DUNGEON, 3);
        game.Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GEM);
        game.Data.currencyGroup.addGem(gems);
        Main.ShowBattleTicketPopup(IDs.MODE_DUNGEON);
        game.Run(0.5f);
        Main.BattlTicketPopup!.mBtnBuy.Click();
        Assert.Equal((tickets, left), (Floors.GetTotalTicket(IDs.MODE_DUNGEON), game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM)));
        game.Run(0.5f);
        Assert.False(Main.BattlTicketPopup.IsShowing);
    }
}
