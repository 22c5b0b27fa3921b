/*
 * Plays dungeon mode through game runs: the order in which levels open, the waves of a level, what
 * a run leaves behind in heroes and gold, and how tickets come back. Tests about saving open two
 * GameRun objects on one MemoryStore, and the first has to call saveGame before it ends, because
 * the second starts from the store. The test of closed hours also shares a ManualTime between the
 * two, so that time can pass while no game is open.
 */
namespace Varrow.Battle.Tests;

public class DungeonTests
{
    private const int Mode = IDs.MODE_DUNGEON;

    [Fact]
    public void Levels_open_one_after_another_and_stay_open()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            var levels = run.Data.arenaGroup.GetDungeonLevels();
            Assert.Equal([true, false, false], levels.Take(3).Select(level => level.IsUnlocked()));
            // Completing a level opens the next one, and the save after it is what carries that
            // into the second run.
            levels[0].SetCompleted();
            run.Data.saveGame();
        }
        using (var run = new GameRun(store))
        {
            var group = run.Data.arenaGroup;
            var levels = group.GetDungeonLevels();
            Assert.Equal([true, true, false], levels.Take(3).Select(level => level.IsUnlocked()));
            // Asked with null it gives the first level, asked with the first it gives the second,
            // and after the last there is none, so callers must expect null.
            Assert.Equal((levels[0], levels[1], null), (group.GetNextDungeon(null), group.GetNextDungeon(levels[0]), group.GetNextDungeon(levels[^1])));
        }
    }

    [Fact]
    public void A_level_has_the_same_enemies_in_every_wave_and_its_boss_in_the_last()
    {
        using var run = new GameRun();
        var level = run.Data.arenaGroup.GetDungeonLevels()[0];
        var at = run.Mode.CurrentStageData;
        at.matchInfo(1, 30, 0);
        // ToList fixes the common wave now, because toBossWave changes the same stage object that
        // getWaveData reads.
        var common = level.getWaveData(at).getSpawnsData().ToList();
        at.toBossWave();
        Assert.DoesNotContain(common, info => info.enemyId == WaveData.BOSS);
        // The boss wave is the common wave in the same order with one entry added at its end,
        // whose number is the last of enemyComposition.
        Assert.Equal([.. common, new EnemyWaveInfo(WaveData.BOSS, level.baseData.enemyComposition[^1])], level.getWaveData(at).getSpawnsData());
    }

    /// <summary>Also when the game is saved in the middle of the run, and started again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Levels_and_gold_of_a_run_end_with_it(bool isClosed)
    {
        var store = new MemoryStore();
        var run = new GameRun(store);
        run.Data.heroesGroup.getHero(0)!.unlock();
        // Level 7 is the hero's own level, to which both endings below must bring him back.
        run.Data.heroesGroup.getHero(0)!.levelUpTo(7);
        run.Data.saveGame();

        var modes = run.Data.gamePlayGroup.GameModeManager;
        var dungeon = modes.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = run.Data.arenaGroup.GetDungeonLevels().Find(level => level.baseData.startingHeroLevel > 1);
        modes.CurrentGameMode = dungeon;
        dungeon.startGame();
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_DUNGEON_GOLD, 50);
        // Starting levels count in tens: 1 gives hero level 1, 2 gives 11 and 3 gives 21. The
        // level chosen above starts beyond 1, so the hero has really been changed.
        Assert.Equal(dungeon.getStartingHeroLevel() * 10 - 9, run.Data.heroesGroup.getHero(0)!.getLevel());
        // This save happens while the run's hero level and its 50 gold are in force, so a reopened
        // game must not take them over as the player's own.
        run.Data.saveGame();

        if (isClosed)
        {
            run.Dispose();
            run = new GameRun(store);
        }
        else dungeon.endGame();
        Assert.Equal(7, run.Data.heroesGroup.getHero(0)!.getLevel());
        Assert.Equal("0", run.Data.currencyGroup.GetDisplay(IDs.CURRENCY_DUNGEON_GOLD));
        run.Dispose();
    }

    [Fact]
    public void Tickets_come_back_one_an_hour()
    {
        using var run = new GameRun();
        var group = run.Data.arenaGroup;
        group.AddTicket(Mode, 1);
        // While the mode is locked, an added ticket is not counted and none can be paid.
        Assert.Equal((0, false), (group.GetTotalTicket(Mode), group.PayTicket(Mode, 1)));

        group.UnlockMode(Mode);
        // Unlocking gives three tickets: two can be paid, and the one left is not enough for two
        // more. Paying from a full set starts the hour.
        Assert.True(group.PayTicket(Mode, 2));
        Assert.False(group.CanPayTicket(Mode, 2));
        Assert.Equal(3600, group.GetRemainTime(Mode));
        var heard = run.Hear<TicketChangedEvent>();
        group.AddTicket(Mode, 3);
        // One ticket and three more would make four, but the total stops at 3 and the clock at 0.
        // The event still tells the three that were added.
        Assert.Equal((3, 0, 3), (group.GetTotalTicket(Mode), group.GetRemainTime(Mode), heard.Single().additionalValue));
    }

    /// <summary>Hours away, the tickets then, and what is left of the hour that had begun.</summary>
    [Theory]
    [InlineData(0.5, 0, 1800)]
    [InlineData(2.25, 2, 2700)]
    [InlineData(9, 3, 0)]
    public void Tickets_come_back_while_the_game_is_closed(double hours, int tickets, int secondsLeft)
    {
        var store = new MemoryStore();
        var time = new ManualTime();
        using (var run = new GameRun(store, time))
        {
            run.Data.arenaGroup.UnlockMode(Mode);
            run.Data.arenaGroup.PayTicket(Mode, 3);
            run.Data.saveGame();
        }
        time.Advance(hours * 3600);
        using (var run = new GameRun(store, time))
        {
            // These frames give the new run 2.5 seconds to catch up with the clock. They count as
            // waiting too, so the range below allows up to 4 seconds less.
            for (var frame = 0; frame < 25; frame++)
            {
                time.Advance(0.1);
                run.World.Frame(0.1f);
            }
            var group = run.Data.arenaGroup;
            Assert.Equal(tickets, group.GetTotalTicket(Mode));
            Assert.InRange(group.GetRemainTime(Mode), Math.Max(0, secondsLeft - 4), secondsLeft);
        }
    }
}
