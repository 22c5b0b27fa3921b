/*
 * Covers how a RewardInfo becomes something the player owns. LogicGeneral.CollectReward and
 * CollectRewards grant it in the running game and return what was really given, which may differ
 * from what was asked. An id of -1 is a random target, settled on collecting or earlier by
 * PrePickReward; cards and pieces that nobody can use turn into money, and what cannot be given
 * yields null or is left out of the list. Grants change the heroes, pets and wallet that later
 * grants depend on, so each test starts its own GameRun.
 */
namespace Varrow.Rules.Tests;

public class RewardTests
{
    [Fact]
    public void A_bonus_counts_once_and_only_when_read()
    {
        using var run = new GameRun();
        var gems = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 3);
        gems.SetBonus(50);
        // 3 gems and 50 per cent make 4.5, which is cut to 4.
        Assert.Equal(4, gems.amount);
        var gold = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(100), 50);
        LogicGeneral.CollectRewards([gems, gold, gold]);
        // The same gold object is granted twice at 100 + 50 = 150 each. Were the bonus written
        // into its amount, the second grant would be larger and the sum above 300.
        Assert.Equal((4, 300), (run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), run.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD).ToInt()));
    }

    /// <summary>Gold without an amount of its own is worth so many waves, at the stage of each grant.</summary>
    [Fact]
    public void Gold_in_waves_is_worth_the_stage_and_gets_its_bonus_once()
    {
        using var run = new GameRun();
        BigNumberAlpha Given(RewardInfo reward) => LogicGeneral.CollectReward(reward)!.bigAmount!.Value;
        var wave = Given(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, 1));
        var gold = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, 3);
        gold.SetBonus(50);
        // Three waves and 50 per cent are worth 4.5 waves. Dividing by the value of one wave keeps
        // the test independent of the gold table.
        Assert.Equal(4.5f, (Given(gold) / wave).readableValue, 1e-3f);
        // The wallet holds the single wave and the 4.5 from above.
        Assert.Equal(5.5f, (run.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) / wave).readableValue, 1e-3f);

        // Granting must leave the reward without an amount of its own, or the first stage's value
        // would stick to it. At stage 4 the same object is worth more than 6 of the early waves
        // instead of 4.5.
        Assert.Null(gold.bigAmount);
        run.Mode.CurrentStageData.matchInfo(1, 4, 0);
        Assert.True(Given(gold) > wave * 6);
    }

    /// <summary>Nobody must read "you got ..." for something that went nowhere.</summary>
    [Theory]
    [InlineData(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_REAL)]
    [InlineData(IDs.REWARD_TYPE_CHEST, 77)]
    [InlineData(IDs.REWARD_TYPE_POWER_UP, 77)]
    [InlineData(IDs.REWARD_TYPE_POWER_UP_DURATION, 77)]
    [InlineData(IDs.REWARD_TYPE_UNLOCK_POWERUP, 77)]
    [InlineData(IDs.REWARD_TYPE_NORMAL_PACK, 77)]
    [InlineData(IDs.REWARD_TYPE_HERO, 77)]
    [InlineData(IDs.REWARD_TYPE_HERO_EQUIPMENT, 77)]
    [InlineData(IDs.REWARD_TYPE_EQUIPMENT_SETS, 77)]
    [InlineData(IDs.REWARD_TYPE_PET, 77)]
    [InlineData(IDs.REWARD_TYPE_HERO_SKIN, 777)]
    [InlineData(IDs.REWARD_TYPE_LEADER, -1)]
    [InlineData(IDs.REWARD_TYPE_UNLOCK_FEATURE, 77)]
    [InlineData(IDs.REWARD_TYPE_UNLOCK_BUILDING, 77)]
    public void What_cannot_be_given_is_not_shown(int type, int id)
    {
        using var run = new GameRun();
        Assert.Null(LogicGeneral.CollectReward(new RewardInfo(type, id, 1)));
        // In a list the failed reward is dropped, so callers that show the result need not look
        // for null.
        Assert.Empty(LogicGeneral.CollectRewards([new RewardInfo(type, id, 1)]));
    }

    [Fact]
    public void A_currency_of_whole_numbers_takes_no_big_ones()
    {
        using var run = new GameRun();
        // Gems refuse an amount given as BigNumberAlpha, even one as small as 5.
        Assert.Null(LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, new BigNumberAlpha(5), 0)));
        Assert.NotNull(LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_HOLYDROP, 5)));
        Assert.Equal(5, run.Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP));
    }

    [Fact]
    public void Skins_and_sets_of_gear_arrive()
    {
        using var run = new GameRun();
        LogicGeneral.CollectRewards([new(IDs.REWARD_TYPE_HERO_SKIN, 11, 1), new(IDs.REWARD_TYPE_EQUIPMENT_SETS, IDs.HERO_KNIGHT, 2, IDs.RARITY_RARE)]);
        Assert.True(run.Data.skinGroup.GetSkin(11, SkinType.HeroSkin)!.Unlocked);
        Assert.All(run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!.GetAllGears()!, gear => Assert.Equal(2, gear.GetStockNumber(IDs.RARITY_RARE)));
    }

    [Fact]
    public void A_random_target_is_told()
    {
        using var run = new GameRun();
        var cards = LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_HERO, -1, 4))!;
        // The returned id is that of the hero who was chosen, no longer -1, so the cards can be
        // looked up with it.
        Assert.Equal(4, run.Data.heroesGroup.getHero(cards.id)!.collected);

        var gear = new RewardInfo(IDs.REWARD_TYPE_HERO_EQUIPMENT, -1, 2).PrePickReward();
        // A piece of gear without a stated rarity is picked as uncommon, while a stated one, as in
        // the next assertion, is kept.
        Assert.Equal(IDs.RARITY_UNCOMMON, gear.rarity);
        Assert.Equal(IDs.RARITY_EPIC, new RewardInfo(IDs.REWARD_TYPE_HERO_EQUIPMENT, -1, 1, IDs.RARITY_EPIC).PrePickReward().rarity);
        // A reward that has been picked is granted as it stands. A second draw could hand out
        // something other than what the player was shown.
        Assert.Same(gear, LogicGeneral.CollectReward(gear));
        Assert.Equal(2, run.Data.equipmentGroup.GetEquipment(gear.id)!.GetStockNumber(IDs.RARITY_UNCOMMON));
    }

    /// <summary>Nobody may pay for pieces or cards and get nothing: what no pet and no hero can use comes in money.</summary>
    [Theory]
    [InlineData(IDs.REWARD_TYPE_PET, IDs.CURRENCY_FOOD, Constants.FOOD_FOR_PET_PIECE, 12)]
    [InlineData(IDs.REWARD_TYPE_HERO, IDs.CURRENCY_CRYSTAL, Constants.CRYSTALS_FOR_HERO_CARD, 1)]
    public void What_nobody_needs_comes_in_money(int type, int currency, int price, int bundle)
    {
        using var run = new GameRun();
        RewardInfo Next() => new(type, -1, 2);
        bool IsPromised() => run.Data.shopItemGroup.GetBundle(bundle)!.GetRewards().Exists(promised => promised.type == type);
        Assert.True(IsPromised());
        // Stops at the first grant that is money alone. One that is part pieces and part money
        // returns two entries, does not match the pattern, and lets the loop go on.
        for (var i = 0; i < 5000 && LogicGeneral.CollectRewards([Next()]) is not [{ type: IDs.REWARD_TYPE_CURRENCY }]; i++) { }
        // Using up the cards leaves no unlocked hero in need of any, while using up the pet pieces
        // must leave the heroes' needs as they were.
        Assert.All(run.Data.heroesGroup.getUnlockedHeroes(), hero => Assert.Equal(type == IDs.REWARD_TYPE_PET, hero.NeedsCards()));

        // A bundle must stop promising what would now be turned into money.
        Assert.False(IsPromised());
        var before = run.Data.currencyGroup.GetNumberValue(currency);
        Assert.Equal((currency, 2 * price), (Next().PrePickReward().id, Next().PrePickReward().amount));
        Assert.Equal((currency, 2 * price), (LogicGeneral.CollectReward(Next())!.id, run.Data.currencyGroup.GetNumberValue(currency) - before));
        // Tells whether a normal pack sells the same money for the same currency at least as
        // cheaply. The two rates are multiplied crosswise instead of divided: 100 for 10 against
        // 45 for 5 compares 100 * 5 = 500 with 45 * 10 = 450, so the shelf wins.
        bool IsOnTheShelf(RewardInfo money, int currency, float price) => run.Data.shopItemGroup.GetNormalPacks(true)
            .Exists(pack => pack.baseData.currencyId == currency && pack.GetMainReward() is { } sold && sold.id == money.id && sold.amount * price >= money.amount * pack.baseData.defaultPrice);
        for (var i = 0; i < 50; i++)
        {
            run.Data.shopItemGroup.StartNewFlashDeals();
            // A flash deal must not sell a currency for itself, nor money that the shelf offers at
            // the same rate or better. The deals are random, hence fifty rounds.
            Assert.DoesNotContain(run.Data.shopItemGroup.GetFlashPacks(true), deal => deal.GetMainReward() is { type: IDs.REWARD_TYPE_CURRENCY } money
                && (money.id == deal.baseData.currencyId || IsOnTheShelf(money, deal.baseData.currencyId, deal.baseData.defaultPrice)));
        }
    }

    [Fact]
    public void Whoever_only_looks_at_an_offer_changes_nobody_s_luck()
    {
        static float Draw(bool looks)
        {
            using var run = new GameRun();
            if (looks) Assert.All([1, 12], bundle => Assert.NotEmpty(run.Data.shopItemGroup.GetBundle(bundle)!.GetRewards()));
            // New runs begin with the same random sequence, so the next number shows whether
            // anything was drawn before it. Reading a bundle's rewards must therefore take nothing
            // from World.Random.
            return run.World.Random.Unit();
        }
        Assert.Equal(Draw(false), Draw(true));
    }

    [Fact]
    public void Pieces_beyond_the_last_are_told_as_money()
    {
        using var run = new GameRun();
        var frog = run.Data.petsGroup.GetPet(IDs.PET_FROG)!;
        // One piece is missing now, so of the three granted below one completes the frog and two
        // are paid in food, each at FOOD_FOR_PET_PIECE.
        frog.Collect(frog.baseData.totalPieces - 1);
        var given = LogicGeneral.CollectRewards([new(IDs.REWARD_TYPE_PET, IDs.PET_FROG, 3)]);
        Assert.Equal([(IDs.REWARD_TYPE_PET, 1), (IDs.REWARD_TYPE_CURRENCY, 2 * Constants.FOOD_FOR_PET_PIECE)], given.Select(one => (one.type, one.amount)));
        Assert.Equal(given[1].amount, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_FOOD));
    }
}
