/*
 * Checks leaders, their pets and the hero skins against a game that is new for each test. Pets
 * pass through a fixed path: Collect gathers pieces up to a total, Unlock gives rank 1, Feed turns
 * food into further ranks, and EquipPet lends the pet's attributes to the king. Skins are tested
 * through Buy, with one skin from the game data and others built by the helper Skin. Given sets
 * the attributes, so that the sums in the assertions can be followed.
 */
namespace Varrow.Rules.Tests;

public sealed class KingAndPetTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_kings_hit_points_follow_the_stage_and_the_world()
    {
        var king = game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!.Given(new Attribute(IDs.ATT_BASE_HP, 800));
        Assert.Equal([IDs.LEADER_KING], game.Data.leadersGroup.GetUnlockedLeaders().Select(k => k.getId()));
        Assert.Equal(800, king.getHP().ToInt());

        // setConfig tells whether anything changed, so the same pair a second time gives false.
        Assert.True(king.setConfig(3, 2));
        Assert.False(king.setConfig(3, 2));
        var hp = king.getHP();
        king.levelUpTo(30);

        // 800 * 1.69 * 2 = 2704, where 1.69 is 1.3 squared. The level plays no part in it: after
        // levelUpTo(30) the hit points are the same and only the damage has grown.
        Assert.Equal(800 * 1.69f * 2, hp.readableValue, 0.5f);
        Assert.Equal(hp, king.getHP());
        Assert.True(king.getDamage(true) > king.getDamageByLevel(true, 29));
    }

    [Fact]
    public void One_pet_stands_at_the_kings_side_and_lends_its_bonus()
    {
        var king = game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!.Given(new Attribute(IDs.ATT_KING_ATTACK_DAMAGE, 3), new Attribute(IDs.ATT_KING_ENERGY_PER_TAP, 3));
        game.Data.petsGroup.GetPet(IDs.PET_FROG)!.Given(new Attribute(IDs.ATT_KING_ATTACK_PERCENTAGE, 200), new Attribute(IDs.ATT_KING_NORMAL_ATTACK_PERCENTAGE, 20), new Attribute(IDs.ATT_KING_ENERGY_PER_TAP, 1, 3));
        var changes = new List<int>();
        TGame.addListener<PetEquipChange>(change => changes.Add(change.petId));
        foreach (var pet in king.GetPets()!) pet.Unlock();

        king.EquipPet(IDs.PET_DOG);
        king.EquipPet(IDs.PET_FROG);
        Assert.Equal(IDs.PET_FROG, king.getEquippedPetId());
        Assert.Equal(20, king.GetAttributeValue(IDs.ATT_KING_NORMAL_ATTACK_PERCENTAGE, true));
        // The king's 3 damage is tripled by the pet's +200 percent and raised by its +20 percent:
        // 3 * 3 * 1.2 = 10.8.
        Assert.Equal(3 * 3 * 1.2f, LogicGeneral.CalcKingStrike(king, IDs.ATT_KING_ATTACK_DAMAGE), 0.001f);
        Assert.Equal(3, king.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_TAP, true));      // the pet's share waits for rank 3
        // PET_NULL takes the pet off. It sends an event of its own, while swapping the dog for the
        // frog sent just the one for the frog.
        king.EquipPet(IDs.PET_NULL);

        Assert.False(king.hasEquippedPet());
        Assert.Equal([IDs.PET_DOG, IDs.PET_FROG, IDs.PET_NULL], changes);
    }

    [Fact]
    public void Pieces_fill_up_to_the_total_and_say_how_many_were_taken()
    {
        var pet = game.Data.petsGroup.GetPet(IDs.PET_FROG)!;
        var total = pet.baseData.totalPieces;

        // Select is lazy, so the pieces are collected while Assert.Equal walks the list, in this
        // order. A negative number takes nothing and gives 0.
        Assert.Equal([total - 5, 0], new[] { total - 5, -4 }.Select(pet.Collect));
        // Five pieces are missing by now. The first reward of 3 fits, the second is cut to 2, and
        // the returned amount says what was really taken.
        Assert.Equal([3, 2], new[] { 3, 3 }.Select(pieces => LogicGeneral.CollectReward(new RewardInfo(IDs.REWARD_TYPE_PET, pet.getId(), pieces))!.amount));
        Assert.True(pet.CanUnlock());
        var ranks = game.Hear<PetRankUpEvent>();
        pet.Unlock();
        // The second Unlock must do nothing: the rank stays 1 and one event is heard.
        pet.Unlock();
        Assert.Equal((1, 1, total), (pet.rank, ranks.Count, pet.totalCollectedCard));
    }

    [Fact]
    public void A_meal_brings_one_rank_at_most_and_the_rest_is_kept()
    {
        var pet = game.Data.petsGroup.GetPet(IDs.PET_FROG)!;
        pet.Unlock();
        game.Data.currencyGroup.addFood(1000);

        // The meals add up to the 1000 food. 150 is too little for rank 2, which takes 202 (150 +
        // 300 - 248). Rank 3 takes 304 (248 + 60 - 4) and rank 4 takes 408 (4 + 490 - 86).
        foreach (var (meal, rank, left) in new[] { (150, 1, 150), (300, 2, 248), (60, 3, 4), (490, 4, 86) })
        {
            Assert.True(pet.Feed(meal));
            Assert.Equal((rank, left), (pet.rank, pet.totalFeedingValue));
        }
        // The food is used up, so even a meal of 1 is refused.
        Assert.False(pet.Feed(1));
    }

    [Fact]
    public void Random_pets_are_those_of_unlocked_kings_that_still_need_pieces()
    {
        var pets = game.Data.petsGroup;
        pets.GetPet(IDs.PET_FROG)!.Collect(100);
        // A hundred draws make it all but certain that each candidate turns up, so the set can be
        // compared with the whole list and not just checked for strangers.
        var drawn = Enumerable.Range(0, 100).Select(_ => pets.GetRandom(true)!).ToHashSet();
        Assert.Equal(pets.GetPets(IDs.LEADER_KING)!.Where(pet => pet.getId() != IDs.PET_FROG), drawn.Order());
    }

    [Fact]
    public void A_skin_is_sold_once_and_never_for_real_money()
    {
        var skins = game.Data.skinGroup;
        var sold = skins.GetHeroSkin(IDs.HERO_KNIGHT, 11)!;
        var unlocked = game.Hear<UnlockSkinEvent>();
        Assert.False(sold.Buy());
        game.Data.currencyGroup.addGem(1000);

        Assert.True(sold.Buy());
        // A skin already owned is refused without being charged, which the gem balance and the
        // single event below confirm.
        Assert.False(sold.Buy());

        Assert.Equal((1000 - sold.GetCost(), 1), (game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), unlocked.Count));
        // Three refusals: a price in real money, a price of 0 without a currency, and a skin that
        // is earned by rank although it names gems.
        Assert.False(Skin(IDs.UNLOCK_BY_PAY, 5, IDs.CURRENCY_REAL).Buy());
        Assert.False(Skin(IDs.UNLOCK_BY_PAY, 0, -1).Buy());
        Assert.False(Skin(IDs.UNLOCK_BY_RANK, 1, IDs.CURRENCY_GEM).Buy());
    }

    /// <summary>
    /// Builds a skin outside the game data. The second value is the price for a skin that is paid
    /// for and the number the condition asks for otherwise.
    /// </summary>
    private static SkinData Skin(int condition, int price, int currency) => new(99, new SkinDefinition
    {
        Attributes =
        [
            new AttributeParse { id = IDs.ATT_UNLOCK_CONDITION, value = condition },
            new AttributeParse { id = IDs.ATT_UNLOCK_CONDITION_VALUE, value = price },
            new AttributeParse { id = IDs.ATT_CURRENCY_TYPE, value = currency },
        ],
    }, SkinType.HeroSkin);
}
