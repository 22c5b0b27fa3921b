/*
 * Checks the rules and the data of the skill tree: what requires what, signs of values, costs,
 * saving, prestige, and descriptions. Most tests need only a GameRun, and one puts heroes on a
 * BattleField to compare their figures before and after learning. Each test makes and disposes its
 * own run, so levels do not leak between them. Levels change in two ways: setLevel writes them
 * directly, while levelUp refuses if the requirement is missing, spends a point and raises
 * CharacterSkillUpgrade.
 */
namespace Varrow.Battle.Tests;

public class SkillTreeTests
{
    [Fact]
    public void The_tree_knows_what_comes_before_what()
    {
        using var run = new GameRun();
        var tree = run.Data.skillTreeGroup;
        foreach (var hero in run.Data.heroesGroup.mHeroesList)
        {
            var skills = tree.GetSkills(hero.getId())!;
            Assert.Equal(11, skills.Count);
            Assert.Equal([true, true, true], skills.Take(3).Select(skill => skill.isActiveType()));
            Assert.True(skills[0].baseData.isUltimate);
            // Two branches grow from the first skill: 1 and 2 require 0, then 3 requires 1, 4
            // requires 2, and so on up to 10, which requires 8. Math.Max keeps place 1 from
            // reaching index -1.
            for (var place = 1; place < skills.Count; place++)
                Assert.Equal(skills[Math.Max(0, place - 2)].baseData.id, skills[place].baseData.skillRequirement);
        }
    }

    /// <summary>Some skills subtract what the sheet says, others add it: a wrong sign would help the enemy.</summary>
    [Theory]
    [InlineData(IDs.FAERIE_FIRE, IDs.ATT_SKILL_ARMOR_REDUCTION, 1)]
    [InlineData(IDs.ACIDIC_POISON, IDs.ATT_SKILL_ARMOR_REDUCTION, 1)]
    [InlineData(IDs.ARMOR_BREAK, IDs.ATT_SKILL_ARMOR_REDUCTION, -1)]
    [InlineData(IDs.TEAR_GAS, IDs.ATT_SKILL_SLOW_ATTACK_SPEED, 1)]
    [InlineData(IDs.TEAR_GAS, IDs.ATT_SKILL_SLOW_MOVE_SPEED, -1)]
    [InlineData(IDs.LEG_SHOT, IDs.ATT_SKILL_SLOW_ATTACK_SPEED, 1)]
    [InlineData(IDs.LEG_SHOT, IDs.ATT_SKILL_SLOW_MOVE_SPEED, -1)]
    public void Signs_in_the_sheet_are_those_that_the_skills_expect(int skill, int attribute, int sign)
    {
        using var run = new GameRun();
        // GetSkill gives null for a hero who does not have the skill, so this finds the first one
        // who does.
        var data = run.Data.heroesGroup.mHeroesList.Select(hero => run.Data.skillTreeGroup.GetSkill(hero.getId(), skill)).First(found => found != null)!;
        // MathF.Sign gives 0 for a value of 0, so a level without any effect fails too.
        for (var level = 1; level <= data.getMaxLevel(); level++) Assert.Equal(sign, MathF.Sign(data.GetAttribute(attribute, false)!.GetValue(level)));
    }

    [Fact]
    public void Levels_cost_points_are_saved_and_go_with_the_run()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        var skills = run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)!;
        // Brings the points to spend, so that the refusal below can only come from the missing
        // requirement.
        hero.levelUpTo(200);
        var points = hero.skillPoint;
        var told = run.Hear<CharacterSkillUpgrade>();
        // Makes sure that the first skill is unlearnt; the second one requires it.
        skills[0].setLevel(0);
        Assert.False(skills[1].levelUp());          // the one before it comes first
        Assert.True(skills[0].levelUp());
        Assert.Same(skills[0], Assert.Single(told).skill);
        // Only one point is gone, so the refused attempt cost nothing.
        Assert.Equal((1, points - 1), (skills[0].getLevel(), hero.skillPoint));
        run.Data.saveGame();

        // Shares store and time with the first run and so loads what that one has saved.
        using var later = new GameRun(run.Store, run.Time);
        var saved = later.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)![0];
        Assert.Equal(1, saved.getLevel());
        // The skill object from before is read again afterwards: prestige resets it in place.
        later.Data.skillTreeGroup.prestige();
        Assert.Equal(0, saved.getLevel());
    }

    [Fact]
    public void Stars_call_as_long_as_they_can_be_spent()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        // Gives more points than the whole tree can take, which the end of the test confirms: some
        // are left, but there is nothing to learn.
        hero.levelUpTo(2000);
        Assert.True(hero.CanLearn());
        // One pass in list order is enough, because a skill's requirement stands before it in the
        // list. levelUp returns false when nothing more can be learnt, which ends the inner loop.
        foreach (var skill in hero.GetSkills()!)
            while (skill.levelUp()) { }
        Assert.Equal((true, false), (hero.skillPoint > 0, hero.CanLearn()));
    }

    /// <summary>Without another level or another life.</summary>
    [Theory]
    [InlineData(IDs.HERO_DRYAD, IDs.NATURE_PROTECTION, 1.2f, 1, 1)]
    [InlineData(IDs.HERO_MUSKETEER, IDs.ARMOR_PIERCING_BULLETS, 1, 1, 1.125f)]
    [InlineData(IDs.HERO_CANNONEER, IDs.BALLISTICS, 1, 1.12f, 1.12f)]
    public void What_makes_a_hero_stronger_counts_when_he_learns_it(int id, int skill, float hp, float damage, float crit)
    {
        using var field = new BattleField();
        // Fixes the critical damage before learning, since the expected ratio for critical hits
        // depends on it.
        field.Run.Data.heroesGroup.getHero(id)!.Given(new Attribute(IDs.ATT_BASE_CRITICAL_DAMAGE, 100));
        field.Run.Mode.equipHero(0, id);
        field.King();
        var hero = field.Game.getHero(id)!;
        var (hpBefore, damageBefore, critBefore) = figures();
        var data = field.Run.Data.skillTreeGroup.GetSkill(id, skill)!;
        data.setLevel(1);
        // levelUp raises this event itself; after setLevel the test has to do it, or the hero on
        // the field would not hear of the new level.
        TGame.raiseEvent(new CharacterSkillUpgrade(data));
        var (hpNow, damageNow, critNow) = figures();
        // Compares ratios to the figures before, in the order hit points, damage, critical damage.
        // An expected 1 means that the skill must leave that figure alone.
        Assert.Equal([hp, damage, crit], new[] { hpNow / hpBefore, damageNow / damageBefore, critNow / critBefore }, (a, b) => MathF.Abs(a - b) < 0.01f);

        (float, float, float) figures() => (hero.getMaxHp().readableValue, hero.getDamage(false, false).readableValue, hero.getDamage(false, true).readableValue);
    }

    [Fact]
    public void Descriptions_name_the_values_and_what_the_next_level_adds()
    {
        using var run = new GameRun();
        // Relies on eight hero ids in a row from HERO_DRYAD on. The pattern wants at least one
        // digit and no brace, so a placeholder such as {0} that was never filled in fails.
        foreach (var skill in Enumerable.Range(IDs.HERO_DRYAD, 8).SelectMany(hero => run.Data.skillTreeGroup.GetSkills(hero)!))
            Assert.Matches("^[^{}]*[0-9][^{}]*$", skill.GetBonusDescription(1, true));

        var sword = run.Data.skillTreeGroup.GetSkill(IDs.HERO_KNIGHT, IDs.HOLY_SWORD)!;
        var first = sword.getAttributes()[0];
        // Invariant, so that a decimal is written with a point whatever the culture of the
        // machine.
        Assert.Contains(FormattableString.Invariant($"{first.GetValue(2)}<color=#009438FF>(+{first.increase})</color>%"), sword.GetBonusDescription(2, true));
        // At level 0 the overload with two flags must describe level 1.
        sword.setLevel(0);
        Assert.Equal(sword.GetBonusDescription(1, false), sword.GetBonusDescription(true, true));
        // Nothing follows the highest level, so the coloured increase has to be missing.
        sword.setLevel(sword.getMaxLevel());
        Assert.DoesNotContain("<color", sword.GetBonusDescription(false, true));
    }
}
