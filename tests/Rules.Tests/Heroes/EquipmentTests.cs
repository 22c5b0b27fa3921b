/*
 * Checks how a hero's gear is collected, crafted, upgraded and worn, mostly on the knight's
 * weapon. A piece keeps a stock of copies for each rarity, and separately the rarity that is worn.
 * Add changes the stock, CraftFromPieces turns three copies and crystals into one of the next
 * rarity, and EquipHighestRarity puts on the best that the hero may wear. Prices are tested with
 * purses that hold just enough or one crystal too few.
 */
namespace Varrow.Rules.Tests;

public sealed class EquipmentTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    private EquipmentData Gear => game.Data.equipmentGroup.GetEquipments(IDs.HERO_KNIGHT)![IDs.SLOT_WEAPON];

    /// <summary>
    /// The index is the rarity, from common at 0 to legendary at 4; mythical copies do not show
    /// here.
    /// </summary>
    private static int[] Stocks(EquipmentData gear) => [.. Enumerable.Range(0, 5).Select(gear.GetStockNumber)];

    [Fact]
    public void A_new_piece_is_one_common_copy_that_is_worn()
    {
        var gained = game.Hear<EquipmentArchivedEvent>();
        // More common copies, zero copies and a mythical copy must all leave the stock alone and
        // raise no event.
        Gear.Add(IDs.RARITY_COMMON, 5);
        Gear.Add(IDs.RARITY_RARE, 0);
        Gear.Add(IDs.RARITY_MYTHICAL, 1);

        Assert.Equal([1, 0, 0, 0, 0], Stocks(Gear));
        Assert.Equal((1, 0, 0), (Gear.Rank, Gear.GetCurrentRarity(), gained.Count));
    }

    /// <summary>
    /// Three copies make one of the next rarity. With 5 uncommon copies only one rare can be made,
    /// but an epic takes three. Uncommon cannot be made from the common copy, and common cannot be
    /// made at all.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 2, true)]         // one more of rarity 2 takes three of rarity 1
    [InlineData(3, 2, 2, false)]
    [InlineData(3, 5, 0, false)]
    [InlineData(2, 3, 0, true)]
    [InlineData(1, 0, 0, false)]
    [InlineData(0, 9, 9, false)]
    public void Lower_copies_make_higher_ones_step_by_step(int wanted, int uncommon, int rare, bool expected)
    {
        Gear.Add(IDs.RARITY_UNCOMMON, uncommon);
        Gear.Add(IDs.RARITY_RARE, rare);

        Assert.Equal(expected, Gear.CanCraftFromPieces(wanted));
    }

    [Fact]
    public void Three_copies_and_crystals_make_one_of_the_next_rarity()
    {
        Gear.Add(IDs.RARITY_UNCOMMON, 4);
        Gear.Add(IDs.RARITY_LEGENDARY, 3);
        // The copies would suffice, but there are no crystals yet.
        Assert.False(Gear.CraftFromPieces(IDs.RARITY_RARE));
        game.Data.currencyGroup.addCrystal(10000);

        Assert.True(Gear.CraftFromPieces(IDs.RARITY_RARE));
        // Only one uncommon copy is left. The mythical try fails as well, despite three legendary
        // copies, and neither failure costs anything: 300 crystals are gone, not more.
        Assert.False(Gear.CraftFromPieces(IDs.RARITY_RARE));
        Assert.False(Gear.CraftFromPieces(IDs.RARITY_MYTHICAL));

        Assert.Equal([1, 1, 1, 0, 3], Stocks(Gear));
        Assert.Equal(10000 - 300, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_CRYSTAL));
    }

    /// <summary>
    /// Rare gear is already worn, so only an epic is better. Nine uncommon copies make three rare
    /// ones for 900 crystals and then one epic for 400, so 1300 are needed. Eight copies make only
    /// two rare ones.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 10000, false)]            // they only make what he wears already
    [InlineData(0, 3, 400, true)]
    [InlineData(9, 0, 3 * 300 + 400, true)]     // step by step
    [InlineData(9, 0, 3 * 300 + 399, false)]
    [InlineData(8, 0, 10000, false)]
    public void Spare_copies_are_news_when_they_lead_to_better_gear_and_that_can_be_paid(int uncommon, int rare, int crystals, bool expected)
    {
        var hero = Gear.GetOwner()!;
        hero.SetCurrentRank(20);
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_RARE; rarity++)
        {
            // Pays for just this step, so that the crystals of the test case are the only ones in
            // the purse later.
            game.Data.currencyGroup.addCrystal(hero.GetEvoleCost());
            foreach (var gear in hero.GetAllGears()!)
            {
                gear.Add(rarity, 1);
                gear.EquipHighestRarity();
                // Taking the copy out of the stock leaves the worn rarity in place, so the hero
                // ends up in rare gear without spare copies.
                gear.Add(rarity, -1);
            }
            Assert.True(hero.Evolve());
        }
        Assert.False(hero.CanImproveGear());

        Gear.Add(IDs.RARITY_UNCOMMON, uncommon);
        Gear.Add(IDs.RARITY_RARE, rare);
        game.Data.currencyGroup.addCrystal(crystals);
        Assert.Equal(expected, hero.CanImproveGear());
    }

    [Fact]
    public void Gear_gives_the_hit_points_that_it_promises()
    {
        var hero = game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        hero.SetCurrentRank(11);
        hero.levelUpTo(100);
        // Measured after rank and level are set, so that gear alone makes the difference.
        var before = hero.getHP();
        foreach (var gear in hero.GetAllGears()!)
        {
            gear.Add(IDs.RARITY_UNCOMMON, 1);
            hero.EquipHighestGear(gear);
        }
        var promised = hero.GetAllGears()!.SelectMany(gear => gear.getAttributes()).Where(a => a.id == IDs.ATT_ITEM_HP_BONUS).Sum(a => a.value);
        // Without this check a sum of 0 would pass the comparison below. A promise of 50 percent
        // means 1.5 times the hit points.
        Assert.True(promised > 0);
        Assert.Equal(1 + promised / 100, (hero.getHP() / before).readableValue, 0.001f);
    }

    [Fact]
    public void An_upgrade_costs_more_crystals_with_each_rank()
    {
        Gear.Add(IDs.RARITY_COMMON, 1);
        // The first two upgrades take 200 and 300. The 399 that remain are too few for the third,
        // which must leave them untouched.
        game.Data.currencyGroup.addCrystal(200 + 300 + 399);
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(_ => Gear.Upgrade()));
        Assert.Equal((3, 399), (Gear.Rank, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_CRYSTAL)));
    }

    [Fact]
    public void A_hero_wears_the_best_that_its_rank_and_rarity_allow()
    {
        var hero = Gear.GetOwner()!;
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_EPIC; rarity++) Gear.Add(rarity, 1);
        // Makes sure that the rank is too low for uncommon gear; otherwise the check for common
        // below would mean nothing.
        Assert.True(hero.rank < Gear.baseData.RankRequirements[IDs.RARITY_UNCOMMON]);
        Gear.EquipHighestRarity();
        Assert.Equal(IDs.RARITY_COMMON, Gear.GetCurrentRarity());
        Assert.Equal([IDs.RARITY_UNCOMMON, IDs.RARITY_NULL], Gear.baseData.RankRequirements[1..3].Select(Gear.GetEquipableRarityAtRank));

        hero.SetCurrentRank(20);
        Gear.EquipHighestRarity();
        // The rank is now high enough, but the hero has not evolved, so the epic copy stays in
        // stock and uncommon is worn.
        Assert.Equal((IDs.RARITY_UNCOMMON, IDs.RARITY_EPIC), (Gear.GetCurrentRarity(), Gear.GetHighestRarity(false)));
        var bonus = hero.GetAttributeValue(IDs.ATT_ITEM_ATTACK_BONUS, true);
        Assert.True(bonus > 0);

        // Taking 5 from a stock of 1 stops at 0, and the worn piece keeps giving its bonus.
        Gear.Add(IDs.RARITY_UNCOMMON, -5);
        Assert.Equal((0, bonus), (Gear.GetStockNumber(IDs.RARITY_UNCOMMON), hero.GetAttributeValue(IDs.ATT_ITEM_ATTACK_BONUS, true)));
        // The list has neither the emptied uncommon stock nor the common copy.
        Assert.Equal([(IDs.RARITY_RARE, false), (IDs.RARITY_EPIC, false)], game.Data.equipmentGroup.GetAllEquipmentsCopies().Select(c => (c.rarity, c.equipped)));
    }
}
