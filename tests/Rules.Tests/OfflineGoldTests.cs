/*
 * Checks the gold that heroes earn while the game is closed. Most tests call
 * LogicGeneral.calcOfflineGold with a given time and hero level and compare the result with wave
 * gold worked out through GameStageData and calcWaveGold. The last test takes the whole path:
 * save, let time pass, open again and ask the game mode, which pays once. The helper sides
 * prepares the two unit groups that the calculation needs, but the heroes who fight are those
 * equipped in the mode.
 */
namespace Varrow.Rules.Tests;

public class OfflineGoldTests
{
    /// <summary>
    /// The hero level passed to the calculation, high enough to win the first waves without
    /// trouble.
    /// </summary>
    private const int Strong = 200;

    /// <summary>Strong heroes need 20 seconds for a wave. The first stages have 1, 1, 2 and 2 waves.</summary>
    [Theory]
    [InlineData(20, new[] { 1 })]
    [InlineData(100, new[] { 1, 2, 3, 3, 4 })]
    public void Heroes_clear_wave_after_wave(int seconds, int[] stages)
    {
        using var run = new GameRun();
        var (heroes, enemies) = sides(run);
        run.Mode.equipHero(2, 0);

        var expected = BigNumberAlpha.Zero;
        foreach (var stage in stages)
        {
            var at = new GameStageData(0, run.Mode);
            at.matchInfo(1, stage, 0);
            expected += LogicGeneral.calcWaveGold(run.Data.waveManager.getWaveData(at, true, false), enemies, stage);
        }
        var paid = LogicGeneral.calcOfflineGold(seconds, run.Mode, heroes, enemies, Strong, 1)!.Value;
        Assert.Equal(1, (paid / expected).readableValue, 0.01f);
        // The calculation plays ahead on its own, and the stage and wave of the real game must not
        // move.
        Assert.Equal((1, 1), (run.Mode.CurrentStageData.CurrentStage, run.Mode.CurrentStageData.CurrentWave));
    }

    [Fact]
    public void Before_a_wave_that_is_too_strong_the_gold_comes_evenly()
    {
        using var run = new GameRun();
        var (heroes, enemies) = sides(run);
        Assert.Null(LogicGeneral.calcOfflineGold(1000, run.Mode, heroes, enemies, Strong, 1));       // nobody fights
        run.Mode.equipHero(0);
        BigNumberAlpha Paid(float seconds, int level) => LogicGeneral.calcOfflineGold(seconds, run.Mode, heroes, enemies, level, 251)!.Value;
        // At level 1 the heroes are stuck, so three times the time brings three times the gold.
        // Strong heroes move on and earn more than ten times as much in the same time.
        Assert.Equal(3, (Paid(3000, 1) / Paid(1000, 1)).readableValue, 0.01f);
        Assert.True(Paid(1000, 1) * 10 < Paid(1000, Strong));
    }

    /// <summary>They stay at the wave that is too strong without artifacts, and need 20 seconds for it.</summary>
    [Fact]
    public void Artifacts_make_the_heroes_faster_but_take_them_no_further()
    {
        using var run = new GameRun();
        var (heroes, enemies) = sides(run);
        run.Mode.equipHero(0);
        run.Data.WearArtifact((IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, 1e12f));
        var at = new GameStageData(0, run.Mode);
        at.matchInfo(1, 26, 0);
        var gold = LogicGeneral.calcWaveGold(run.Data.waveManager.getWaveData(at, true, false), enemies, 26);
        var paid = LogicGeneral.calcOfflineGold(1000, run.Mode, heroes, enemies, 1, 251)!.Value;
        // 1000 seconds at 20 a wave pay the same wave 50 times. If the artifact also helped them
        // past it, they would earn the gold of other waves and the ratio would be off.
        Assert.Equal(50, (paid / gold).readableValue, 0.5f);
    }

    /// <summary>
    /// A break must be longer than 300 seconds to count. From 301 on it is paid from its first
    /// second, not just for the part above the limit, and the longest case is cut to
    /// getMaxOfflineSeconds.
    /// </summary>
    [Theory]
    [InlineData(300, 0)]
    [InlineData(301, 301)]
    [InlineData(100_000, 100_000)]
    public void Short_breaks_pay_nothing_and_long_ones_what_the_castle_allows(int away, int paidSeconds)
    {
        var (store, time) = (new MemoryStore(), new ManualTime());
        using (var run = new GameRun(store, time))
        {
            run.Mode.equipHero(0);
            run.Mode.onManagedUpdated(6);
            run.Data.saveGame();
        }
        // The clock is shared by both runs and moves while no game is open, as in a real break.
        time.Advance(away);
        using (var run = new GameRun(store, time))
        {
            var (heroes, enemies) = sides(run);
            var expected = paidSeconds == 0 ? null : LogicGeneral.calcOfflineGold(Math.Min(paidSeconds, run.Mode.getMaxOfflineSeconds()), run.Mode, heroes, enemies, -1, -1);
            Assert.Equal(expected, run.Mode.calcOfflineGold(heroes, enemies));
            // The first call uses the break up, so a second one finds nothing to pay.
            Assert.Null(run.Mode.calcOfflineGold(heroes, enemies));
        }
    }

    /// <summary>
    /// Takes in the whole list of heroes, equipped or not, and the enemies of the game data.
    /// </summary>
    private static (UnitGroup Heroes, UnitGroup Enemies) sides(GameRun run)
    {
        var (heroes, enemies) = (new UnitGroup(), new UnitGroup());
        foreach (var hero in run.Data.heroesGroup.mHeroesList) heroes.addData(CharacterData.create(hero));
        foreach (var enemy in run.Data.enemiesGroup.getEnemies()) enemies.addData(CharacterData.create(enemy));
        return (heroes, enemies);
    }
}
