/*
 * Checks which enemies waveManager puts into a wave. Draw sets up a stage of the run and asks for
 * its wave; CountOf and Describe turn the answer into numbers. The first run has fixed waves, so
 * they are compared exactly, while later runs are random and are checked by rules and by
 * frequency.
 */
namespace Varrow.Battle.Tests;

public class WaveTests
{
    private const int Boss = WaveData.BOSS, Gold = WaveData.GOLD_MONSTER;

    /// <summary>
    /// The expected numbers are pairs of enemy id and quantity, in order: 0, 2, 1, 1, Boss, 1 means
    /// two of enemy 0, one of enemy 1 and one boss.
    /// </summary>
    [Theory]
    [InlineData(1, true, new[] { 0, 1 })]
    [InlineData(4, true, new[] { 0, 2 })]
    [InlineData(5, true, new[] { 0, 2, 1, 1, Boss, 1 })]
    [InlineData(12, true, new[] { 0, 1, 1, 1, 2, 1, Boss, 1 })]
    [InlineData(12, false, new[] { 0, 1, 1, 1, 2, 1 })]
    [InlineData(16, false, new[] { 0, 2, 3, 1 })]
    [InlineData(30, true, new[] { 0, 2, 1, 1, 3, 1, Boss, 1 })]
    public void The_first_run_has_fixed_waves(int stage, bool isLast, int[] expected)
    {
        using var run = new GameRun();
        Assert.Equal(expected, Describe(Draw(run, stage, isLast)));
    }

    [Fact]
    public void Later_runs_draw_rows_with_at_most_one_gold_monster_and_a_boss_only_at_the_end()
    {
        using var run = new GameRun();
        // Counting a prestige ends the first run; without it the fixed waves would come.
        run.Data.playTrackingGroup.CountPrestige();
        var (goldWaves, goldMonsters) = (0, 0);
        for (var i = 0; i < 40_000; i++)
        {
            var isLast = i % 2 == 0;
            var wave = Draw(run, 7, isLast);
            var total = wave.getSpawnsData().Sum(info => info.quantity);
            var gold = CountOf(wave, Gold);
            Assert.Equal(isLast ? 1 : 0, CountOf(wave, Boss));
            Assert.InRange(total, 3, 7);
            if (wave.isGoldWave())
            {
                // A gold wave is five gold monsters and nothing else, and it does not take the
                // place of a last wave.
                Assert.Equal((5, 5, false), (total, gold, isLast));
                goldWaves++;
            }
            else
            {
                Assert.InRange(gold, 0, 1);
                goldMonsters += gold;
            }
        }
        // Half of the 40,000 draws are not last waves, so about 20,000 / 1000 = 20 gold waves are
        // expected. The wide range keeps chance from failing the test.
        Assert.InRange(goldWaves, 2, 50);           // one in a thousand, where no boss comes
        // About 40,000 / 100 = 400 are expected, counted outside gold waves only.
        Assert.InRange(goldMonsters, 250, 550);     // one in a hundred
    }

    [Fact]
    public void A_typical_wave_for_the_time_away_holds_nothing_golden()
    {
        using var run = new GameRun();
        run.Data.playTrackingGroup.CountPrestige();
        // At one in a hundred, 3000 ordinary draws would show about 30 gold monsters, so none at
        // all is no accident.
        for (var i = 0; i < 3000; i++) Assert.Equal(0, CountOf(Draw(run, 40, false, true), Gold));
    }

    /// <summary>
    /// Changes the run's current stage data in place, so each call must set the stage anew before
    /// it moves on to the boss wave.
    /// </summary>
    private static WaveData Draw(GameRun run, int stage, bool isLast, bool forOfflineGold = false)
    {
        var at = run.Mode.CurrentStageData;
        at.matchInfo(1, stage, 0);
        if (isLast) at.toBossWave();
        return run.Data.waveManager.getWaveData(at, forOfflineGold, false);
    }

    private static int CountOf(WaveData wave, int id) => wave.getSpawnsData().Where(info => info.enemyId == id).Sum(info => info.quantity);
    private static IEnumerable<int> Describe(WaveData wave) => wave.getSpawnsData().SelectMany(info => new[] { info.enemyId, info.quantity });
}
