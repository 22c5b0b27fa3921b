/*
 * Plays real battles without a window and checks what each power-up does to damage, health, waves,
 * gold and speed. Each test starts a game through RealGame.BeginAt at a stage and a number of
 * waves before its boss, hands out the power-up through Use, lets game time pass and reads the
 * battle or the stage data again. Values to compare with are read before Use, because the effect
 * may set in at once.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class PowerUpInBattleTests
{
    /// <summary>Also if it is used while a won stage is cheered.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void More_damage_reaches_everybody_at_once_and_ends_with_the_time(bool isCheered)
    {
        // Stage 12 with CurrentWave set three below TotalWave, so the won wave of the second case
        // is not the boss.
        using var game = RealGame.BeginAt(12, 3);
        if (isCheered) game.Battle!.onTowerDestroy(GameCharacterType.ENEMY);
        var king = game.Battle!.getMyTower(GameCharacterType.ALLIES)!;
        // The tuple is evaluated from left to right: the plain damage is read first, then the
        // boost is used. Swapped, both readings would be boosted and the ratio would be 1.
        var (plain, stew) = (king.getMainDamage(), Use(game, IDs.POWER_UPS_DAMAGE_BOOST));
        // This attribute is a fraction, so 0.5 would mean 1.5 times the damage. The speed and gold
        // attributes below are percentages and are divided by 100.
        Assert.Equal(1 + stew.GetAttributeValue(IDs.ATT_POWER_UPS_DAMAGE_BOOST), (king.getMainDamage() / plain).readableValue, 1e-3f);
        Assert.All(game.Battle.getAliveTroops(), ally => Assert.True(ally.getDurationEffectManager().getEffectValue(ID.EFFECT_POWER_UP_DMG) > 0));

        stew.stopRunning(true);
        Assert.Equal(plain, king.getMainDamage());
        Assert.Equal(0, king.getDurationEffectManager().getEffectValue(ID.EFFECT_POWER_UP_DMG));
    }

    [Fact]
    public void A_shield_keeps_everybody_whole()
    {
        using var game = RealGame.BeginAt(40, 3);
        // Set above the 20 seconds played, so the shield cannot run out before health is looked
        // at.
        Use(game, IDs.POWER_UPS_SHIELD).SecondsRemain = 30;
        game.Run(20);
        var allies = game.Battle!.getAliveTroops();
        // Assert.All looks at living troops alone, so the count has to show first that nobody has
        // fallen.
        Assert.Equal(game.Mode.getTotalEquippedHeroes(), allies.Count);
        Assert.All(allies, ally => Assert.Equal(100, ally.getHealthController().getHpPercentage()));
    }

    /// <summary>From the moment in which the wave sets out.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(6)]
    public void A_shortcut_leads_to_the_next_wave_and_a_gold_bag_pays_its_waves(float seconds)
    {
        using var game = RealGame.BeginAt(12, 3);
        game.Run(seconds);
        var wave = game.Mode.CurrentStageData.CurrentWave;
        Use(game, IDs.POWER_UPS_SKIP_WAVE);
        game.Run(4);
        Assert.Equal(wave + 1, game.Mode.CurrentStageData.CurrentWave);

        // With the fight paused no new gold is earned, so the difference measured below comes from
        // the bag.
        game.Battle!.setGameState(GAME_STATE.PAUSE);
        game.Run(60);                   // what lay on the field is collected
        var (worth, gold) = (game.Battle.calcCurrentWaveGold(), game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD));
        // The wave's own worth plus the percentage: an attribute of 400 would make 1 + 4 = 5 waves
        // of gold.
        var waves = 1 + Use(game, IDs.POWER_UPS_GOLD_BAG).GetAttributeValue(IDs.ATT_POWER_UPS_WAVE_GOLD_MULTIPLIER) / 100;
        game.Run(60);
        Assert.Equal(waves, ((game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) - gold) / worth).readableValue, 0.1f);
    }

    [Theory]
    [InlineData(GameCharacterType.ENEMY, 1, 1)]
    [InlineData(GameCharacterType.ENEMY, 2, 0)]
    [InlineData(GameCharacterType.ALLIES, 1, 2)]
    [InlineData(GameCharacterType.ALLIES, 2, 1)]
    public void Between_two_fights_a_shortcut_waits_for_the_next(GameCharacterType beaten, int shortcuts, int beforeBoss)
    {
        // The start is three waves before the boss. A win takes one wave by itself and a loss
        // none, then each shortcut takes one: 3 - 1 - 2 = 0 after a win with two shortcuts, 3 - 0
        // - 2 = 1 after a loss with two.
        using var game = RealGame.BeginAt(12, 3);
        game.Battle!.onTowerDestroy(beaten);
        // Half a second later the next fight has not begun, so the shortcuts are used in the gap.
        game.Run(0.5f);
        for (; shortcuts > 0; shortcuts--) Use(game, IDs.POWER_UPS_SKIP_WAVE);
        game.Run(6);
        Assert.Equal(beforeBoss, game.Mode.CurrentStageData.TotalWave - game.Mode.CurrentStageData.CurrentWave);
    }

    /// <summary>Used against the last boss of a world, or while he is cheered.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_shortcut_takes_one_wave_also_on_the_way_to_a_new_world(bool isBeaten, int wave)
    {
        // Zero waves before the boss is the boss himself. Unbeaten, he is what the shortcut skips,
        // which leads to wave 1 of stage 40; beaten, the win leads there and the shortcut goes on
        // to wave 2.
        using var game = RealGame.BeginAt(39, 0);
        if (isBeaten) game.Battle!.onTowerDestroy(GameCharacterType.ENEMY);
        Use(game, IDs.POWER_UPS_SKIP_WAVE);
        game.Run(6);
        Assert.Equal((40, wave), (game.Mode.currentStage, game.Mode.CurrentStageData.CurrentWave));
    }

    /// <summary>Neither while he leaps off nor on the wave that comes again and again before him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shortcut_is_not_spent_before_the_boss_who_was_lost_or_left(bool isLost)
    {
        using var game = RealGame.BeginAt(12, 0);
        game.Run(5);
        if (isLost) game.Battle!.onTowerDestroy(GameCharacterType.ALLIES);
        else game.Battle!.leaveBossFight();
        var waves = 0;
        // Listening starts after the loss or the retreat, so the one change counted is the return
        // to the wave before the boss.
        TGame.addListener<WaveChangeEvent>(_ => waves++);
        var shortcut = Use(game, IDs.POWER_UPS_SKIP_WAVE);
        game.Run(7);
        Assert.Equal((1, true), (waves, shortcut.IsRunning()));

        // Now the boss is there to be skipped: the stage goes up to 13 and the shortcut is used
        // up.
        game.Battle!.startFightBossNow();
        game.Run(4);
        Assert.Equal((13, false), (game.Mode.currentStage, shortcut.IsRunning()));
    }

    /// <summary>After a loss it goes on with the next fight; a run takes it along when it ends.</summary>
    [Fact]
    public void A_power_up_rests_after_a_loss_and_ends_with_the_run()
    {
        using var game = RealGame.BeginAt(30, 3);
        var (speed, battle) = (Use(game, IDs.POWER_UPS_SPEED), GameProperties.getInstance());
        game.Battle!.onTowerDestroy(GameCharacterType.ALLIES);
        // Speed is read once the field is empty of enemies, which is the rest between two fights.
        game.RunUntil(() => game.Battle.getAliveEnemies().Count == 0);
        Assert.Equal(1, battle.getGameSpeed());
        game.Run(3);
        Assert.Equal(1 + speed.GetAttributeValue(IDs.ATT_POWER_UPS_SPEED_BONUS) / 100, battle.getGameSpeed());

        game.Battle.prestige();
        Assert.Equal((1, 0), (battle.getGameSpeed(), speed.SecondsRemain));
    }

    /// <summary>
    /// Unlocks the power-up and puts one in stock before claiming it, so a test does not depend on
    /// what the player owns. The id has to exist in the current mode.
    /// </summary>
    private static PowerUpData Use(Playthrough game, int id)
    {
        var powerUp = game.Mode.getPowerUpById(id)!;
        powerUp.Unlock(false);
        powerUp.AddToStock(1);
        powerUp.Claim();
        return powerUp;
    }
}
