namespace Varrow.Game.Tests;

public class SkillTreeTests
{
    private static readonly int[] After = [-1, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8];

    [Fact]
    public void Every_hero_has_eleven_skills_in_two_chains()
    {
        using var run = new GameRun();
        var tree = run.Data.skillTreeGroup;
        for (var hero = IDs.HERO_DRYAD; hero <= IDs.HERO_HUNTER; hero++)
        {
            var skills = tree.GetSkills(hero)!;
            Assert.Equal(After, skills.Select(skill => skills.FindIndex(other => other.baseData.id == skill.baseData.skillRequirement)));
            Assert.Equal([true, true, true, false], skills.Take(4).Select(skill => skill.isActiveType()));
            Assert.Equal([0], skills.Where(skill => skill.baseData.isUltimate).Select(skill => skill.baseData.skillSlot));
        }
    }

    [Fact]
    public void Levels_cost_points_are_saved_and_go_with_the_run()
    {
        using var run = new GameRun();
        var hero = run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        var skills = run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)!;
        hero.levelUpTo(200);
        var points = hero.skillPoint;
        skills[0].setLevel(0);
        Assert.False(skills[1].levelUp());          // the one before it comes first
        Assert.True(skills[0].levelUp());
        Assert.Equal((1, points - 1), (skills[0].getLevel(), hero.skillPoint));
        run.Data.saveGame();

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
        foreach (var skill in Enumerable.Range(IDs.HERO_DRYAD, 8).SelectMany(hero => run.Data.skillTreeGroup.GetSkills(hero)!))
            Assert.Matches("^[^{}]*[0-9][^{}]*$", skill.GetBonusDescription(1, true));

        var sword = run.Data.skillTreeGroup.GetSkill(IDs.HERO_KNIGHT, IDs.HOLY_SWORD)!;
        var first = sword.getAttributes()[0];
        Assert.Contains(FormattableString.Invariant($"{first.GetValue(2)}<color=#009438FF>(+{first.increase})</color>%"), sword.GetBonusDescription(2, true));
        sword.setLevel(sword.getMaxLevel());
        Assert.DoesNotContain("<color", sword.GetBonusDescription(false, true));
    }

    /// <summary>The battle adds these values as they stand, or takes them off: the sheets carry the sign.</summary>
    [Fact]
    public void Values_have_the_signs_that_the_battle_counts_on()
    {
        using var run = new GameRun();
        var wrong = new List<string>();
        var skills = Enumerable.Range(IDs.HERO_DRYAD, 8).SelectMany(hero => run.Data.skillTreeGroup.GetSkills(hero)!);
        foreach (var skill in skills)
        {
            Expect(skill, IDs.ATT_SKILL_SLOW_ATTACK_SPEED, 1);
            Expect(skill, IDs.ATT_SKILL_SLOW_MOVE_SPEED, -1);
            Expect(skill, IDs.ATT_SKILL_ARMOR_REDUCTION, skill.baseData.id == IDs.ARMOR_BREAK ? -1 : 1);
        }
        foreach (var king in run.Data.leadersGroup.GetLeaders())
            if (king.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND, false) > 0) wrong.Add($"{king.getName()} gains energy by resting");
        Assert.Empty(wrong);

        void Expect(SkillData skill, int id, int sign)
        {
            foreach (var attribute in skill.getAttributes().Where(a => a.id == id))
                if (Math.Sign(attribute.GetValue(1)) != sign || Math.Sign(attribute.GetValue(skill.getMaxLevel())) != sign) wrong.Add($"{skill.GetName()}: {id}");
        }
    }
}
