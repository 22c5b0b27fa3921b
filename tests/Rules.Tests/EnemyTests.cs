/*
 * Checks the health, bounty and coins of enemies. Some tests build an EnemyData from bare
 * attributes, so the expected numbers can be worked out by hand; the last one goes through all the
 * enemies of the game. Artifact bonuses are not passed to an enemy, which finds them through the
 * running GameRun.
 */
namespace Varrow.Rules.Tests;

public class EnemyTests
{
    /// <summary>
    /// The rows fit a factor of 1.3 per stage and 5 per world: stage 3 gives 100 x 1.3 x 1.3 = 169,
    /// and world 2 gives 500.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 100)]
    [InlineData(3, 1, 169)]
    [InlineData(1, 2, 500)]
    public void Enemies_grow_with_the_stage_and_the_world(int level, int world, float hp)
    {
        using var run = new GameRun();
        var enemy = new EnemyData(0, "", IDs.E_TYPE_NORMAL, [new AttributeParse { id = IDs.ATT_BASE_HP, value = 100 }]);
        enemy.setConfig(level, world);
        Assert.Equal(hp, enemy.getHP().readableValue, hp * 1e-4f);
    }

    /// <summary>Base 10, 20 % more gold; the gold monster's own bonus multiplies the percents, if there is one.</summary>
    [Theory]
    [InlineData(0, 0, 12)]
    [InlineData(IDs.ENEMIES_99, 0, 12)]
    [InlineData(IDs.ENEMIES_99, 3, 16)]
    public void Artifacts_raise_the_bounty(int id, float monsterBonus, float gold)
    {
        using var run = new GameRun();
        run.Data.artifactGroup.getNormalEnemyArtifactBonus().setAttribute(IDs.ATT_ARTIFACT_GOLD_PERCENTAGE, 20)
            .setAttribute(IDs.ATT_ARTIFACT_GOLDEN_MONSTER_GOLD, monsterBonus).setAttribute(IDs.ATT_ARTIFACT_ENEMY_HEALTH, 10);
        var enemy = new EnemyData(id, "", IDs.E_TYPE_NORMAL, [new AttributeParse { id = IDs.ATT_BASE_GOLD_DROP, value = 10 }, new AttributeParse { id = IDs.ATT_BASE_HP, value = 100 }]);
        // Gold is 10 x (1 + 0.2) = 12, and with a monster bonus of 3 it is 10 x (1 + 0.2 x 3) =
        // 16. A bonus of 0 means none and must not wipe out the 20 %. The health artifact takes 10
        // % off 100.
        Assert.Equal((gold, 90), (enemy.getBounty(null)!.Value.readableValue, enemy.getHP().readableValue));
    }

    [Fact]
    public void All_kinds_are_there_and_pay_their_coins()
    {
        using var run = new GameRun();
        var enemies = run.Data.enemiesGroup;
        Assert.Equal([.. Enumerable.Range(0, 15), 99], enemies.getEnemies().Select(enemy => enemy.getId()).Order());
        Assert.Equal([4, 9, 14], enemies.getEnemies().Where(enemy => enemy.isBoss()).Select(enemy => enemy.getId()).Order());
        // Both ends belong to the range, and 300 draws are enough for each amount in it to turn
        // up.
        foreach (var (id, least, most) in new[] { (0, 1, 2), (4, 3, 6), (99, 10, 15) })
            Assert.Equal(Enumerable.Range(least, most - least + 1), Enumerable.Range(0, 300).Select(_ => enemies.getEnemyById(id)!.getBountyCoinQuantity()).Distinct().Order());
        // Sets stage and world before the bounties are read. A missing bounty fails too, because
        // null > 0 is false.
        enemies.setEnemyConfig(5, 1);
        Assert.All(enemies.getEnemies(), enemy => Assert.True(enemy.getBounty(null) > 0));
    }
}
