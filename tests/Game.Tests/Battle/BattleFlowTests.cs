using Varrow.AutoPlay;
using Varrow.Engine;

namespace Varrow.Game.Tests;

public class BattleFlowTests
{
    private const int Passed = GameModeData.BOSS_STATE_PASSED, Lost = GameModeData.BOSS_STATE_LOSED, Left = GameModeData.BOSS_STATE_LEAVE;

    /// <summary>Long enough for the pauses after a wave, too short for the next one to end.</summary>
    private const float Pauses = 6;

    private const int SecondWorld = 40;

    [Fact]
    public void A_new_player_sees_a_fight_within_seconds()
    {
        using var game = RealGame.Begin();
        List<GameCharacterGetHit> hits = [];
        TGame.addListener<GameCharacterGetHit>(hits.Add);
        game.Run(12);
        Assert.NotEmpty(hits);
    }

    /// <summary>Waves are counted from the boss wave back: 0 is the boss wave itself, and 1000 the first wave of the next stage.</summary>
    [Theory]
    [InlineData(3, Passed, true, 2, Passed)]
    [InlineData(1, Passed, true, 0, Passed)]
    [InlineData(3, Lost, true, 2, Lost)]
    [InlineData(1, Lost, true, 1, Lost)]
    [InlineData(1, Left, true, 1, Left)]
    [InlineData(0, Passed, true, 1000, Passed)]
    [InlineData(0, Lost, true, 1000, Passed)]
    [InlineData(0, Left, true, 1, Lost)]
    [InlineData(2, Passed, false, 2, Passed)]
    [InlineData(1, Lost, false, 1, Lost)]
    [InlineData(0, Passed, false, 1, Lost)]
    [InlineData(0, Lost, false, 1, Lost)]
    public void A_finished_wave_leads_on(int beforeBoss, int bossState, bool isWon, int nextBeforeBoss, int nextBossState)
    {
        using var game = RealGame.BeginAt(12, beforeBoss);
        game.Mode.setBossState(bossState);
        game.Battle!.onTowerDestroy(isWon ? GameCharacterType.ENEMY : GameCharacterType.ALLIES);
        AssertLedTo(game, nextBeforeBoss, nextBossState);
    }

    /// <summary>The same for a wave that is cleared in the fight.</summary>
    [Theory]
    [InlineData(3, Passed, 2, Passed)]
    [InlineData(1, Passed, 0, Passed)]
    [InlineData(1, Lost, 1, Lost)]
    [InlineData(1, Left, 1, Left)]
    [InlineData(0, Lost, 1000, Passed)]
    [InlineData(0, Left, 1, Left)]
    public void A_cleared_wave_leads_on(int beforeBoss, int bossState, int nextBeforeBoss, int nextBossState)
    {
        using var game = RealGame.BeginAt(12, beforeBoss);
        game.Mode.setBossState(bossState);
        game.Battle!.poolsManager.freeAllEnemies();
        AssertLedTo(game, nextBeforeBoss, nextBossState);
    }

    [Fact]
    public void A_boss_that_is_left_leaps_away_and_comes_back_when_called()
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Run(10);
        game.Battle!.leaveBossFight();
        Assert.Equal(CHARACTER_STATE.RETREAT, Assert.Single(game.Battle.getAliveEnemies()).getCharacterState().getCurrentState());
        AssertLedTo(game, 1, Left);
        Assert.DoesNotContain(game.Battle.getAliveEnemies(), enemy => enemy.getData().isBoss());

        game.Battle.startFightBossNow();
        var boss = game.Battle.getAliveEnemies().Single(enemy => enemy.getData().isBoss());
        game.Run(0.1f);
        Assert.Equal(ZOrderController.calcZOrder(boss.Object), boss.getCurrentZOrder());
        game.Run(3);
        Assert.True(boss.isCharacterReady() && boss.isInsideGameView());
        Assert.Equal(Lost, game.Mode.getBossState());
    }

    [Fact]
    public void Who_runs_out_of_time_steps_back_and_stands_there_whole()
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Battle!.getMyTower(GameCharacterType.ALLIES)!.setInvincible(true);
        foreach (var enemy in game.Battle.getAliveEnemies()) enemy.setInvincible(true);
        game.Run(Constants.BOSS_TIME_LIMIT - 1);
        Assert.Equal((GAME_STATE.RUNNING, true), (game.Battle.getGameState(), game.Mode.CurrentStageData.isBossWave()));
        game.Run(1 + Pauses);
        Assert.Equal((GAME_STATE.RUNNING, Lost, false), (game.Battle.getGameState(), game.Mode.getBossState(), game.Mode.CurrentStageData.isBossWave()));
        Assert.Equal(100, game.Battle.getMyTower(GameCharacterType.ALLIES)!.getHealthController().getHpPercentage());
        Assert.Equal(game.Mode.getTotalEquippedHeroes(), game.Battle.getAliveTroops().Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_world_begins_afresh(bool isWatched)
    {
        using var game = RealGame.BeginAt(SecondWorld - 1, 0);
        if (!isWatched) GameBattleInit.instance!.backToHomeScene();
        game.Battle!.poolsManager.freeAllEnemies();
        game.Run(Pauses);
        Assert.Equal((SecondWorld, 1, GAME_STATE.RUNNING), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave, game.Battle.getGameState()));
        Assert.EndsWith("desert", game.Battle.gameBackgroundManager.backgroundLayer.Children.Single(background => background.IsActive).Name);
        Assert.Equal(!isWatched, MainPanel.instance!.InHome);
    }

    /// <summary>A game that is left alone for days.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_marched_for_hours_begins_the_road_anew(bool isWatched)
    {
        using var game = RealGame.BeginAt(12, 3);
        var (king, camera) = (game.Battle!.getMyTower(GameCharacterType.ALLIES)!, game.Battle.cameraFollower);
        if (!isWatched) GameBattleInit.instance!.backToHomeScene();
        king.Object.SetX(20_000);
        camera.viewCamera.Object.SetX(20_000);
        game.Battle.poolsManager.freeAllEnemies();
        AssertLedTo(game, 2, Passed);
        Assert.InRange(camera.getCameraCenter().X, -20, 20);
    }

    [Fact]
    public void A_closed_game_goes_on_where_it_was()
    {
        var store = new MemoryStore();
        using (var game = RealGame.Begin(store))
        {
            game.Mode.CurrentStageData.matchInfo(3, 17, 0);
            game.Mode.setBossNotPassed();
        }
        using (var game = RealGame.Begin(store))
            Assert.Equal((17, 3, Lost, 0), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave, game.Mode.getBossState(), game.Mode.getEquippedKingId()));
    }

    /// <summary>Whoever leaves may not come back: the machine is switched off, the program killed.</summary>
    public static TheoryData<string, Action<Playthrough>> Leavings => new()
    {
        { "minimised", game => game.World.Life.ReportPause(true) },
        { "behind another window", game => game.World.Life.ReportFocus(false) },
        { "left alone for a minute", game => game.Run(61, 0.1f) },
        { "closed", game => game.World.Life.ReportClosing() },
    };

    [Theory]
    [MemberData(nameof(Leavings))]
    public void A_game_is_saved_before_it_can_be_lost(string how, Action<Playthrough> leave)
    {
        var disk = new Disk();
        using var game = RealGame.Begin(disk);
        game.Data.currencyGroup.addGem(7);
        leave(game);
        using var next = new GameRun(disk.AfterCrash());
        Assert.True(next.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) == 7, how);
    }

    /// <summary>Whoever leaves during the farewell has had reset and payment, and both once.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0, false)]
    [InlineData(2, false)]
    [InlineData(10, false)]
    public void A_prestige_is_one_step(float secondsToEnd, bool isKilled)
    {
        var disk = new Disk();
        using (var game = RealGame.BeginAt(30, 2, disk))
        {
            var (data, knight) = (game.Data, game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!);
            knight.levelUpTo(25);
            knight.GetSkills()![0].setLevel(3);
            data.leadersGroup.GetLeader(IDs.LEADER_KING)!.levelUpTo(25);
            data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
            GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(500), 0), 5);
            data.saveGame();
            game.Battle!.prestige(25);
            game.Run(secondsToEnd);
            if (isKilled) disk = disk.AfterCrash();
        }
        using (var run = new GameRun(disk))
        {
            var data = run.Data;
            Assert.Equal((1, 30, 1), (run.Mode.currentStage, run.Mode.highestStage, data.playTrackingGroup.PrestigateCount));
            Assert.Equal(("25", "0"), (data.currencyGroup.GetDisplay(IDs.CURRENCY_HOLYDROP), data.currencyGroup.GetDisplay(IDs.CURRENCY_GOLD)));
            var knight = data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
            Assert.Equal((1, 1, 1), (knight.getLevel(), knight.GetSkills()![0].getLevel(), data.leadersGroup.GetLeader(IDs.LEADER_KING)!.getLevel()));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dungeon_is_passed_by_its_last_stage_and_not_by_waiting(bool isWon)
    {
        using var game = RealGame.Begin();
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        var level = dungeon.DungeonData = game.Data.arenaGroup.GetDungeonLevels()[0];
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(10);
        Assert.Equal((dungeon, GAME_STATE.RUNNING), (game.Mode, game.Battle!.getGameState()));

        dungeon.CurrentStageData.matchInfo(1, dungeon.getMaxGameModeStage(), 0);
        dungeon.CurrentStageData.toBossWave();
        if (isWon) game.Battle.poolsManager.freeAllEnemies();
        else game.Battle.gameTimerController.startCooldown(0.5f);
        game.Run(Pauses);
        Assert.Equal((isWon, IDs.MODE_NORMAL), (level.IsCompleted, game.Mode.getGameId()));
    }

    [Fact]
    public void Who_begins_anew_before_the_farewell_is_over_fights_on()
    {
        using var game = RealGame.BeginAt(30, 2);
        game.Battle!.prestige();
        game.Run(0.5f);
        GameBattleInit.instance!.backToHomeScene();
        game.Run(0.5f);
        GameBattleInit.instance.startGame(game.Mode);
        game.Run(8);
        Assert.True(MainPanel.instance!.InBattle && game.Battle.getMyTower(GameCharacterType.ALLIES) is { Object.IsActive: true });
    }

    [Fact]
    public void The_time_in_which_the_window_was_minimised_is_paid_for()
    {
        using var game = RealGame.BeginAt(12, 2);
        game.Mode.equipHero(0, IDs.HERO_KNIGHT);
        game.Run(10);
        game.World.Life.ReportPause(true);
        game.World.Life.ReportFocus(false);
        game.Time.Advance(3600);
        game.World.Life.ReportPause(false);
        game.World.Life.ReportFocus(true);
        Assert.True(MainPanel.instance!.OfflinePopup is { IsShowing: true });
    }

    [Fact]
    public void The_battle_stands_still_in_a_pause()
    {
        using var game = RealGame.BeginAt(12, 2);
        game.Run(8);
        var units = game.Battle!.getAliveEnemies().Concat(game.Battle.getAliveTroops()).ToList();
        game.Battle.setGameState(GAME_STATE.PAUSE);
        var before = units.ConvertAll(unit => (unit.Object.Position, unit.getHealthController().getHpPercentage()));
        game.Run(5);
        Assert.Equal(before, units.ConvertAll(unit => (unit.Object.Position, unit.getHealthController().getHpPercentage())));
    }

    /// <summary>What only happens while somebody watches.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(45)]
    [InlineData(85)]
    public void A_fight_is_drawn_in_every_world(int stage)
    {
        using var game = RealGame.BeginAt(stage, 0);
        var heroes = game.Data.heroesGroup.mHeroesList;
        foreach (var hero in heroes)
        {
            if (!hero.isUnlocked()) hero.unlock();
            hero.levelUpTo(stage * 2 / 3);
        }
        // Others in each world, so that everybody fights in one of them.
        for (var place = 0; place < game.Mode.getTotalHeroCanEquip(); place++) game.Mode.equipHero(place, (place * 3 + stage) % heroes.Count);
        game.Battle!.refreshEquip(false);
        game.World.IsDrawn = true;
        game.Run(30);
        Assert.NotEqual(0, game.World.Drawing.Runs.Length);
    }

    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        var first = Play(5);
        Assert.Equal(first, Play(5));
        Assert.NotEqual(first, Play(6));

        static string Play(int seed)
        {
            using var game = RealGame.BeginAt(14, 4, seed: seed);
            game.Run(90);
            var units = game.Battle!.getAliveTroops().Concat(game.Battle.getAliveEnemies());
            return game.Data.currencyGroup.GetDisplay(IDs.CURRENCY_GOLD) + string.Concat(units.Select(unit => $", {unit.Object.Name} {unit.Object.Position} {unit.getHealthController().getHp()}"));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_battle_bears_whatever_is_done_to_it(int seed)
    {
        using var endurance = new Endurance(GameRun.Content.Value, seed);
        endurance.Run(3600);
        Assert.True(endurance.Waves > 100);
    }

    private static void AssertLedTo(Playthrough game, int beforeBoss, int bossState)
    {
        var at = game.Mode.CurrentStageData;
        var (stage, total) = (at.CurrentStage, at.TotalWave);
        game.Run(Pauses);
        var expected = beforeBoss == 1000 ? (stage + 1, 1) : (stage, total - beforeBoss);
        Assert.Equal((expected, bossState, GAME_STATE.RUNNING), ((at.CurrentStage, at.CurrentWave), game.Mode.getBossState(), game.Battle!.getGameState()));
        Assert.NotEmpty(game.Battle.getAliveEnemies());
    }
}
