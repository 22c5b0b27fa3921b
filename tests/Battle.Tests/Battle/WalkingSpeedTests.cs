/*
 * Checks that the walking speed of each king, hero and enemy suits the "run" animation of its
 * figure. The test gathers name, figure and speed of all of them, works out how fast the steps
 * must be played, and reports those outside the limits in one message.
 */
namespace Varrow.Battle.Tests;

public class WalkingSpeedTests
{
    /// <summary>Steps are played at 0.7 to 1.4 times their own speed. Beyond that, feet slide.</summary>
    [Fact]
    public void Everybody_walks_as_fast_as_his_steps_allow()
    {
        using var run = new GameRun();
        var art = GeneralSetting.instance;
        var kings = run.Data.leadersGroup.GetLeaders();
        // A hero is also tested at one and a half times the speed of the fastest king: with kings
        // at 2 and 3 that is 4.5, whatever the hero's own speed.
        var catchingUp = kings.Max(SpeedOf) * 1.5f;
        var walkers = new List<(string Who, SkeletonData? Figure, float Speed)>();
        foreach (var king in kings) walkers.Add((king.getName(), art.GetLeaderAnimationAsset(king.getId()), SpeedOf(king)));
        foreach (var hero in run.Data.heroesGroup.mHeroesList)
        {
            var figure = art.GetHeroAnimationAsset(hero.getId());
            walkers.Add((hero.getName(), figure, SpeedOf(hero)));
            walkers.Add((hero.getName() + ", catching up", figure, catchingUp));
        }
        foreach (var enemy in run.Data.enemiesGroup.getEnemies())
        {
            var view = UnitTemplates.Enemies.First(entry => entry.id == enemy.getId()).prefab.Create();
            walkers.Add((enemy.getName(), view.characterView!.Data, SpeedOf(enemy)));
        }

        var sliding = new List<string>();
        foreach (var (who, figure, speed) in walkers)
        {
            var steps = figure!.FindAnimation("run")!;
            if (steps.Travel == 0) continue;      // it flies
            // Speed divided by the ground the steps cover in a second. A travel of 400 in 1 second
            // comes to 400 / 1 / 200 = 2, so a speed of 2 gives a pace of 1.
            var pace = speed / (steps.Travel / steps.Length / 200);
            if (pace is <= 0.7f or >= 1.4f) sliding.Add($"{who} walks at {pace:0.00} times his steps.");
        }
        Assert.True(sliding.Count == 0, string.Join('\n', sliding.Prepend("At 0.7 times their steps or less, and at 1.4 times or more, feet slide:")));
    }

    private static float SpeedOf(IHeroData data) => data.GetAttributeValue(IDs.ATT_BASE_MOVE_SPD, true);
}
