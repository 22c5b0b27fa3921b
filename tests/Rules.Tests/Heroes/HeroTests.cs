/*
 * Checks the hero rules on a headless game: ranks, cards, levels, skill points, gear, rarity and
 * dungeon loans. xUnit builds a new HeroTests for each test, so a test starts with its own GameRun
 * in the field game and Dispose closes it afterwards. Tests take a hero through Hero, sometimes
 * fix its attributes with Given so that the expected numbers can be worked out by hand, and then
 * call the rules in the order a player would. Where events matter, game.Hear must come before the
 * action, because the tests count what it has gathered since.
 */
namespace Varrow.Rules.Tests;

public sealed class HeroTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The ! only quiets the compiler. An id without a hero would show up as a null reference at
    /// the first use in the test.
    /// </summary>
    private HeroData Hero(int id) => game.Data.heroesGroup.getHero(id)!;

    [Fact]
    public void Ranks_cost_cards_and_crystals_up_to_the_tavern()
    {
        int[] cards = [2, 3, 4, 6, 10, 15, 22, 34, 40, 40];
        int[] crystals = [10, 15, 22, 33, 50, 75, 113, 170, 256, 384];
        var hero = Hero(IDs.HERO_WITCH);
        // The ten steps lead from rank 1 to rank 11, so the tavern needs rank 11. The supplies are
        // the exact sums, 176 cards and 1128 crystals, and any step that took too much would make
        // a later RankUp fail.
        game.Data.buildingGroup.tavernData.rank = cards.Length + 1;
        game.Data.currencyGroup.addCrystal(crystals.Sum());
        hero.collectCard(cards.Sum());

        // Rank 0, the locked hero, already names the target of rank 1, which is 2 cards.
        Assert.Equal(2, CardData.getNextTargetOfRank(0));
        for (var i = 0; i < cards.Length; i++)
        {
            // Compared before the step is taken: at i = 0 the hero has rank 1, needs 2 cards and
            // pays 10 crystals.
            Assert.Equal((i + 1, cards[i], crystals[i]), (hero.rank, hero.getNextTarget(), hero.GetRankUpCost()));
            Assert.True(hero.RankUp());
        }

        Assert.Equal((0, 0), (hero.collected, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_CRYSTAL)));
        // Cards and crystals are now plentiful, so the refusal can only come from the tavern,
        // whose rank 11 the hero has reached.
        hero.collectCard(40);
        game.Data.currencyGroup.addCrystal(10000);
        Assert.False(hero.RankUp());
        Assert.Contains("Tavern", hero.GetRankUpRequirementMessage());
        hero.SetCurrentRank(game.Data.buildingGroup.tavernData.HighestRank);
        Assert.Equal((true, ""), (hero.IsMaxRank(), hero.GetRankUpRequirementMessage()));
        Assert.Equal("moss", hero.GetEquipedSkin()!.baseData.skinId);      // earned on the way, and put on
    }

    [Fact]
    public void The_first_card_unlocks_a_hero_and_two_call_for_the_tutorial()
    {
        var (unlocked, ready, tutorial) = (game.Hear<CharacterUnlockedEvent>(), game.Hear<ReadyForRankUpEvent>(), game.Hear<TriggerTutorialEvent>());
        var hero = Hero(IDs.HERO_DRYAD);

        // Zero cards must not unlock the hero. The two cards that follow do, and both stay in
        // collected, so unlocking uses up none of them.
        hero.collectCard(0);
        Assert.False(hero.isUnlocked());
        hero.collectCard(2);
        Assert.Equal((1, 1, 2, 1), (hero.rank, hero.getLevel(), hero.collected, hero.totalSkillPoint));
        // Two cards meet the first target, yet no ready event comes while the crystals and the
        // tavern rank are missing. With tavern rank 2, 10 crystals and one more card it comes
        // once, and the tutorial is triggered a second time.
        Assert.Equal((1, 0, 1), (unlocked.Count, ready.Count, tutorial.Count));

        game.Data.buildingGroup.tavernData.rank = 2;
        game.Data.currencyGroup.addCrystal(10);
        hero.collectCard(1);
        Assert.Equal((1, 1, 2), (unlocked.Count, ready.Count, tutorial.Count));
    }

    [Fact]
    public void Every_tenth_level_brings_a_skill_point()
    {
        var hero = Hero(IDs.HERO_KNIGHT);
        hero.levelUpTo(9);
        var before = hero.skillPoint;
        var (levels, points) = (game.Hear<CharacterLevelUpEvent>(), 0);
        // Attached after level 9, so it counts only the points from there on. The way to 31 passes
        // 11, 21 and 31 and calls it three times, while the level event comes once for the whole
        // jump.
        hero.onSkillPointChanged = () => points++;

        hero.levelUpTo(31);
        // Asking again for the level already reached must change nothing, neither points nor
        // events.
        hero.levelUpTo(31);

        Assert.Equal((31, before + 3, 4, 3, 1), (hero.getLevel(), hero.skillPoint, hero.totalSkillPoint, points, levels.Count));
        hero.prestige();
        Assert.Equal((1, 1, 1), (hero.getLevel(), hero.totalSkillPoint, hero.rank));
    }

    [Fact]
    public void Skill_points_come_with_the_first_level_of_each_ten()
    {
        var hero = Hero(IDs.HERO_KNIGHT);
        var levels = new List<int>();
        for (var level = 2; level <= 31; level++)
        {
            // Climbs one level at a time and notes where the points grow, which pins the exact
            // levels. The jump in the test above shows only how many there were.
            var before = hero.skillPoint;
            hero.levelUpTo(level);
            if (hero.skillPoint > before) levels.Add(level);
        }
        Assert.Equal([11, 21, 31], levels);
    }

    /// <summary>
    /// The price grows by 1.55 a level and the strength by 1.4: level 9 is eight steps up, so
    /// 1.55^8 and 1.4^8 = 14.757891. Level 10 takes the ninth step and then leaps, the price by 4
    /// (51.63989 * 4) and the strength by 5 (20.661047 * 5).
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(9, 1.55 * 1.55 * 1.55 * 1.55 * 1.55 * 1.55 * 1.55 * 1.55, 14.757891)]
    [InlineData(10, 51.63989 * 4, 20.661047 * 5)]
    public void Prices_and_strength_leap_at_each_tenth_level(int level, double price, double strength)
    {
        var hero = Hero(IDs.HERO_KNIGHT).Given(new Attribute(IDs.ATT_BASE_HP, 260), new Attribute(IDs.ATT_BASE_MELEE_ATTACK, 10));

        Near(Math.Round(hero.GetAttributeValue(IDs.ATT_BASE_LEVEL_UP_COST, true) * price), hero.getLevelUpCost(level));
        Near(260 * strength, hero.getHpByLevelAndRank(level, 1));
        // Rank 3 multiplies the hit points of rank 1 by 2.25, which is 1.5 * 1.5.
        Near(260 * strength * 2.25, hero.getHpByLevelAndRank(level, 3));
        Near(10 * strength, hero.getDamageByLevelAndRank(true, level, 1));
    }

    [Fact]
    public void A_skill_tells_the_wait_that_gear_leaves()
    {
        var dryad = Hero(IDs.HERO_DRYAD);
        var fairies = dryad.GetSkills()![0].Given(new Attribute(IDs.ATT_COMMON_COOL_DOWN, 45));
        Assert.Contains(" 45 s.", fairies.GetBonusDescription(1, false));
        dryad.SetCurrentRank(20);
        foreach (var gear in dryad.GetAllGears()!) gear.Add(IDs.RARITY_UNCOMMON, 1);
        foreach (var gear in dryad.GetAllGears()!) gear.EquipHighestRarity();
        var saved = dryad.GetAttributeValue(IDs.ATT_ITEM_COOLDOWN_REDUCTION, true);
        // Without this check the test would also pass if no gear had an effect, since 45 - 0 is
        // the plain wait.
        Assert.True(saved > 0, "No gear of hers shortens the wait.");
        // The reduction is a percentage of 45 seconds, so one percent takes 0.45: with 10 percent
        // the text would say 40.5. The number is the last word but one, before "s.", and the
        // tolerance leaves room for rounding to one decimal.
        Assert.Equal(45 - 0.45f * saved, float.Parse(fairies.GetBonusDescription(1, false).Split(' ')[^2]), 0.06f);
    }

    [Fact]
    public void Active_skills_count_like_passive_ones_without_being_cast()
    {
        var dryad = Hero(IDs.HERO_DRYAD);
        var (livingArmor, natureProtection) = (dryad.GetSkills()![1], dryad.GetSkills()![7]);
        // Read before the skills are levelled, so that the sum below holds just what the two
        // skills add.
        var armor = dryad.getArmor();

        livingArmor.levelUpTo(5);
        natureProtection.levelUpTo(3);

        Assert.Equal(armor + new[] { livingArmor, natureProtection }.Sum(static skill => skill.GetAttributeValue(IDs.ATT_BASE_ARMOR, true)), dryad.getArmor());
    }

    [Fact]
    public void A_rarity_takes_crystals_and_gear_and_the_highest_has_no_next()
    {
        var hero = Hero(IDs.HERO_KNIGHT);
        var changed = game.Hear<CharacterRarirtyChangedEvent>();
        hero.SetCurrentRank(20);
        // Exactly the 120 crystals that four evolutions cost together. The refused attempts in the
        // loop must take nothing, or the last one could not be paid.
        game.Data.currencyGroup.addCrystal(15 + 22 + 33 + 50);

        for (var next = IDs.RARITY_UNCOMMON; next <= IDs.RARITY_LEGENDARY; next++)
        {
            // Refused first, because the gear of the next rarity is not worn yet. Once it is, the
            // message is empty and Evolve succeeds.
            Assert.False(hero.Evolve());
            Assert.NotEmpty(hero.GetEvoleRequirementMessage());
            foreach (var gear in hero.GetAllGears()!)
            {
                gear.Add(next, 3);
                hero.EquipHighestGear(gear);
            }
            Assert.Empty(hero.GetEvoleRequirementMessage());
            Assert.True(hero.Evolve());
        }

        Assert.Equal((IDs.RARITY_LEGENDARY, 4, 0), (hero.rarity, changed.Count, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_CRYSTAL)));
        game.Data.currencyGroup.addCrystal(1000);
        Assert.False(hero.CanEvolve());
        // At the highest rarity the message is empty although CanEvolve is false, so an empty
        // message alone does not mean that the hero can evolve.
        Assert.Empty(hero.GetEvoleRequirementMessage());
        Assert.All(hero.GetAllGears()!, gear => Assert.True(gear.CanCraftAtleastOne()));
        Assert.Equal("gold", hero.GetEquipedSkin()!.baseData.skinId);
    }

    [Fact]
    public void A_dungeon_borrows_the_levels_and_leaves_what_was_won()
    {
        var data = game.Data;
        // The variable king holds the queen here. The real king is fetched by id in the last
        // assertion.
        var (owned, won, king) = (Hero(IDs.HERO_KNIGHT), Hero(IDs.HERO_LION), data.leadersGroup.GetLeader(IDs.LEADER_QUEEN)!);
        owned.levelUpTo(15);
        data.saveGame();
        var dungeon = data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = data.arenaGroup.GetDungeonLevels()[^1];

        dungeon.startGame();
        Assert.True(owned.getLevel() > 15);
        LogicGeneral.CollectRewards([new(IDs.REWARD_TYPE_HERO, owned.getId(), 5), new(IDs.REWARD_TYPE_HERO, won.getId(), 3), new(IDs.REWARD_TYPE_LEADER, king.getId(), 1)]);
        king.levelUpTo(7);
        dungeon.endGame();

        // The loan ends at level 15 again, with 2 skill points (one from the start, one from level
        // 11), but the 5 cards won inside stay. The new hero and the queen are kept too, at level
        // 1, so the queen's seven levels are gone.
        Assert.Equal((15, 5, 2), (owned.getLevel(), owned.collected, owned.totalSkillPoint));
        Assert.Equal((1, 1, 3, 1), (won.getLevel(), won.rank, won.collected, won.totalSkillPoint));
        Assert.Equal((1, 1), (data.leadersGroup.GetLeader(IDs.LEADER_KING)!.getLevel(), king.getLevel()));
    }

    /// <summary>
    /// Compares the ratio with 1, so 0.0001 is a relative tolerance that suits small and huge
    /// numbers alike. The expected value must not be zero.
    /// </summary>
    private static void Near(double expected, BigNumberAlpha actual) => Assert.Equal(1, (actual / expected).readableValue, 0.0001);
}
