/*
 * Checks the rules that are plain calculations: growth of stats, waves, worlds, weighted picks,
 * prestige pay, event currencies and the aiming of shots. Most are static methods of LogicGeneral,
 * called with numbers whose results can be worked out by hand. Several still need a GameRun to be
 * open, though they are not given it. Where chance plays a part, the tests check ranges and shares
 * instead of single results.
 */
using System.Numerics;

namespace Varrow.Rules.Tests;

public class FormulaTests
{
    /// <summary>A stat of 100 that grows x 2 per level, x 10 per block of ten levels and x 3 per rank.</summary>
    [Theory]
    [InlineData(1, 1, 0, 0, 100)]
    [InlineData(2, 1, 0, 0, 200)]
    [InlineData(9, 1, 0, 0, 25_600)]
    [InlineData(10, 1, 0, 0, 512_000)]      // the last level of a block leaps ahead
    [InlineData(11, 1, 0, 0, 1_024_000)]
    [InlineData(1, 3, 0, 0, 900)]
    [InlineData(0, 0, 0, 0, 100)]
    [InlineData(1, 1, 0.5f, 0.2f, 180)]
    public void Stats_grow(int level, int rank, float itemBonus, float artifactBonus, float expected)
    {
        using var run = new GameRun();
        var hero = new HeroData(99, "", false, 0, [new AttributeParse { id = IDs.ATT_BASE_HP, value = 100 }]);
        // The last three numbers are the factors per block, level and rank. Level 10 gives 100 x
        // 2^9 x 10 = 512,000 and rank 3 gives 100 x 3^2 = 900. The item and artifact bonuses
        // multiply each other, 1.5 x 1.2 = 1.8, and level and rank 0 count as 1.
        var value = LogicGeneral.getValue(hero, IDs.ATT_BASE_HP, level, rank, itemBonus, artifactBonus, 10, 2, 3);
        // Compares the ratio, so the tolerance is the same share of a small and of a huge value.
        Assert.Equal(1, (value / expected).readableValue, 1e-4f);
        // A stat that the hero has no attribute for is 0, whatever the level.
        Assert.Equal(0, LogicGeneral.getValue(hero, IDs.ATT_BASE_ARMOR, level, rank, itemBonus, artifactBonus, 10, 2, 3));
    }

    [Fact]
    public void Prices_do_not_end_where_small_numbers_do()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(0)!;
        // Values that had run into infinity would be equal, so a strict rise shows that the
        // numbers still hold at level 1000.
        Assert.True(hero.getLevelUpCost(1000) > hero.getLevelUpCost(999));
        Assert.True(hero.getHpByLevel(1000) > hero.getHpByLevel(999));
    }

    /// <summary>
    /// The number of waves rises with the stage up to 10. After a prestige, or outside the normal
    /// mode, even stage 5 has all 10.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true, 1)]
    [InlineData(3, 0, true, 2)]
    [InlineData(29, 0, true, 10)]
    [InlineData(30, 0, true, 10)]
    [InlineData(5, 1, true, 10)]
    [InlineData(5, 0, false, 10)]
    public void Stages_have_waves(int stage, int prestiges, bool normal, int waves) => Assert.Equal(waves, LogicGeneral.calcTotalWaveOfStage(stage, prestiges, normal));

    [Fact]
    public void Worlds_change_every_40_stages_and_never_come_twice_running()
    {
        using var run = new GameRun();
        Assert.Equal([0, 0, 1, 1, 2, 2], new[] { 1, 39, 40, 79, 80, 119 }.Select(LogicGeneral.calcWorld));
        // The world of stages 80 to 119, which the block from 120 on must not repeat.
        var before = 2;
        for (var stage = 120; stage < 2000; stage += 40)
        {
            var world = LogicGeneral.calcWorld(stage);
            Assert.InRange(world, 0, 2);
            Assert.NotEqual(before, world);
            // The first and the last stage of a block must agree, so a world once chosen has to be
            // kept for all 40 stages.
            Assert.Equal(world, LogicGeneral.calcWorld(stage + 39));
            before = world;
        }
    }

    [Fact]
    public void A_game_that_starts_late_finds_a_world()
    {
        using var run = new GameRun();
        // Stage 130 is the first one asked for, with no earlier block that could have settled the
        // world before it.
        Assert.InRange(LogicGeneral.calcWorld(130), 0, 2);
    }

    [Theory]
    [InlineData(new float[0], 0, 0)]
    [InlineData(new[] { 0f, 0, 1 }, 0, 1)]
    [InlineData(new[] { 1f, 0, 3, 0 }, 0.25, 0.75)]
    public void Picks_follow_their_weights(float[] weights, double first, double third)
    {
        using var run = new GameRun();
        const int draws = 4000;
        // For empty weights there is still one slot, so the pick has to be index 0; another index
        // would throw.
        var counts = new int[Math.Max(weights.Length, 1)];
        for (var i = 0; i < draws; i++) counts[LogicGeneral.CalcRandomWithChances(weights)]++;
        if (weights.Length == 0) return;
        Assert.Equal(first, (double)counts[0] / draws, 0.03);
        Assert.Equal(third, (double)counts[2] / draws, 0.03);
        // Only the first and third weights are above zero, so no draw may fall on another index.
        Assert.Equal(draws, counts[0] + counts[2]);
    }

    /// <summary>
    /// The rows fit 200 x (stage / 30)^1.5: stage 120 gives 200 x 4^1.5 = 1600.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 200)]
    [InlineData(60, 565.685f)]
    [InlineData(120, 1600)]
    public void A_prestige_pays_holy_drops(long stage, float drops) => Assert.Equal(drops, LogicGeneral.calcResetHolyDrop(stage), 0.01f);

    [Fact]
    public void Event_currencies_belong_to_their_events()
    {
        // Events 1 to 5 pair with currencies 7 to 11 in both directions; the numbers just outside
        // give -1.
        Assert.Equal([-1, 7, 8, 9, 10, 11, -1], Enumerable.Range(0, 7).Select(LogicGeneral.GetRelevantCurrency));
        Assert.Equal([-1, 1, 2, 3, 4, 5, -1], Enumerable.Range(6, 7).Select(LogicGeneral.GetRelevantEvent));
    }

    /// <summary>Flies the shot, pulled down as in battle, and looks how far it misses.</summary>
    [Theory]
    [InlineData(10, 0, 0, 0, 0)]
    [InlineData(10, 2, 0, 0, 60)]
    [InlineData(-8, 1, 3, 0, 60)]
    [InlineData(8, -3, -2, 1, 30)]
    public void A_shot_meets_what_moves_on(float x, float y, float speedX, float speedY, float gravity)
    {
        using var run = new GameRun();
        Vector3 muzzle = new(1, 1, 0), target = muzzle + new Vector3(x, y, 0), moves = new(speedX, speedY, 0);
        Assert.True(LogicGeneral.predictiveAim(muzzle, 40, target, moves, gravity, out var velocity, out var time, 1));
        // Puts the shot where velocity and gravity carry it after the returned time; the target
        // must have arrived at the same point.
        var shot = muzzle + velocity * time - new Vector3(0, 0.5f * gravity * time * time, 0);
        Assert.Equal(0, Vector3.Distance(shot, target + moves * time), 1e-3f);
    }

    [Fact]
    public void A_shot_at_what_runs_away_faster_goes_off_all_the_same()
    {
        using var run = new GameRun();
        // The target flees at 9 from a shot of 5, so no meeting exists. The result is false, but
        // velocity and time must still be usable.
        Assert.False(LogicGeneral.predictiveAim(Vector3.Zero, 5, new Vector3(3, 0, 0), new Vector3(9, 0, 0), 0, out var velocity, out var time, 0));
        Assert.Equal(5, velocity.Length(), 1e-3f);
        Assert.InRange(time, 1, 4);
        // The target sits on the muzzle, so there is no direction to take from the distance; the
        // shot must still have its full speed.
        Assert.True(LogicGeneral.predictiveAim(Vector3.One, 5, Vector3.One, Vector3.Zero, 0, out velocity, out _, 0));
        Assert.Equal(5, velocity.Length(), 1e-3f);
    }
}
