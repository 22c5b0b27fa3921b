/*
 * Checks the hero skill trees of a game run without any screen: the order and price of levels,
 * their way through the save, and the texts that describe them.
 */
namespace Varrow.Game.Tests;

public class SkillTreeTests
{
    [Fact]
    public void Levels_cost_points_are_saved_and_go_with_the_run()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        var skills = run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)!;
        hero.levelUpTo(200);
        var points = hero.skillPoint;
        // With the first skill at 0, the second one lacks its predecessor and must refuse, however
        // many points there are.
        skills[0].setLevel(0);
        Assert.False(skills[1].levelUp());          // the one before it comes first
        Assert.True(skills[0].levelUp());
        Assert.Equal((1, points - 1), (skills[0].getLevel(), hero.skillPoint));
        run.Data.saveGame();

        // The later run reads the same store, so it sees only what saveGame wrote.
        using var later = new GameRun(run.Store, run.Time);
        var saved = later.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)![0];
        Assert.Equal(1, saved.getLevel());
        later.Data.skillTreeGroup.prestige();
        Assert.Equal(0, saved.getLevel());
    }

    [Fact]
    public void Descriptions_name_the_values_and_what_the_next_level_adds()
    {
        using var run = new GameRun();
        // No brace may be left, so every placeholder was filled, and at least one digit must
        // appear.
        foreach (var skill in Enumerable.Range(IDs.HERO_DRYAD, 8).SelectMany(hero => run.Data.skillTreeGroup.GetSkills(hero)!))
            Assert.Matches("^[^{}]*[0-9][^{}]*$", skill.GetBonusDescription(1, true));

        var sword = run.Data.skillTreeGroup.GetSkill(IDs.HERO_KNIGHT, IDs.HOLY_SWORD)!;
        var first = sword.getAttributes()[0];
        Assert.Contains(FormattableString.Invariant($"{first.GetValue(2)}<color=#009438FF>(+{first.increase})</color>%"), sword.GetBonusDescription(2, true));
        // At the highest level there is no next one, so no coloured increase may follow the value.
        sword.setLevel(sword.getMaxLevel());
        Assert.DoesNotContain("<color", sword.GetBonusDescription(false, true));
    }
}
