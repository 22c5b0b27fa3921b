/*
 * Checks that a later start finds what the player had when the earlier one ended, whether it was
 * closed, minimised or killed. Most tests play one game on a store, end it at an awkward moment
 * and open the same store again, either as a full game or as a GameRun when only the data is read.
 * For a kill they go on with the disk from AfterCrash, taken while the first game is still open,
 * so that its orderly closing cannot help. Others stay within one game and jump its clock or
 * report pause and focus instead.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>What the next run finds.</summary>
public class LeaveAndReturnTests
{
    [Fact]
    public void A_closed_game_goes_on_where_it_was()
    {
        var store = new Disk();
        using (var game = RealGame.Begin(store))
        {
            // Wave 3 of stage 17, with the boss lost. Nothing here asks for a save, so closing the
            // game has to write it.
            game.Mode.CurrentStageData.matchInfo(3, 17, 0);
            game.Mode.setBossNotPassed();
        }
        using (var game = RealGame.Begin(store))
            Assert.Equal((17, 3, GameModeData.BOSS_STATE_LOSED, 0), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave, game.Mode.getBossState(), game.Mode.getEquippedKingId()));
    }

    [Fact]
    public void A_quest_that_nobody_claimed_is_paid_and_told_after_the_night()
    {
        var (store, time) = (new MemoryStore(), new ManualTime());
        QuestData quest;
        int before;
        using (var evening = RealGame.Begin(store, time: time))
        {
            evening.Data.UnlockFeature(IDs.FEATURE_DAILY_GIFT);
            evening.Data.UnlockFeature(IDs.FEATURE_DAILY_QUEST);
            // A quest that pays currency is chosen, because its payment can then be read from a
            // balance.
            quest = evening.Data.challengeGroup.GetActivatedQuests().First(static q => q.baseData.rewardType == IDs.REWARD_TYPE_CURRENCY);
            // Adds the full need, so the quest is complete but not claimed.
            quest.AddCount(quest.currentNeed);
            before = evening.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId);
            // Passes the end of the day by a minute while the evening game is still open. No frame
            // runs after that, so the next start meets a finished quest of yesterday.
            time.Advance(evening.Data.checkinGroup.GetRemainSecondsOfDay() + 60);
        }
        // The first morning pays and tells. The second must find the same balance and show no
        // popup, which proves that the payment was saved as done.
        for (var start = 0; start < 2; start++)
        {
            using var morning = RealGame.Begin(store, time: time);
            morning.Run(4);
            Assert.Equal(before + quest.GetRewardAmount(), morning.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId));
            Assert.Equal(start == 0, MainPanel.instance!.RewardsPopup is { IsShowing: true });
        }
    }

    /// <summary>The cheer lasts some 1.2 seconds, and so does a boss's leap; the way back after a defeat 4.7.</summary>
    /// <param name="loser">Nobody when the player leaves the boss.</param>
    /// <param name="isKilled">While it is minimised.</param>
    [Theory]
    [InlineData(GameCharacterType.ENEMY, 0.1f, false, 13, 1)]
    [InlineData(GameCharacterType.ENEMY, 1.1f, true, 13, 1)]
    [InlineData(GameCharacterType.ENEMY, 2, false, 13, 1)]
    [InlineData(null, 0.1f, false, 12, 4)]
    [InlineData(null, 2, false, 12, 4)]
    [InlineData(GameCharacterType.ALLIES, 0.1f, true, 12, 4)]
    [InlineData(GameCharacterType.ALLIES, 4.5f, false, 12, 4)]
    public void Whoever_stops_after_a_boss_fight_does_not_meet_the_boss_again(GameCharacterType? loser, float secondsToEnd, bool isKilled, int stage, int wave)
    {
        var disk = new Disk();
        using (var game = RealGame.BeginAt(12, 0, disk))
        {
            game.Run(5);
            // A fallen enemy side leads to stage 13, wave 1. A fallen own side, or leaving the
            // boss, leads back to stage 12, wave 4.
            if (loser is { } side) game.Battle!.onTowerDestroy(side);
            else game.Battle!.leaveBossFight();
            // The times fall inside the show after the fight and after it, so the outcome must be
            // settled at once and not when the show ends.
            game.Run(secondsToEnd);
            if (isKilled)
            {
                // The pause is the last chance to save. From here the next start reads the disk
                // after the crash, so what the game writes on closing does not reach it.
                game.World.Life.ReportPause(true);
                disk = disk.AfterCrash();
            }
        }
        using (var game = RealGame.Begin(disk))
        {
            Assert.Equal((stage, wave), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave));
            // The wave number alone is not enough: the boss must not stand on the field either.
            Assert.DoesNotContain(game.Battle!.getAliveEnemies(), static enemy => enemy.getData().isBoss());
        }
    }

    /// <summary>Both during the cheer: one into a dungeon, and out of it by the way home or by closing the window.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_leaves_a_won_fight_has_won_it(bool goesHome)
    {
        var disk = new Disk();
        using (var game = RealGame.BeginAt(12, 0, disk))
        {
            // Without enemies the boss wave is won; a tenth of a second later the cheer has begun,
            // and the dungeon interrupts it.
            game.Battle!.poolsManager.freeAllEnemies();
            game.Run(0.1f);
            var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
            dungeon.DungeonData = game.Data.arenaGroup.GetDungeonLevels()[0];
            GameBattleInit.instance!.startGame(dungeon);
            game.Run(5);
            // Moves to the boss wave of the floor's last stage and wins it too, so that a second
            // victory is still being cheered when the player leaves.
            dungeon.CurrentStageData.matchInfo(1, dungeon.getMaxGameModeStage(), 0);
            dungeon.CurrentStageData.toBossWave();
            game.Battle!.resetGame(dungeon.CurrentStageData);
            game.Battle.poolsManager.freeAllEnemies();
            game.Run(0.1f);
            if (goesHome)
            {
                GameBattleInit.instance.backToHomeScene();
                game.Run(1);
                MainPanel.instance!.BattleResultPopup!.mBtnBackHome.Click();
                game.Run(3);
                Assert.True(MainPanel.instance.InHome);
            }
        }
        using var next = new GameRun(disk);
        // Stage 12 was won, hence 13, and the floor counts as completed, though neither cheer was
        // seen to its end.
        Assert.Equal((13, true), (next.Mode.currentStage, next.Data.arenaGroup.GetDungeonLevels()[0].IsCompleted));
    }

    [Fact]
    public void What_was_improved_at_home_is_felt_in_the_battle_that_goes_on()
    {
        using var game = RealGame.BeginAt(12, 3);
        game.Run(3);
        // The unit is fetched once and kept, so the checks below demand that the one already on
        // the field is renewed, not replaced by another.
        var unit = game.Battle!.getAliveTroops()[0];
        var hero = (HeroData)unit.getData().getHeroData();
        // A unit without a ranged attack counts as melee, which selects the damage to compare
        // with. The old damage is kept for the last comparison.
        var (melee, damage) = (unit.getData().getRangeAttack() == null, unit.getMainDamage());
        UIControlHUD.instance!.BtnMenu.Click();
        game.Run(2);
        hero.SetCurrentRank(hero.rank + 2);
        hero.EquipSkin(hero.GetSkins()![^1].getId());
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, 100));
        UIControlHUD.instance.BtnBattle.Click();
        game.Run(2);
        Assert.Equal(hero.getHP(), unit.getMaxHp());
        // The artifact adds 100 percent, hence twice the hero's own damage. The displayed texts
        // are compared, so differences too small to be shown do not matter.
        Assert.Equal((hero.getDamage(melee) * 2).GetKKKString(), unit.getMainDamage().GetKKKString());
        // The artifact alone would only double the damage; more than four times proves that rank
        // and skin have reached the unit as well.
        Assert.True(unit.getMainDamage() > damage * 4);
        Assert.Contains(hero.GetIcon(), game.World.Find<EquipHeroHub>()!.Object.FindComponentsInChildren<TileView>().Select(static portrait => portrait.Icon.Sprite));
    }

    /// <summary>Whoever leaves may not come back: the machine is switched off, the program killed.</summary>
    public static TheoryData<string, Action<Playthrough>> Leavings => new()
    {
        { "minimised", game => game.World.Life.ReportPause(true) },
        { "behind another window", game => game.World.Life.ReportFocus(false) },
        { "killed five seconds later", game => game.Run(5.2f) },
        { "closed", game => game.World.Life.ReportClosing() },
    };

    [Theory]
    [MemberData(nameof(Leavings))]
    public void A_game_is_saved_before_it_can_be_lost(string how, Action<Playthrough> leave)
    {
        var disk = new Disk();
        using var game = RealGame.Begin(disk);
        // A fresh disk starts with no gems, so finding 7 later can only come from this line.
        game.Data.currencyGroup.addGem(7);
        leave(game);
        // The first game is still open here, so only what it wrote on leaving, or within the 5.2
        // seconds, can be found.
        using var next = new GameRun(disk.AfterCrash());
        Assert.True(next.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) == 7, how);
    }

    [Fact]
    public void A_full_disk_is_told_once_and_costs_no_save_when_there_is_room_again()
    {
        var disk = new Disk();
        using var game = RealGame.Begin(disk);
        game.Run(2);
        // From now on saving fails. The 6 seconds below are long enough for the game to try it by
        // itself.
        disk.IsFull = true;
        game.Data.currencyGroup.addGem(7);
        game.Run(6);
        Assert.True(SystemPanel.instance!.IsOpen);
        // The back key closes the message. In the next 12 seconds more attempts fail, but the
        // message must not come again.
        game.World.Input.ReportBack();
        game.Run(12);
        Assert.False(SystemPanel.instance.IsOpen);
        disk.IsFull = false;
        // Nobody changes anything after there is room, so the gems reach the disk only if the
        // failed save is still owed.
        game.Run(6);
        using var next = new GameRun(disk.AfterCrash());
        Assert.Equal(7, next.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    /// <summary>The new run, which has paid nothing yet, is saved and killed; then another one pays.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gold_for_the_time_away_outlives_a_kill(bool isInShow)
    {
        var time = new ManualTime();
        var disk = new Disk();
        using (var game = RealGame.BeginAt(12, 2, disk, time: time)) game.Run(10);
        time.Advance(3600);
        var owed = BigNumberAlpha.Zero;
        // The first run is killed with the popup still unpaid or in its show, and the second has
        // to offer the gold again and pay it.
        for (var run = 0; run < 2; run++)
        {
            using var game = RealGame.Begin(disk, time: time);
            game.Run(2);
            var popup = MainPanel.instance!.OfflinePopup!;
            Assert.True(popup.IsShowing);
            if (run == 0)
            {
                owed = game.Mode.owedOfflineGold;
                Assert.True(owed.HasValue());
                // Starts the doubled payment and stops one second into its show, when the gold
                // must not yet be lost from the save.
                if (isInShow) popup.BtnDoubleOk.Click();
                game.Run(isInShow ? 1 : 0);
                // Losing the focus saves; the disk taken next holds that state, and the closing of
                // this run after the continue no longer matters.
                game.World.Life.ReportFocus(false);
                disk = disk.AfterCrash();
                continue;
            }
            popup.BtnOk.Click();
            game.Data.saveGame();
            // Compared with the debt noted in the first run, so the kill may not have made it
            // smaller.
            Assert.True(game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) >= owed * 0.99999f);       // the last digit of a fraction may differ
            Assert.False(game.Mode.owedOfflineGold.HasValue());
        }
    }

    [Fact]
    public void Behind_another_window_nobody_is_away()
    {
        using var game = RealGame.BeginAt(12, 2);
        // A hundred rounds of 4 seconds make 400 seconds of play. If each short loss of focus left
        // some time counted as absence, it would add up here.
        for (var look = 0; look < 100; look++)
        {
            game.Run(4, 0.1f);
            game.World.Life.ReportFocus(false);
            game.World.Life.ReportFocus(true);
        }
        Assert.Equal(0, game.Mode.getOfflineSeconds(false));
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
        using (var game = RealGame.BeginAt(30, 0, disk))
        {
            // Everything raised here must be back at its start after the prestige: hero, skill,
            // king and gold.
            var (data, knight) = (game.Data, game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!);
            knight.levelUpTo(25);
            knight.GetSkills()![0].setLevel(3);
            data.leadersGroup.GetLeader(IDs.LEADER_KING)!.levelUpTo(25);
            data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
            // This gold has been dropped but not collected, and the gold monster below dies just
            // before the reset. Neither may pay into the new journey, where the gold must read 0.
            GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(500), 0), 5);
            data.saveGame();
            var monster = game.Battle!.spawnEnemy(WaveData.GOLD_MONSTER, false, 0)!;
            game.Frame(0.02f);
            monster.onDeath(null);              // it bursts during the farewell
            // Beating stage 30 makes 31 the highest stage, which must survive the reset although
            // the cheer for it is cut short.
            game.Battle.onTowerDestroy(GameCharacterType.ENEMY);
            game.Battle.prestige(25);           // amid the cheers for a new record
            game.Run(secondsToEnd);
            // Taken right after the call when no time has passed, so reset and payment must
            // already be saved together.
            if (isKilled) disk = disk.AfterCrash();
        }
        using (var run = new GameRun(disk))
        {
            var data = run.Data;
            Assert.Equal((1, 31, 1), (run.Mode.currentStage, run.Mode.highestStage, data.playTrackingGroup.PrestigateCount));
            // The achievement counts along with the tracking, and it too must have counted exactly
            // one prestige.
            Assert.Equal(1, data.challengeGroup.GetAchievements().First(goal => goal.baseData.countType == IDs.COUNT_PRESTIGE).CurrentCount);
            Assert.Equal(("25", "0"), (data.currencyGroup.GetDisplay(IDs.CURRENCY_HOLYDROP), data.currencyGroup.GetDisplay(IDs.CURRENCY_GOLD)));
            var knight = data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
            Assert.Equal((1, 1, 1), (knight.getLevel(), knight.GetSkills()![0].getLevel(), data.leadersGroup.GetLeader(IDs.LEADER_KING)!.getLevel()));
        }
    }

    [Fact]
    public void The_time_in_which_the_window_was_minimised_is_paid_for()
    {
        using var game = RealGame.BeginAt(12, 2);
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        game.Run(10);
        game.World.Life.ReportPause(true);
        game.World.Life.ReportFocus(false);
        // The hour passes between the two reports without a frame, so the game can learn of it
        // only from the clock on return.
        game.Time.Advance(3600);
        game.World.Life.ReportPause(false);
        game.World.Life.ReportFocus(true);
        Assert.True(MainPanel.instance!.OfflinePopup is { IsShowing: true });
    }

    [Fact]
    public void Who_left_in_the_dungeon_is_paid_once_back_in_the_battle()
    {
        using var game = RealGame.BeginAt(12, 2);
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        game.Run(10);
        // Kept now, because game.Mode is the dungeon once that has started, and the endless mode
        // is needed for the return.
        var battle = game.Mode;
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = game.Data.arenaGroup.GetDungeonLevels()[0];
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(10);
        game.World.Life.ReportPause(true);
        game.Time.Advance(3600);
        game.World.Life.ReportPause(false);
        game.Run(1);
        // Accepts a popup that does not exist as well as one that is hidden; only a visible one
        // would be wrong in the dungeon.
        Assert.NotEqual(true, MainPanel.instance!.OfflinePopup?.IsShowing);
        GameBattleInit.instance.backToHomeScene();
        game.Run(3);
        GameBattleInit.instance.startGame(battle);
        game.Run(3);
        Assert.True(MainPanel.instance.OfflinePopup is { IsShowing: true });
    }

    [Fact]
    public void The_picker_remembers_after_a_restart_who_led_the_last_journey()
    {
        var disk = new Disk();
        using (var game = RealGame.Begin(disk))
        {
            // The queen must be unlocked before she can lead, and she leads the journey that the
            // prestige ends.
            game.Data.leadersGroup.UnlockLeader(IDs.LEADER_QUEEN);
            game.Mode.equipKing(IDs.LEADER_QUEEN);
            game.Battle!.prestige();
            // The second reset puts a journey without a leader between her and the restart, so
            // remembering only the latest journey would lose her.
            game.Mode.prestigate();         // a journey that nobody has led
        }
        using var next = RealGame.Begin(disk);
        Assert.Equal(IDs.LEADER_QUEEN, next.Mode.getEquippedKingId());
    }

    /// <summary>Whoever has got far enough has days, without anybody's doing.</summary>
    [Fact]
    public void What_comes_so_often_in_a_day_comes_again_the_next_day()
    {
        using var game = RealGame.BeginAt(20, 2);
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        // Its appearances are counted until the limit of the day is reached, so that CanSpawn is
        // false before the clock moves.
        var gift = game.Data.giftGroup.FindLimitedBuildingGift();
        while (gift.CanSpawn()) gift.CountSpawn();
        game.World.Life.ReportPause(true);
        // One second beyond the end of the day is enough. No gift of the day is claimed, so the
        // count must start anew on resuming alone.
        game.Time.Advance(game.Data.checkinGroup.GetRemainSecondsOfDay() + 1);
        game.World.Life.ReportPause(false);
        game.Run(2);
        Assert.True(gift.CanSpawn());
    }
}
