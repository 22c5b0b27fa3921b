/*
 * Plays the real game without a player and checks where a battle leads: which wave, stage and boss
 * state follow a win, a loss, a boss left alone or a clock run out. A test begins at a chosen
 * stage and number of waves before the boss, brings about one event, lets the pauses pass and
 * compares the state. Further tests go home, open panels or start another game while a delayed
 * step is still pending, since such steps must not disturb what the player has begun meanwhile.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class BattleFlowTests
{
    private const int Passed = GameModeData.BOSS_STATE_PASSED, Lost = GameModeData.BOSS_STATE_LOSED, Left = GameModeData.BOSS_STATE_LEAVE;

    /// <summary>Long enough for the pauses after a wave, too short for the next one to end.</summary>
    private const float Pauses = 6;

    /// <summary>
    /// The stage at which a new world begins; the tests start one stage earlier and win its boss
    /// wave.
    /// </summary>
    private const int SecondWorld = 40;

    [Fact]
    public void A_new_player_sees_a_fight_within_seconds()
    {
        using var game = RealGame.Begin();
        List<GameCharacterGetHit> hits = [];
        TGame.addListener<GameCharacterGetHit>(hits.Add);
        game.Run(12);
        Assert.True(hits.Count > 0, "Nobody has struck in the first 12 seconds: whoever tries the game is left waiting.");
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
        // A win leads to the next wave, but with the boss Lost or Left the wave just before him
        // repeats instead of calling him. A lost wave is played again, and losing to the boss
        // leads back to the wave before him, marked Lost.
        using var game = RealGame.BeginAt(12, beforeBoss);
        game.Mode.setBossState(bossState);
        // The argument is the side whose tower has fallen, so ENEMY means a win. With the boss
        // already Left, even that gives no new stage, only the wave before him.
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
        // Clearing goes by way of the enemies and not the tower. It differs for a boss who was
        // Left: here the state stays Left, while a fallen tower turns it into Lost.
        game.Battle!.poolsManager.freeAllEnemies();
        AssertLedTo(game, nextBeforeBoss, nextBossState);
    }

    [Fact]
    public void A_boss_that_is_left_leaps_away_and_comes_back_when_called()
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Run(10);
        game.Battle!.leaveBossFight();
        // The boss must be the only enemy alive, and he is still there while he leaps away.
        Assert.Equal(CHARACTER_STATE.RETREAT, Assert.Single(game.Battle.getAliveEnemies()).getCharacterState().getCurrentState());
        AssertLedTo(game, 1, Left);
        Assert.DoesNotContain(game.Battle.getAliveEnemies(), enemy => enemy.getData().isBoss());

        game.Battle.startFightBossNow();
        var boss = game.Battle.getAliveEnemies().Single(enemy => enemy.getData().isBoss());
        game.Run(0.1f);
        Assert.Equal(ZOrderController.calcZOrder(boss.Object), boss.getCurrentZOrder());
        game.Run(3);
        Assert.True(boss.isCharacterReady() && boss.isInsideGameView());
        // Calling the boss back has already turned Left into Lost, although the fight is still on.
        Assert.Equal(Lost, game.Mode.getBossState());
    }

    /// <summary>In the middle of a spell, and before he has landed: then he goes at once.</summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(0.5f, false)]
    public void A_boss_that_is_left_cannot_be_beaten_for_nothing(float secondsOfFight, bool leapsOff)
    {
        // Begins one wave before the boss and calls him, so the time given counts from his
        // arrival: at 4 seconds he can cast, at 0.5 he has not landed.
        using var game = RealGame.BeginAt(12, 1);
        game.Run(5);
        game.Battle!.startFightBossNow();
        game.Run(secondsOfFight);
        var boss = game.Battle.getAliveEnemies().Single(static enemy => enemy.getData().isBoss());
        if (leapsOff)
        {
            boss.getSkillController()!.getSkillByIndex(0)!.doSkill();
            // Stops in the middle of the spell, which the next line makes sure of; leaving has to
            // break it off.
            game.Run(1.7f);
            Assert.Equal(CHARACTER_STATE.SKILL, boss.getCharacterState().getCurrentState());
        }
        game.Battle.leaveBossFight();
        Assert.Equal(leapsOff, boss.Object.IsActive);
        // Stops at whichever comes first. If he could be struck again before he is gone, he would
        // still be active and the next check would fail.
        game.RunUntil(() => !boss.Object.IsActive || boss.canBeTarget(GameCharacterType.ALLIES));
        Assert.False(boss.Object.IsActive);
        AssertLedTo(game, 1, Left);
    }

    /// <summary>Neither the clock nor a late press changes how it ended.</summary>
    [Theory]
    [InlineData(false, 1, Left)]
    [InlineData(true, 1000, Passed)]
    public void A_boss_fight_is_over_when_somebody_has_gone(bool isBossBeaten, int nextBeforeBoss, int nextBossState)
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Run(1);
        // The clock runs out during the pauses that follow, when the fight is already decided. It
        // must not turn Left into Lost, nor undo the win.
        game.Battle!.gameTimerController.startCooldown(0.2f);
        if (isBossBeaten) game.Battle.getAliveEnemies().ForEach(static enemy => enemy.onDeath(null));
        // For a beaten boss this is the late press: the death came first, so the next stage and
        // Passed must stand.
        game.Battle.leaveBossFight();
        AssertLedTo(game, nextBeforeBoss, nextBossState);
    }

    [Fact]
    public void Who_is_sent_home_after_a_won_boss_does_not_come_back()
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Battle!.poolsManager.freeAllEnemies();
        // Half a second falls within the pause after the win, before the next wave stands.
        game.Run(0.5f);
        var hero = game.Battle.getHero(game.Mode.getEquippedHeroIdAt(0))!;
        // Hero id -1 empties the first place, so the hero fetched above is no longer equipped when
        // the troops return.
        game.Mode.equipHero(0, -1);
        game.Battle.refreshEquip(false);
        game.Run(Pauses);
        Assert.False(hero.Object.IsActive);
        Assert.DoesNotContain(hero, game.Battle.getAliveTroops());
    }

    [Fact]
    public void The_king_grows_with_the_stages()
    {
        using var game = RealGame.BeginAt(2, 0);
        game.Battle!.poolsManager.freeAllEnemies();
        game.Run(Pauses);
        var king = game.Battle.getMyTower(GameCharacterType.ALLIES)!;
        var first = game.Data.leadersGroup.GetLeader(king.getData().getId())!.GetAttributeValue(IDs.ATT_BASE_HP, false);
        Assert.Equal(3, game.Mode.currentStage);
        // Each stage after the first multiplies the king's health by 1.3; at stage 3 that makes
        // two steps, 1.3 × 1.3 = 1.69 times his base.
        Assert.Equal(first * 1.3f * 1.3f, king.getHealthController().getHp().readableValue, 1f);
    }

    [Fact]
    public void The_bar_shows_what_the_wave_has_left()
    {
        using var game = RealGame.BeginAt(12, 3);
        game.Run(8);
        var bar = game.World.Find<WaveHpController>()!;
        foreach (var enemy in game.Battle!.getAliveEnemies())
        {
            // Filling up first wipes out earlier blows, so each enemy then lacks exactly a quarter
            // and the bar must show 0.75.
            enemy.fullFillHp();
            enemy.getHealthController().subtractHp(enemy.getMaxHp() * 0.25f);
        }
        bar.refreshHp(false);
        Assert.Equal(0.75f, bar.hpProgress!.Value, 0.01f);
    }

    [Fact]
    public void Who_runs_out_of_time_steps_back_and_stands_there_whole()
    {
        using var game = RealGame.BeginAt(12, 0);
        // With both sides invincible nobody can end the fight, so only the clock is left to do it.
        game.Battle!.getMyTower(GameCharacterType.ALLIES)!.setInvincible(true);
        foreach (var enemy in game.Battle.getAliveEnemies()) enemy.setInvincible(true);
        // One second before the limit the boss wave must still be on; the next run passes the
        // limit and the pauses after it.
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
        // The battle goes on while the player is in the home screen, so the new world must begin
        // there, too.
        if (!isWatched) GameBattleInit.instance!.backToHomeScene();
        game.Battle!.poolsManager.freeAllEnemies();
        game.Run(Pauses);
        Assert.Equal((SecondWorld, 1, GAME_STATE.RUNNING), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave, game.Battle.getGameState()));
        // Single also fails if the old world's background is still active beside the new one.
        Assert.EndsWith("desert", game.Battle.gameBackgroundManager.backgroundLayer.Children.Single(background => background.IsActive).Name);
        // The change of world must not move the player between home and battle.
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
        // King and camera are moved together, as if they had marched that far. The next wave must
        // bring the view back to within 20 of the start.
        king.Object.SetX(20_000);
        camera.viewCamera.Object.SetX(20_000);
        game.Battle.poolsManager.freeAllEnemies();
        AssertLedTo(game, 2, Passed);
        Assert.InRange(camera.getCameraCenter().X, -20, 20);
    }

    [Fact]
    public void Who_has_been_beaten_back_for_days_begins_the_road_anew()
    {
        using var game = RealGame.BeginAt(12, 3);
        var (king, camera) = (game.Battle!.getMyTower(GameCharacterType.ALLIES)!, game.Battle.cameraFollower);
        king.Object.SetX(-20_000);
        camera.viewCamera.Object.SetX(-20_000);
        // The same from the other end of the road, reached by losing the tower instead of clearing
        // the wave.
        game.Battle.onTowerDestroy(GameCharacterType.ALLIES);
        game.Run(Pauses);
        Assert.InRange(camera.getCameraCenter().X, -20, 20);
        Assert.Equal(GAME_STATE.RUNNING, game.Battle.getGameState());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dungeon_is_passed_by_its_last_stage_and_not_by_waiting(bool isWon)
    {
        using var game = RealGame.Begin();
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        // The level is the very object that the mode plays, so its IsCompleted below tells how
        // this battle ended.
        var level = dungeon.DungeonData = game.Data.arenaGroup.GetDungeonLevels()[0];
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(10);
        Assert.Equal((dungeon, GAME_STATE.RUNNING), (game.Mode, game.Battle!.getGameState()));

        // Jumps to the boss wave of the last stage instead of playing all the stages before it.
        dungeon.CurrentStageData.matchInfo(1, dungeon.getMaxGameModeStage(), 0);
        dungeon.CurrentStageData.toBossWave();
        if (isWon) game.Battle.poolsManager.freeAllEnemies();
        else game.Battle.gameTimerController.startCooldown(0.5f);
        game.Run(Pauses);
        // The result popup appears either way, but only a win completes the level; a clock that
        // runs out does not.
        Assert.Equal((isWon, true), (level.IsCompleted, MainPanel.instance!.BattleResultPopup!.IsShowing));
    }

    /// <summary>
    /// Farewell, home and a new start all fall within one second. The end of the first farewell is
    /// then still pending and must not take away the new battle or its king.
    /// </summary>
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
    public void Who_goes_home_before_the_farewell_is_over_is_left_alone_there()
    {
        using var game = RealGame.BeginAt(30, 2);
        game.Battle!.prestige();
        game.Run(0.5f);
        UIControlHUD.instance!.BtnMenu.Click();
        game.Run(1);
        // Opened while the farewell is still pending; its end must neither close this panel nor
        // leave the home screen.
        MainPanel.instance!.ShowSettingPanel();
        game.Run(5);
        Assert.True(MainPanel.instance is { InHome: true, TopPanel: SettingPanel });
    }

    /// <summary>Another game comes in the last moment of a world or of a journey, which would close the cover, too.</summary>
    [Theory]
    [InlineData(false, GameManager.SECONDS_TO_SWITCH_STAGE)]
    [InlineData(true, 3.2f)]
    public void The_cover_belongs_to_whoever_closes_it_first(bool isJourney, float seconds)
    {
        using var game = RealGame.BeginAt(SecondWorld - 1, 0);
        if (isJourney) game.Battle!.prestige();
        else game.Battle!.poolsManager.freeAllEnemies();
        game.Run(seconds);
        var isBlack = false;
        // Asks for a second cover just when the first is due to end. Its callback must still be
        // called, or whoever waits for the black screen would wait forever.
        TransitionFXController.Instance!.startNewWorldFX(() => isBlack = true);
        game.Run(Pauses);
        Assert.Equal((true, isJourney), (isBlack, MainPanel.instance!.InHome));     // the journey's end comes afterwards
    }

    [Fact]
    public void The_battle_stands_still_in_a_pause()
    {
        using var game = RealGame.BeginAt(12, 2);
        // Gives the units time to meet, so that there is movement and fighting for the pause to
        // stop.
        game.Run(8);
        var units = game.Battle!.getAliveEnemies().Concat(game.Battle.getAliveTroops()).ToList();
        game.Battle.setGameState(GAME_STATE.PAUSE);
        // Positions and health are copied as values, so the later comparison is with the state at
        // the start of the pause.
        var before = units.ConvertAll(unit => (unit.Object.Position, unit.getHealthController().getHpPercentage()));
        game.Run(5);
        Assert.Equal(before, units.ConvertAll(unit => (unit.Object.Position, unit.getHealthController().getHpPercentage())));
    }

    [Fact]
    public void A_boss_waits_while_the_player_watches_a_show_but_not_while_he_is_asked()
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Run(8);
        var (main, clock) = (MainPanel.instance!, game.Battle!.gameTimerController.timerProgress!);
        // Accepting the offer opens the intermission. The question alone must not stop the boss's
        // clock, or the player could stretch the fight by leaving it open.
        main.ShowWatchAdPopup(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 3), _ => main.ShowIntermission(static _ => { }));
        var asked = clock.Value;
        game.Run(5);
        var left = clock.Value;
        Assert.True(left < asked);
        main.WatchAdPopup!.mBtnYes.Click();
        game.Run(5);
        // The clock must show exactly the value it had at the click, after five seconds of the
        // show.
        Assert.Equal((true, left), (main.IntermissionPanel!.IsShowing, clock.Value));

        main.IntermissionPanel.BtnSkip.Click();
        main.IntermissionPanel.BtnSkip.Click();
        game.Run(2);
        Assert.True(clock.Value < left);
    }

    /// <summary>A game that is left alone still earns.</summary>
    [Theory]
    [InlineData(0, 50, false)]
    [InlineData(0, 70, true)]
    [InlineData(2, 50, true)]
    public void A_boss_waits_a_minute_for_who_is_greeted(int beforeBoss, int seconds, bool goesOn)
    {
        using var game = RealGame.BeginAt(12, beforeBoss);
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        MainPanel.instance!.ShowOfflinePopup(1000, 0);
        // These 2 seconds count towards the minute: 2 + 50 = 52 still holds the boss fight, and 2
        // + 70 = 72 is past it. An ordinary wave is not held at all.
        game.Run(2);
        Assert.True(MainPanel.instance.OfflinePopup!.IsShowing);
        var (clock, king) = (game.Battle!.gameTimerController.timerProgress!, game.Battle.getMyTower(GameCharacterType.ALLIES)!.Object);
        var before = (clock.Value, king.Position);
        game.Run(seconds);
        // A change in either the clock or the king's place counts as going on, since an ordinary
        // wave may show only one of them.
        Assert.Equal(goesOn, before != (clock.Value, king.Position));
    }

    /// <summary>
    /// Lets the pauses pass and checks where the game has arrived. Call it right after the event,
    /// because stage and number of waves are read before the run and the expected place is worked
    /// out from them.
    /// </summary>
    private static void AssertLedTo(Playthrough game, int beforeBoss, int bossState)
    {
        var at = game.Mode.CurrentStageData;
        var (stage, total) = (at.CurrentStage, at.TotalWave);
        game.Run(Pauses);
        // 1000 stands for the first wave of the next stage. Otherwise the wave is counted back
        // from the last: in a stage of 10 waves, 2 before the boss is wave 8.
        var expected = beforeBoss == 1000 ? (stage + 1, 1) : (stage, total - beforeBoss);
        Assert.Equal((expected, bossState, GAME_STATE.RUNNING), ((at.CurrentStage, at.CurrentWave), game.Mode.getBossState(), game.Battle!.getGameState()));
        // The right numbers are not enough: the wave must also have put its enemies on the field.
        Assert.NotEmpty(game.Battle.getAliveEnemies());
    }
}
