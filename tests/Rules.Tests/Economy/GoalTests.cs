/*
 * Covers the goals a player works toward: the counters beneath them, daily quests, achievements
 * and their rewards. Progress comes from game events, which a counter hears while it is active, or
 * from direct calls such as AddCount. Once the target is met, CanClaim turns true and
 * HasClaimableChallengeEvent is raised; Claim then pays and returns what was given, or returns
 * null and pays nothing. Quests from challengeGroup become active when the daily quest feature is
 * unlocked, while other tests build single goals from definition rows.
 */
namespace Varrow.Rules.Tests;

public class GoalTests
{
    [Fact]
    public void Every_kind_of_counter_hears_what_it_counts()
    {
        using var run = new GameRun();
        var data = run.Data;
        var hero = data.heroesGroup.getHero(0)!;
        var pet = data.petsGroup.GetPet(0)!;
        // A skin whose EventType is not -1 is what COUNT_HERO_SPECIAL_SKIN counts. The empty list
        // stands in for a hero without skins, since SelectMany cannot walk over null.
        var seasonal = data.heroesGroup.mHeroesList.SelectMany(h => data.skinGroup.GetHeroSkins(h.getId()) ?? []).First(skin => skin.baseData.EventType != -1);
        (int Type, Action Happens, int Adds)[] kinds =
        [
            (IDs.COUNT_QUEST_COMPLETED, raise(new QuestCompletedEvent(quest(QuestData.TYPE_NORMAL))), 1),
            (IDs.COUNT_QUEST_COMPLETED, raise(new QuestCompletedEvent(quest(QuestData.TYPE_FIXED))), 0),
            (IDs.COUNT_STAGE_PASSED, raise(new StageChangeEvent(10, 12)), 2),
            (IDs.COUNT_STAGE_PASSED, raise(new StageChangeEvent(12, 11)), 0),
            (IDs.COUNT_STAGE_PASSED, raise(new StageChangeEvent(0, 2)), 1),
            (IDs.COUNT_PRESTIGE, raise(new AfterGoHomeEvent()), 1),
            (IDs.COUNT_CHICKEN_CATCHED, raise(new CourierCatchedEvent()), 1),
            (IDs.COUNT_ENEMY_KILLED, raise(new EnemyKilledEvent(5)), 1),
            (IDs.COUNT_ITEM_BROKEN, raise(new EquipmentBrokenEvent([1, 2], [0, 0], [3, 2])), 5),
            (IDs.COUNT_ITEM_CRAFTED, raise(new EquipmentCraftedEvent(new BuildingBlacksmithData.CraftResult(1, 1))), 1),
            (IDs.COUNT_HERO_ULTIMATE, raise(new CharacterUseSkillEvent()), 1),
            (IDs.COUNT_KING_ULTIMATE, raise(new UseSpecialAttackEvent()), 1),
            (IDs.COUNT_HERO_HEALING, raise(new CharacterHealEvent()), 1),
            (IDs.COUNT_GIFT_RECEIVED, raise(new ReceivedGiftEvent(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 1))), 1),
            (IDs.COUNT_HERO_SPECIAL_SKIN, seasonal.Unlock, 1),
            (IDs.COUNT_CHEST_OPEN, raise(new OpenChestEvent(1)), 1),
            (IDs.COUNT_HIDDEN_OBJECT, raise(new OpenHiddenObject(1)), 1),
            (IDs.COUNT_CRITICAL_HIT, raise(new DoCritHitEvent(1)), 1),
            (IDs.COUNT_ITEM_COLLECTED, () => data.equipmentGroup.GetEquipment(0)!.Add(IDs.RARITY_RARE, 4), 4),
            (IDs.COUNT_ARTIFACT_REROLL, raise(new RollArtifactEvent(false)), 1),
            (IDs.COUNT_ARTIFACT_REROLL, raise(new RollArtifactEvent(true)), 0),
            (IDs.COUNT_NORMAL_ARTIFACT, () => data.WearArtifact(), 1),
            (IDs.COUNT_HERO_UNLOCKED, data.heroesGroup.mHeroesList.First(h => !h.isUnlocked()).unlock, 1),
            (IDs.COUNT_HERO_AT_RANK, () => change(hero.SetCurrentRank, new CharacterRankUpEvent(hero)), 1),
            (IDs.REACH_HERO_RANK, () => change(hero.SetCurrentRank, new CharacterRankUpEvent(hero)), 8),
            (IDs.COUNT_PET_UNLOCKED, pet.Unlock, 1),
            (IDs.COUNT_BUILDING_AT_LEVEL, () => change(rank => data.buildingGroup.mineData.rank = rank, new BuildingRankUpEvent(0)), 1),
            (IDs.REACH_BUILDING_LEVEL, () => change(rank => data.buildingGroup.mineData.rank = rank, new BuildingRankUpEvent(0)), 8),
        ];
        // Adds is the expected growth of a fresh counter. Passing from stage 10 to 12 adds 2 and
        // falling from 12 to 11 adds nothing, while 0 to 2 adds 1, as the step from 0 to 1 is no
        // stage passed. Broken equipment adds its amounts, 3 + 2 = 5.
        foreach (var (type, happens, adds) in kinds)
        {
            var counter = new ProgressCounterData(1, type);
            counter.SetTarget(-1, 9);
            // Counters need not begin at zero: REACH_HERO_RANK adds 8 on the way to rank 9, so it
            // starts at 1. Comparing the difference suits both sorts.
            var before = counter.CurrentCount;
            counter.ActiveCounter(true);
            // The second activation must not subscribe again, or each event would be counted
            // twice.
            counter.ActiveCounter(true);
            happens();
            // The type stands on both sides so that a failure names the row it came from.
            Assert.Equal((type, adds), (type, counter.CurrentCount - before));
            // Without this the counter would go on hearing the events raised for later rows.
            counter.ActiveCounter(false);
        }

        static Action raise(GameEvent e) => () => TGame.raiseEvent(e);
        static QuestData quest(int type) => new(1, new QuestDefinition { type = type });
        // Lifts the rank to 9, tells of it, and puts it back to 1 so that the next row starts from
        // the same state. CurrentCount is read after the fall, so the 8 ranks gained must be kept
        // and not recounted.
        static void change(Action<int> set, GameEvent e)
        {
            set(9);
            TGame.raiseEvent(e);
            set(1);
        }
    }

    [Fact]
    public void A_day_brings_seven_quests_for_an_evening()
    {
        var store = new MemoryStore();
        int[] today;
        using (var run = new GameRun(store))
        {
            var goals = run.Data.challengeGroup;
            Assert.Empty(goals.GetActivatedQuests());
            run.Data.UnlockFeature(IDs.FEATURE_DAILY_QUEST);
            var first = goals.GetActivatedQuests();
            run.Data.UnlockFeature(IDs.FEATURE_DAILY_QUEST);
            // Unlocking a second time must not draw again: the very same list has to come back.
            Assert.Same(first, goals.GetActivatedQuests());

            run.Mode.CurrentStageData.matchInfo(1, 400, 0);
            for (var day = 0; day < 30; day++)
            {
                goals.StartNewDailyQuests();
                var drawn = goals.GetActivatedQuests();
                // Grouping by kind and difficulty gives three groups of two and one of a single
                // quest, seven in all. The sizes are sorted, so this line does not tell which
                // group is the single one; it is the fixed quest, found elsewhere with Single.
                Assert.Equal([1, 2, 2, 2], drawn.GroupBy(q => (q.baseData.type == QuestData.TYPE_NORMAL, q.currentDiff)).Select(kind => kind.Count()).Order());
                // Thirty draws in a row check that a quest drawn again comes back unfinished and
                // uncounted, with a need above zero.
                Assert.All(drawn, q => Assert.True(q is { finished: false, currentCount: 0, currentNeed: > 0 } && !q.CanClaim()));
            }
            // Ids are sorted before comparing: the save has to keep the set of quests, not their
            // order.
            today = [.. goals.GetActivatedQuests().Select(q => q.getId()).Order()];
            run.Data.saveGame();
        }
        using (var run = new GameRun(store))
            Assert.Equal(today, run.Data.challengeGroup.GetActivatedQuests().Select(q => q.getId()).Order());
    }

    [Fact]
    public void A_quest_tells_that_it_is_done_on_every_day_and_pays_once()
    {
        using var run = new GameRun();
        var goals = run.Data.challengeGroup;
        run.Data.UnlockFeature(IDs.FEATURE_DAILY_QUEST);
        // New quests are drawn in the loop's step, so the second and third rounds show that
        // telling and paying work again after a change of day.
        for (var day = 0; day < 3; day++, goals.StartNewDailyQuests())
        {
            var quest = goals.GetActivatedQuests().First(q => q.baseData is { type: QuestData.TYPE_NORMAL, rewardType: IDs.REWARD_TYPE_CURRENCY });
            var told = run.Hear<HasClaimableChallengeEvent>();
            Assert.False(goals.HasSomethingToClaim(), "A goal is reached before the player has done anything.");
            // One short of the need stays silent, the next count is told, and the one beyond it
            // must not be told a second time.
            quest.AddCount(quest.currentNeed - 1);
            Assert.Empty(told);
            quest.AddCount(1);
            quest.AddCount(1);
            Assert.Single(told);
            Assert.True(goals.HasSomethingToClaim());

            var before = run.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId);
            var given = quest.Claim(-1)!;
            Assert.Equal(before + given.amount, run.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId));
            Assert.Null(quest.Claim(-1));
        }
    }

    [Fact]
    public void A_hard_quest_pays_three_times_as_much_as_an_easy_one()
    {
        using var run = new GameRun();
        var quest = new QuestData(98, new QuestDefinition { rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_GEM, rewardAmount = 5 });
        // The amount is 5 times 1, 2 and 3 by difficulty. The row sets no need, so the quest can
        // be claimed without counting. One object serves all three rounds, so Active has to clear
        // the earlier claim, or the next Claim would return null.
        Assert.Equal([5, 10, 15], Enum.GetValues<QuestData.Difficulty>().Select(difficulty =>
        {
            quest.Active(true, difficulty);
            quest.Start();
            return quest.Claim(-1)!.amount;
        }));
    }

    /// <summary>The chest is for some claims.</summary>
    [Fact]
    public void What_nobody_has_claimed_is_paid_once_when_the_day_ends()
    {
        using var run = new GameRun();
        var goals = run.Data.challengeGroup;
        run.Data.UnlockFeature(IDs.FEATURE_DAILY_QUEST);
        var chest = goals.GetActivatedQuests().Single(static q => q.baseData.type == QuestData.TYPE_FIXED);
        // One more quest is finished than the chest needs claims. The player claims one and the
        // rest are paid at the end of the day, so unless the chest needs a single claim, it is
        // these late payments that fill it.
        var done = goals.GetActivatedQuests().Where(static q => q.baseData.type == QuestData.TYPE_NORMAL).Take(chest.currentNeed + 1).ToList();
        foreach (var quest in done) quest.AddCount(quest.currentNeed);
        done[0].Claim(-1);
        // Worked out before the day changes, because a quest drawn again may have another
        // difficulty and with it another amount.
        var expected = done.Skip(1).Append(chest).Select(static q => (q.baseData.rewardType, q.GetRewardAmount())).Order().ToList();

        // The first change of day pays; the two after it must neither pay again nor drop the list
        // that waits for TakeLateRewards.
        for (var day = 0; day < 3; day++) run.Data.checkinGroup.StartNewDay(false);
        Assert.Equal(expected, goals.TakeLateRewards().Select(static given => (given.type, given.amount)).Order());
        Assert.Equal(chest.GetRewardAmount(), run.Data.shopItemGroup.GetChest(chest.baseData.rewardId)!.stockNumber);
        // Taking the late rewards empties the list, so the player is told of them once.
        Assert.Empty(goals.TakeLateRewards());
    }

    [Fact]
    public void Who_got_money_in_place_of_cards_is_told_so_for_the_rest_of_the_day()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            var quest = QuestForCards(run);
            quest.Active(true, QuestData.Difficulty.Easy);
            // Cards are handed out until a gift turns into money, which happens when no hero can
            // use more. The limit of 1000 keeps a failure from looping forever; the assertion
            // below then reports it.
            for (var gifts = 0; gifts < 1000 && !IsMoney(LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_HERO, -1, 50))!); gifts++) { }
            Assert.True(IsMoney(quest.Claim(-1)!));
            run.Data.heroesGroup.mHeroesList.Find(static hero => !hero.isUnlocked())!.unlock();        // who needs cards
            run.Data.saveGame();
        }
        using (var run = new GameRun(store))
        {
            var quest = QuestForCards(run);
            // The forecast says cards again, thanks to the hero unlocked before saving, while the
            // given reward still says money. What was given must therefore come from the save and
            // cannot be worked out anew.
            Assert.Equal((true, false, true), (quest.finished, IsMoney(quest.GetReward().Foresee()), IsMoney(quest.GetGivenReward())));
        }

        // MinBy on the id picks the same quest in both runs, so the second one looks at the quest
        // that was claimed in the first.
        static QuestData QuestForCards(GameRun run) => run.Data.challengeGroup.GetQuests().Where(static q => q.baseData.rewardType == IDs.REWARD_TYPE_HERO).MinBy(static q => q.getId())!;
        static bool IsMoney(RewardInfo reward) => reward.type == IDs.REWARD_TYPE_CURRENCY;
    }

    [Theory]
    [InlineData(AchievementData.GROW_TYPE_ADD, 5, new[] { 10, 15, 20 })]
    [InlineData(AchievementData.GROW_TYPE_MULTIPLY, 3, new[] { 10, 30, 90 })]
    public void An_achievement_grows_with_each_claim(int growType, int grow, int[] targets)
    {
        using var run = new GameRun();
        var achievement = make(new AchievementDefinition
        {
            countType = IDs.COUNT_GIFT_RECEIVED, count = 10, growType = growType, grow = grow, maxBreak = 3,
            rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_GEM, rewardAmount = 5, rewardGrowType = AchievementData.GROW_TYPE_MULTIPLY, rewardGrow = 2,
        });
        var told = run.Hear<HasClaimableChallengeEvent>();
        foreach (var (tier, target) in targets.Index())
        {
            // The count is carried over from tier to tier. In the adding case the second target is
            // 10 + 5 = 15, so five more events suffice; in the multiplying case it is 10 * 3 = 30,
            // which takes twenty.
            for (var i = achievement.CurrentCount; i < target; i++)
            {
                Assert.False(achievement.CanClaim());
                TGame.raiseEvent(new ReceivedGiftEvent(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 1)));
            }
            Assert.Equal(tier + 1, told.Count);
            // The reward doubles with each tier: 5, 10, 20, written here as a shift.
            Assert.Equal(5 << tier, achievement.Claim(-1)!.amount);
        }
        Assert.True(achievement.finished);
        Assert.Null(achievement.Claim(-1));
    }

    [Fact]
    public void A_goal_whose_reward_finds_nobody_can_still_be_claimed()
    {
        const int Hero = IDs.REWARD_TYPE_HERO, Nobody = 999, Gifts = IDs.COUNT_GIFT_RECEIVED;
        using var run = new GameRun();
        // Stage 2 is reached so that the milestone built below, which asks for stage 2, is open to
        // claim.
        run.Mode.CurrentStageData.matchInfo(1, 2, 0);
        var achievement = make(new AchievementDefinition { countType = Gifts, count = 1, maxBreak = 1, rewardType = Hero, rewardId = Nobody });
        var quest = new QuestData(98, new QuestDefinition { countType = Gifts, needEasy = 1, rewardType = Hero, rewardId = Nobody });
        quest.Active(true, QuestData.Difficulty.Easy);
        achievement.ManualAddCount(1);
        quest.AddCount(1);
        foreach (var goal in (ChallengeData[])[achievement, quest, new MilestoneData(97, new MilestoneDefinition { stage = 2, rewardType = Hero, rewardId = Nobody })])
        {
            // No hero has the id 999, so nothing can be given. Claim must find that out before it
            // marks the goal as claimed, or the player would lose the reward.
            Assert.Null(goal.Claim(-1));
            Assert.True(goal.CanClaim());
        }
    }

    [Fact]
    public void A_tier_counts_only_those_who_have_reached_it()
    {
        using var run = new GameRun();
        var heroes = run.Data.heroesGroup.mHeroesList;
        foreach (var hero in heroes.Take(3)) hero.SetCurrentRank(3);
        var achievement = make(new AchievementDefinition { countType = IDs.COUNT_HERO_AT_RANK, count = 2, grow = 2, maxBreak = 9, conditionNumber = 3, rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_GEM });
        Assert.True(achievement.CanClaim());
        achievement.Claim(-1);
        // Three heroes at rank 3 satisfy the first tier's need of two. Afterwards the count is 0
        // for the same three, so the next tier has to ask for a higher rank and must not carry the
        // old count over.
        Assert.Equal("0/3", achievement.GetCurrentProgressText());
    }

    [Fact]
    public void Gold_beyond_all_numbers_is_enough_and_is_told_within_a_second()
    {
        using var run = new GameRun();
        var achievement = run.Data.challengeGroup.GetAchievements().First(a => a.CountBig);
        var told = run.Hear<HasClaimableChallengeEvent>();
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, achievement.GetNextTargetBig() * 1.5f);
        Assert.Equal(1.5f, achievement.GetCurrentProgress(), 0.011f);
        // The notice for gold is checked after a little more than a second of play, not straight
        // after the gold arrives.
        run.Play(1.1f);
        Assert.Single(told);
        // The gold is now over thirty million times the target; a ratio this large must still
        // count as enough and not overflow into a refusal.
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, achievement.GetNextTargetBig() * 30_000_000f);
        Assert.True(achievement.CanClaim());
        achievement.Claim(-1);
        // No Play runs between the new gold and this line, so the second notice cannot depend on
        // the timed check.
        Assert.Equal(2, told.Count);
    }

    /// <summary>
    /// Builds an achievement that belongs to no group, which is why postLoad is called here by hand
    /// before a test feeds it any progress.
    /// </summary>
    private static AchievementData make(AchievementDefinition row)
    {
        var achievement = new AchievementData(99, row);
        achievement.postLoad();
        return achievement;
    }
}
