/*
 * Tests power-ups from unlocking, stock and purchase to what they change in the battle and how
 * that ends. A power-up holds its own stock and remaining seconds, while its effect is read from
 * GameProperties. Updates of the mode, or of the power-up itself, run the time down and bring the
 * effect into line, so tests give time first and update after. Speeds are worked out by Faster
 * from the sheet, where a bonus of 50 means 1.5, so the tests hold when the sheet changes.
 */
namespace Varrow.Battle.Tests;

public class PowerUpTests
{
    /// <summary>The game's speed as the sheet has it.</summary>
    private static float Faster(PowerUpData speed) => 1 + speed.baseData.Attributes.Single(a => a.id == IDs.ATT_POWER_UPS_SPEED_BONUS).value / 100;

    [Fact]
    public void Unlocking_and_rewards_reach_the_battle_of_the_right_mode()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            // Speed belongs to the normal mode and the freezing of time to the dungeon, so the
            // rewards must find their way to two different modes.
            foreach (var id in new[] { IDs.POWER_UPS_SPEED, IDs.POWER_UPS_FREEZE_TIME })
            {
                Assert.False(run.Data.shopItemGroup.GetPowerUp(id)!.Unlocked);
                LogicGeneral.CollectRewards([new RewardInfo(IDs.REWARD_TYPE_UNLOCK_POWERUP, id, 1), new RewardInfo(IDs.REWARD_TYPE_POWER_UP, id, 3)]);
                LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_POWER_UP_DURATION, id, 20));
            }
            run.Data.saveGame();
        }
        using (var run = new GameRun(store))
        {
            var modes = run.Data.gamePlayGroup.GameModeManager;
            // Read from the modes and not from the shop, to show that what was saved reaches the
            // objects used in battle.
            foreach (var inBattle in new[] { modes.getGame(IDs.MODE_NORMAL)!.getPowerUpById(IDs.POWER_UPS_SPEED)!, modes.getGame(IDs.MODE_DUNGEON)!.getPowerUpById(IDs.POWER_UPS_FREEZE_TIME)! })
                Assert.Equal((true, 3, 20), (inBattle.Unlocked, inBattle.stockNumber, inBattle.SecondsRemain));
            Assert.Null(modes.NormalGame.getPowerUpById(IDs.POWER_UPS_FREEZE_TIME));
        }
    }

    [Fact]
    public void The_effect_lasts_as_long_as_the_time_and_rests_with_its_mode()
    {
        using var field = new BattleField();
        var run = field.Run;
        var battle = GameProperties.getInstance();
        var speed = run.Mode.getPowerUpById(IDs.POWER_UPS_SPEED)!;
        speed.Unlock(false);
        speed.AddToStock(1);
        // Claim takes the one piece from the stock, gives the full duration and raises the speed
        // at once, before any update.
        Assert.Equal(IDs.POWER_UPS_SPEED, speed.Claim()!.Single().id);
        Assert.Equal((Faster(speed), speed.duration, 0), (battle.getGameSpeed(), speed.SecondsRemain, speed.stockNumber));

        // Takes the effect out of the battle but keeps the seconds, so the next update brings it
        // back and counts one second off.
        run.Mode.stopAllPowerUps(false);
        Assert.Equal(1, battle.getGameSpeed());
        run.Mode.onManagedUpdated(1);
        Assert.Equal((Faster(speed), speed.duration - 1), (battle.getGameSpeed(), speed.SecondsRemain));

        // One second more than is left: the time must end at 0 and not below it.
        run.Mode.onManagedUpdated(speed.duration);
        Assert.Equal((1, 0), (battle.getGameSpeed(), speed.SecondsRemain));
    }

    /// <summary>In the dungeon, which alone has a clock to freeze.</summary>
    [Fact]
    public void What_a_power_up_changes_ends_with_its_time()
    {
        const float Short = 1;
        using var field = new BattleField();
        var data = field.Run.Data;
        var dungeon = data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = data.arenaGroup.GetDungeonLevels()[0];
        data.gamePlayGroup.GameModeManager.CurrentGameMode = dungeon;
        // Without an attack of its own the hero's damage would be 0, and a damage boost would have
        // nothing to raise.
        var hero = field.Hero(0, (IDs.ATT_BASE_MELEE_ATTACK, 10));
        var battle = GameProperties.getInstance().setBoostGoldDrop(1);
        // Looks at effects that last, so power-ups of a second or less are passed over.
        foreach (var powerUp in data.shopItemGroup.GetPowerUps(false).FindAll(static powerUp => powerUp.duration > Short))
        {
            // Taken anew for each power-up, so a change that one leaves behind is caught in its
            // own round.
            var (name, before) = (powerUp.GetName(), Strength());
            powerUp.AddDuration(60);
            powerUp.onManagedUpdated(Short);
            Assert.True(before != Strength(), $"{name} changes nothing.");
            // Passing exactly the seconds that are left brings the power-up to its end.
            powerUp.onManagedUpdated(powerUp.SecondsRemain);
            // The name stands on both sides so that a failure tells which power-up it was.
            Assert.Equal((name, before), (name, Strength()));
        }

        (BigNumberAlpha, bool, bool, float, float, float, float) Strength() => (hero.getDamage(true, false), battle.isShield(), battle.isAutoTap(),
            battle.getGameSpeed(), battle.getBoostGoldDrop(), battle.getTimerBoost(), battle.getUltimateSkillTimeBoost());
    }

    [Fact]
    public void An_artifact_for_boots_hurries_also_those_that_run()
    {
        using var field = new BattleField();
        var run = field.Run;
        var speed = run.Mode.getPowerUpById(IDs.POWER_UPS_SPEED)!;
        speed.AddDuration(60);
        run.Mode.onManagedUpdated(1);
        // Put on while the speed is already raised; the next update must take it in. The 50 adds
        // 0.5 to the speed and does not multiply the sheet's bonus.
        run.Data.WearArtifact((IDs.ATT_ARTIFACT_POWER_UPS_SPEED_UP_VALUE, 50));
        run.Mode.onManagedUpdated(1);
        Assert.Equal(Faster(speed) + 0.5f, GameProperties.getInstance().getGameSpeed());
    }

    [Fact]
    public void What_began_while_the_player_was_at_home_is_seen_when_he_is_back()
    {
        using var field = new BattleField();
        var shell = FixedShell.Open();
        field.Hero(0);
        field.Enemy(30);
        foreach (var id in (int[])[IDs.POWER_UPS_SPEED, IDs.POWER_UPS_DAMAGE_BOOST]) field.Run.Mode.getPowerUpById(id)!.AddDuration(60);
        shell.ShowHomeUI();
        // The seconds were given before the player went home, but the first update after that
        // comes here, while the battle is out of sight.
        field.Play(0.1f);
        shell.ShowBattleUI();
        field.Play(0.1f);
        Assert.NotNull(field.Run.World.Find<FxPowerUpSpeedUp>());
        Assert.NotNull(field.Run.World.Find<FxPowerUpBuffDmg>());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_great_blow_holds_the_battle_back_alike_at_every_speed(float speed)
    {
        using var field = new BattleField();
        var battle = GameProperties.getInstance().setGameSpeed(speed);
        battle.holdBreath(0.3f);
        var fought = 0f;
        // One second in 120 frames. Without the hold, fought would come to speed itself.
        for (var frame = 0; frame < 120; frame++)
        {
            field.Run.Frame(1 / 120f);
            fought += battle.getGameTimeDelta();
        }
        // The difference is the battle time lost. It must lie in the same narrow range at speed 1
        // and at speed 3, where a loss that grew with the speed would be three times as large.
        Assert.InRange(speed - fought, 0.22f, 0.27f);
    }

    [Fact]
    public void Loading_another_game_leaves_nothing_of_this_one()
    {
        using var field = new BattleField();
        var run = field.Run;
        run.Data.saveGame();
        // Read after saveGame and before any power-up is added, so importing it must bring back a
        // game without them.
        var copy = OneKeyDataSaver.create("gD", new PrefFileData()).getFullDataContent();
        run.Data.shopItemGroup.AddPowerUp(IDs.POWER_UPS_FREEZE_TIME, 3);
        var speed = run.Mode.getPowerUpById(IDs.POWER_UPS_SPEED)!;
        speed.AddDuration(60);
        run.Mode.onManagedUpdated(1);
        Assert.Equal(Faster(speed), GameProperties.getInstance().getGameSpeed());
        // The import comes while the speed is raised, so the running effect has to end along with
        // the stock.
        Assert.True(run.Data.ImportData(copy));
        run.Mode.onManagedUpdated(1);
        Assert.Equal((1, 0), (GameProperties.getInstance().getGameSpeed(), run.Data.shopItemGroup.GetPowerUpItemQuantity(IDs.POWER_UPS_FREEZE_TIME)));
    }

    [Fact]
    public void Buying_stops_at_the_purse_and_at_the_limit()
    {
        using var run = new GameRun();
        var bag = run.Mode.getPowerUpById(IDs.POWER_UPS_GOLD_BAG)!;
        var price = (int)bag.baseData.defaultPrice;
        // With no gems nothing can be bought, and with an empty stock Claim gives null.
        Assert.False(bag.PurchaseNow());
        Assert.Null(bag.Claim());
        // Enough for a hundred, so that the loop below ends at the limit and not at the purse.
        run.Data.currencyGroup.addGem(price * 100);
        var bought = 0;
        while (bag.PurchaseNow()) bought++;
        Assert.Equal((bag.baseData.MaxBuySesson, bought), (bought, bag.stockNumber));
        Assert.Equal(price * (100 - bought), run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        // A new run lifts the limit, and the gems left over pay for one more.
        run.Mode.prestigate();
        Assert.True(bag.PurchaseNow());
    }
}
