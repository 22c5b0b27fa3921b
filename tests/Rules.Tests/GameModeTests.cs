/*
 * Drives the game mode inside a GameRun and checks how stages, worn heroes, bought levels, time
 * and resets hang together. A test sets its state through run.Mode and run.Data, acts, and reads
 * the outcome back from that same run. Where loading matters, one run saves into a MemoryStore and
 * is disposed before a second run opens the same store. Events are gathered only from the call of
 * Hear on, so the setup has to come before it.
 */
namespace Varrow.Rules.Tests;

public class GameModeTests
{
    /// <summary>
    /// A stage ends with wave 10: one step from stage 27, wave 10 gives stage 28, wave 1, while a
    /// step of 0 leaves both as they are.
    /// </summary>
    [Theory]
    [InlineData(27, 9, 1, 27, 10)]
    [InlineData(27, 10, 1, 28, 1)]
    [InlineData(27, 1, 0, 27, 1)]
    [InlineData(1, 1, 1, 2, 1)]
    public void Waves_lead_from_stage_to_stage(int stage, int wave, int step, int nextStage, int nextWave)
    {
        using var run = new GameRun();
        var at = run.Mode.CurrentStageData;
        // matchInfo takes the wave first and then the stage, the reverse of the parameters above.
        at.matchInfo(wave, stage, 0);
        at.addWave(step);
        // The stage is compared twice because the mode keeps its own currentStage, which has to
        // follow the stage data.
        Assert.Equal((nextStage, nextWave, nextStage), (at.CurrentStage, at.CurrentWave, run.Mode.currentStage));
        Assert.Equal(LogicGeneral.calcTotalWaveOfStage(nextStage, 0, true), at.TotalWave);
    }

    [Fact]
    public void A_new_stage_is_told_once_and_a_forecast_beside_the_mode_tells_nothing()
    {
        using var run = new GameRun();
        run.Mode.CurrentStageData.matchInfo(1, 10, 0);
        var stages = run.Hear<StageChangeEvent>();
        var records = run.Hear<HighestStageChangeEvent>();

        // Setting the stage that is already reached must raise no event, so the list starts with
        // the step from 10 to 11.
        run.Mode.CurrentStageData.CurrentStage = 10;
        // This stage data knows the mode but is not its current one. If its stage 50 leaked
        // through, there would be a second record and a highest stage of 50 instead of 11.
        new GameStageData(0, run.Mode).matchInfo(1, 50, 0);
        run.Mode.CurrentStageData.CurrentStage = 11;
        run.Mode.CurrentStageData.CurrentStage = 4;

        // Falling back from 11 to 4 is a change of stage but not a record.
        Assert.Equal([(10, 11), (11, 4)], stages.Select(e => (e.previousStage, e.currentStage)));
        Assert.Single(records);
        Assert.Equal((4, 11), (run.Mode.currentStage, run.Mode.highestStage));
    }

    [Fact]
    public void A_save_without_a_stage_record_keeps_its_stage()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            // The number is written straight into the stored value, past the stage data, so only
            // this value can tell the next run about stage 57. The wave then starts at 1.
            run.Mode.getDataById<IntegerData>(GameModeData.ID_CURRENT_STAGE)!.setValue(57);
            run.Data.saveGame();
        }
        using (var run = new GameRun(store)) Assert.Equal((57, 1, 10), (run.Mode.CurrentStageData.CurrentStage, run.Mode.CurrentStageData.CurrentWave, run.Mode.CurrentStageData.TotalWave));
    }

    [Fact]
    public void Heroes_take_the_first_free_slot()
    {
        using var run = new GameRun();
        run.Mode.equipHero(0, 3);
        run.Mode.equipHero(2, 7);
        // Without a slot the hero goes to the lowest empty one: hero 5 fills the gap at 1, and
        // hero 1 then gets slot 3, since 2 is taken. An empty slot reads as -1.
        run.Mode.equipHero(5);
        run.Mode.equipHero(1);
        Assert.Equal([3, 5, 7, 1, -1], Enumerable.Range(0, 5).Select(run.Mode.getEquippedHeroIdAt));
        Assert.Equal((4, 2), (run.Mode.getTotalEquippedHeroes(), run.Mode.getIndexOfHeroInEquippedList(7)));
    }

    [Fact]
    public void A_hero_behind_an_empty_slot_can_be_upgraded_too()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(7)!;
        hero.unlock();
        // Slots 0 and 1 stay empty, so a search that stopped at the first empty slot would miss
        // this hero.
        run.Mode.equipHero(2, 7);
        Assert.False(run.Mode.HasUpgradableHero());
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, hero.getLevelUpCost(hero.getLevel()));
        Assert.True(run.Mode.HasUpgradableHero());
    }

    /// <summary>Only after the first one, and never the last one of a rank.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(100, 9)]
    public void An_artifact_gives_free_levels_to_whoever_buys_many(int chance, int expected)
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        run.Data.WearArtifact((IDs.ATT_MYTHICAL_FREE_UPGRADE_CHANCE, chance));
        // The gold pays for exactly one level. With a chance of 0 that leads from 1 to 2; with 100
        // the free levels carry on to 9.
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, hero.getLevelUpCost(hero.getLevel()));
        Assert.True(run.Mode.LevelUp(hero, isAllIn: true));
        Assert.Equal(expected, hero.getLevel());
        // The gold is spent, and free levels do not come without a paid one.
        Assert.False(run.Mode.LevelUp(hero, isAllIn: true));
    }

    /// <summary>Away for how long, and what of it counts. A restart at once must not count as years.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(301)]
    [InlineData(40_000)]
    public void Time_away_is_measured_between_runs(int away)
    {
        var store = new MemoryStore();
        var time = new ManualTime();
        // Both runs share the store and the clock. The clock is moved by hand, which is why the
        // seconds can be compared exactly.
        using (var run = new GameRun(store, time))
        {
            run.Mode.onManagedUpdated(6);
            run.Data.saveGame();
        }
        time.Advance(away);
        using (var run = new GameRun(store, time))
        {
            Assert.Equal(away, run.Mode.getOfflineSeconds(false));
            // Regaining the focus ends the absence: asked with false the mode now says 0, while
            // with true it still gives the whole time away.
            run.Mode.onApplicationFocus(true);
            Assert.Equal(away, run.Mode.getOfflineSeconds(true));
            Assert.Equal(0, run.Mode.getOfflineSeconds(false));
        }
    }

    /// <summary>
    /// Near 150000 a float moves in steps of 1/64 second, more than twice a frame of 1/144. Adding
    /// single frames to such a float would round back each time, and the play time would stand
    /// still.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(150_000)]
    public void Play_time_counts_on_after_days(float before)
    {
        using var run = new GameRun();
        run.Mode.getDataById<FloatData>(GameModeData.ID_PLAY_SECONDS)!.setValue(before);
        // 2880 frames of 1/144 second make the 20 seconds expected below.
        for (var frame = 0; frame < 144 * 20; frame++)
        {
            run.Frame(1 / 144f);
            run.Mode.onManagedUpdated(0);
        }
        Assert.Equal(20, run.Mode.getPlaySeconds() - before, 0.02f);
    }

    [Fact]
    public void A_reset_keeps_the_highest_stage()
    {
        using var run = new GameRun();
        run.Mode.CurrentStageData.matchInfo(5, 40, 0);
        run.Mode.equipKing(0);
        run.Mode.equipHero(3);
        // resetGame(true) leaves king and hero in their places; only prestigate below empties them
        // and goes back to stage 1.
        run.Mode.resetGame(true);
        Assert.Equal((0, 1), (run.Mode.getEquippedKingId(), run.Mode.getTotalEquippedHeroes()));
        run.Mode.prestigate();
        Assert.Equal((1, 1, 1, 40), (run.Mode.currentStage, run.Mode.CurrentStageData.CurrentStage, run.Mode.CurrentStageData.CurrentWave, run.Mode.highestStage));
        Assert.Equal((-1, 0), (run.Mode.getEquippedKingId(), run.Mode.getTotalEquippedHeroes()));
    }
}
