/*
 * Checks what artifact slots cost, what a roll brings, how the bonuses reach heroes, king and
 * enemies, and what survives a save. A roll has two steps: Roll takes the price and leaves an open
 * result, and ApplyRollResult puts a result into the slot. Fill does both with the random result,
 * while Result builds a chosen one for tests that need exact numbers. Tests about saving open a
 * second GameRun on the store of the first.
 */
namespace Varrow.Rules.Tests;

public sealed class ArtifactTests : IDisposable
{
    private readonly GameRun game = new();

    /// <summary>
    /// xUnit builds a new instance for each test case, so no test sees the slots or the money of
    /// another. The high lab rank gives room for many slots and the holy drops pay for the rolls;
    /// tests about prices or room override these.
    /// </summary>
    public ArtifactTests()
    {
        game.Data.buildingGroup.magicLabData.rank = 100;
        game.Data.currencyGroup.addHoly(1e12f);
    }

    public void Dispose() => game.Dispose();

    private ArtifactGroup Artifacts => game.Data.artifactGroup;

    /// <summary>
    /// Rolls and accepts at once, then returns the same slot so that calls can be chained. The
    /// purse must cover the price, as Roll gives null otherwise.
    /// </summary>
    private static ArtifactData Fill(ArtifactData slot)
    {
        slot.ApplyRollResult(slot.Roll());
        return slot;
    }

    [Fact]
    public void An_empty_slot_costs_by_the_artifacts_that_are_there()
    {
        // The key is the number of artifacts already filled. The entries around 10, 20 and 30 pin
        // where the price starts to climb faster: from 10 to 11 it grows by 1000, from 30 to 31 by
        // 100000.
        var prices = new Dictionary<int, float> { [0] = 100, [1] = 100, [10] = 1000, [11] = 2000, [19] = 10000, [20] = 10000, [29] = 100000, [30] = 100000, [31] = 200000 };
        for (var filled = 0; filled <= 31; filled++)
        {
            // The starter slots are used up first; after that a slot has to be added for each
            // further artifact.
            var slot = Artifacts.GetFirstLockedSlot(false) ?? Artifacts.AddNormalSlot(true);
            if (prices.TryGetValue(filled, out var price)) Assert.Equal(price, slot.GetRollCost());
            Fill(slot);
        }
        var rolled = Artifacts.GetLastSlot(false)!;
        // A rolled slot is priced by the number given, and the rate rises with it: 8000 costs half
        // of itself, 20000 costs five eighths.
        Assert.Equal([4000, 12500], new[] { 8000f, 20000f }.Select(rolled.GetNormalRollCost));
    }

    [Fact]
    public void A_roll_takes_its_price_and_does_not_come_without()
    {
        var purse = game.Data.currencyGroup;
        foreach (var slot in new[] { Artifacts.GetNormalArtifacts(false)[0], Artifacts.AddMythSlot()! })
        {
            // The constructor filled the purse, so it is emptied to make the first roll fail. The
            // 50 added on top of the price must be left over, which shows that exactly the price
            // is taken.
            purse.ClearCurrency(IDs.CURRENCY_HOLYDROP);
            Assert.Null(slot.Roll());
            purse.addHoly(slot.GetRollCost() + 50);
            Assert.NotNull(slot.Roll());
            Assert.Equal(50, purse.GetValue(IDs.CURRENCY_HOLYDROP));
        }
    }

    [Fact]
    public void Every_player_starts_with_the_same_artifacts()
    {
        // Listening starts before the first roll, since three events are expected: two from Fill
        // and one from the reroll below.
        var rolls = game.Hear<RollArtifactEvent>();
        var (first, second) = (Fill(Artifacts.GetNormalArtifacts(false)[0]), Fill(Artifacts.GetNormalArtifacts(false)[1]));

        var sheet = ParserUtils.readSheet<StarterArtifact>(ArtifactGroup.STARTER_ARTIFACTS);
        Assert.Equal(sheet.Where(row => row.firstRoll).Select(row => row.attId), first.getAttributes().Select(a => a.id));
        Assert.Equal(sheet.Where(row => row.secondRoll).Select(row => row.attId), second.getAttributes().Select(a => a.id));
        // The rarity is one less than the number of attributes, so a first roll with three of them
        // has rarity 2.
        Assert.Equal(sheet.Count(row => row.firstRoll) - 1, first.rarity);
        // A first roll has a power of 100, give or take 5 percent, raised by the bonus of its
        // rarity. With a bonus of 20 percent the range is 114 to 126.
        var bonus = 1 + game.Data.rarities.GetRarity(first.rarity)!.qualityPowerBonus / 100f;
        Assert.InRange(first.qualityPower, 95 * bonus, 105 * bonus);
        // The power is shared evenly among the attributes and divided by the cost of each. A power
        // of 120 over three attributes gives 40 apiece, and at a cost of 2 the value is 20.
        var cost = Artifacts.GetRollableN_Attributes(-1).Single(row => row.attId == first.getAttributes()[0].id).cost;
        Assert.Equal(first.qualityPower / first.getAttributes().Count / cost, first.getAttributes()[0].value, 0.001f);

        // This result is not applied: the slot keeps the attributes of its first roll, although
        // the roll count is already 2.
        var left = first.Roll()!;
        Assert.Equal((sheet.Count(row => row.firstReroll), sheet.Count(row => row.firstRoll), 2), (left.newAttributes.Count, first.getAttributes().Count, first.rollCount));
        Assert.Equal(3, rolls.Count);
    }

    /// <summary>By half, by the bonus of the new rarity, and by luck.</summary>
    [Fact]
    public void Each_roll_makes_an_artifact_stronger()
    {
        var slot = Fill(Artifacts.GetNormalArtifacts(false)[0]);
        for (var roll = 0; roll < 5; roll++)
        {
            var before = slot.qualityPower;
            Fill(slot);
            // Dividing by the old power and the rarity bonus leaves the factor 1.5 and the luck of
            // 5 percent either way. The extra 0.001 allows for float rounding. From 100 with a
            // bonus of 20 percent, the new power lies between 171 and 189.
            Assert.InRange(slot.qualityPower / before / (1 + game.Data.rarities.GetRarity(slot.rarity)!.qualityPowerBonus / 100f), 1.5f * 0.949f, 1.5f * 1.051f);
        }
    }

    /// <summary>Each turns a part of the quality power of all normal artifacts into strength.</summary>
    [Theory]
    [InlineData(IDs.ATT_MYTHICAL_DAMAGE_FROM_QP, IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE)]
    [InlineData(IDs.ATT_MYTHICAL_HP_FROM_QP, IDs.ATT_ARTIFACT_HP_PERCENTAGE)]
    [InlineData(IDs.ATT_MYTHICAL_GOLD_FROM_QP, IDs.ATT_ARTIFACT_GOLD_PERCENTAGE)]
    public void Mythical_artifacts_give_by_the_power_of_the_others(int id, int given)
    {
        Fill(Artifacts.GetNormalArtifacts(false)[0]);
        var myth = Artifacts.AddMythSlot()!;
        // Gold is kept with the enemies that drop it, attack and hit points with the heroes, so
        // the place to look depends on the attribute.
        float Bonus() => (given == IDs.ATT_ARTIFACT_GOLD_PERCENTAGE ? Artifacts.getNormalEnemyArtifactBonus() : Artifacts.getHeroArtifactBonus()).getAttribute(given);
        // The normal artifact may carry the same attribute by itself, so only the difference
        // counts.
        var before = Bonus();
        var percent = Artifacts.GetM_ArtifactAttribute(id)!.baseValue;
        // The roll is made only to turn the slot into a rolled one; its random result is replaced
        // by the chosen one. With a total power of 200 and 10 percent, the bonus is 20.
        myth.Roll();
        myth.ApplyRollResult(Result((id, percent)));
        Assert.Equal(Artifacts.GetTotalQP() * percent / 100, Bonus() - before, 0.01f);
    }

    [Fact]
    public void A_new_artifact_counts_in_battle_at_once()
    {
        var hero = game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        var slot = Artifacts.GetNormalArtifacts(false)[0];
        var hp = hero.getHP();
        // One attribute for the heroes, two for the enemies and one for the king, to show that
        // each lands in its own group.
        var rolled = Result((IDs.ATT_ARTIFACT_HP_PERCENTAGE, 100), (IDs.ATT_ARTIFACT_GOLD_PERCENTAGE, 30), (IDs.ATT_ARTIFACT_GOLDEN_MONSTER_GOLD, 4), (IDs.ATT_ARTIFACT_KING_DAMAGE, 7));

        slot.ApplyRollResult(rolled);
        // Only a rolled slot counts.
        Assert.Equal(hp, hero.getHP());
        // The result of this roll is dropped. Applying the chosen one again now works, and 100
        // percent more hit points doubles them.
        slot.Roll();
        slot.ApplyRollResult(rolled);

        Assert.Equal(hp * 2, hero.getHP());
        Assert.Equal(7, Artifacts.getKingArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_KING_DAMAGE));
        foreach (var enemies in new[] { Artifacts.getNormalEnemyArtifactBonus(), Artifacts.getEnemyBossArtifactBonus() })
            Assert.Equal((30, 4), (enemies.getAttribute(IDs.ATT_ARTIFACT_GOLD_PERCENTAGE), enemies.getAttribute(IDs.ATT_ARTIFACT_GOLDEN_MONSTER_GOLD)));
        // Asks for both attributes in one call; neither may leak into the bonus of the heroes.
        Assert.Equal(0, Artifacts.getHeroArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_GOLD_PERCENTAGE, IDs.ATT_ARTIFACT_KING_DAMAGE));
    }

    [Fact]
    public void No_attribute_grows_past_its_maximum_and_no_artifact_past_the_limit_of_its_power()
    {
        while (Artifacts.CountAvailableSlots(false) < 60) Artifacts.AddNormalSlot(true);
        // Sixty slots rolled fifteen times push the totals up to their caps, which a few rolls
        // would not reach.
        for (var round = 0; round < 15; round++)
            foreach (var slot in Artifacts.GetNormalArtifacts(false)) Fill(slot);

        // The cap holds for the sum over the artifacts, not for a single one. A maximum of 0 or
        // less means that there is no cap.
        Assert.All(Artifacts.GetRollableN_Attributes(-1), row =>
            Assert.True(row.maximumValue <= 0 || Artifacts.GetTotalN_AttributeValue(row.attId) <= row.maximumValue * 1.001f, row.defaultName));
        Assert.All(Artifacts.GetNormalArtifacts(true), slot =>
        {
            // The limit is 18000, and the luck of the last roll can lift the power 5 percent above
            // it, to 18900.
            Assert.InRange(slot.qualityPower, 1, 18000 * 1.05f);
            Assert.InRange(slot.getAttributes().Count, 0, slot.rarity + 1);
            Assert.Distinct(slot.getAttributes().Select(a => a.id));
        });
        // At least one line must be marked as being at its maximum; otherwise the check of the
        // caps would have proved nothing.
        Assert.Contains(Artifacts.GetNorBonusesDescription().SelectMany(group => group.Value), line => line.StartsWith(ArtifactGroup.MAX_PREFIX));
    }

    [Fact]
    public void Mythical_artifacts_are_each_found_once_and_then_grow()
    {
        game.Data.currencyGroup.addGem(5000 * 10);
        // Buying ends when either the artifacts or the room in the lab run out, whichever comes
        // first; BuySlot then gives null.
        var all = Math.Min(Artifacts.totalMythicalArtifacts, game.Data.buildingGroup.magicLabData.GetMaxMythSlot());
        while (Artifacts.BuySlot(true) is { } slot) Fill(slot);

        // With as many different first attributes as used slots, no artifact was found twice.
        Assert.Equal((all, all), (Artifacts.CountUsedSlot(true), Artifacts.GetMythArtifacts(true).Select(slot => slot.getAttributes()[0].id).Distinct().Count()));
        var artifact = Artifacts.GetMythArtifacts(true)[0];
        var row = Artifacts.GetM_ArtifactAttribute(artifact.getAttributes()[0].id)!;
        Assert.Equal((row.baseValue, 200000f), (artifact.getAttributes()[0].value, artifact.GetRollCost()));
        Fill(artifact);
        // Two more rolls have been applied by now, and one upgrade is taken off again before
        // comparing. With a base of 10 and an upgrade of 2, the value is 14, and 14 - 2 equals 10
        // + 2.
        Assert.Equal(row.baseValue + row.upgradeValue, Fill(artifact).getAttributes()[0].value - row.upgradeValue, 0.001f);
    }

    [Fact]
    public void A_mythical_artifact_of_an_older_game_gets_what_it_lacks_and_its_chance_ends_at_certainty()
    {
        var portal = Artifacts.GetM_ArtifactAttribute(IDs.ATT_MYTHICAL_PORTAL_CHANCE)!;
        var whole = Artifacts.GetM_Attributes(portal.mythArtifactId).ConvertAll(static row => (row.attId, row.baseValue));
        Assert.True(portal.maximumValue is > 0 and <= 100, "The portal's chance can grow beyond certainty.");
        var old = Fill(Artifacts.AddMythSlot()!);
        // Leaves only the portal chance on the artifact, which is the state that an older save
        // would hold.
        old.ApplyRollResult(Result((portal.attId, portal.baseValue)));
        game.Data.saveGame();

        using var next = new GameRun(game.Store, game.Time);
        next.Data.currencyGroup.addHoly(new BigNumberAlpha(1, 12));
        var artifact = next.Data.artifactGroup.GetMythArtifacts(true)[0];
        // Loading has added the missing attributes with their base values and kept the order of
        // the sheet.
        Assert.Equal(whole, artifact.getAttributes().Select(one => (one.id, one.value)));
        for (var roll = 0; roll < 100; roll++) Fill(artifact);
        Assert.Equal(portal.maximumValue, next.Data.artifactGroup.GetAttributeValue(portal.attId));

        // 210 lies above the maximum, which was checked to be at most 100. It goes into the save,
        // so the next load has to bring it back down.
        artifact.ApplyRollResult(Result([.. whole.FindAll(row => row.attId != portal.attId), (portal.attId, 210)]));
        next.Data.saveGame();
        using var last = new GameRun(game.Store, game.Time);
        Assert.Equal(portal.maximumValue, last.Data.artifactGroup.GetAttributeValue(portal.attId));
    }

    [Fact]
    public void A_mythical_roll_with_nothing_left_to_find_costs_nothing()
    {
        // One artifact takes every attribute that is still free, so nothing is left for another to
        // find.
        var all = Result([.. Artifacts.GetFreeM_Attributes().Select(static row => (row.attId, 1f))]);
        Fill(Artifacts.AddMythSlot()!).ApplyRollResult(all);
        var one = new ArtifactData(99, true);
        one.load();
        var before = game.Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP);

        // There are plenty of holy drops, so the refusal is not for lack of money. Neither the
        // purse nor the roll count may move.
        Assert.Null(one.Roll());

        Assert.Equal((before, 0), (game.Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP), one.rollCount));
    }

    [Fact]
    public void Slots_are_sold_up_to_what_the_lab_holds()
    {
        game.Data.buildingGroup.magicLabData.rank = 1;
        // Two slots are there from the start, with ids 0 and 1, so the bought ones are numbered
        // from 2.
        var room = game.Data.buildingGroup.magicLabData.GetMaxNormalSlot() - 2;
        // Each further slot costs 10 gems more than the one before: three of them cost 50 + 60 +
        // 70 = 180. The extra 1000 must remain when the full lab refuses the last purchase.
        game.Data.currencyGroup.addGem(Enumerable.Range(0, room).Sum(static more => 50 + 10 * more) + 1000);

        Assert.Equal(50, Artifacts.GetNewSlotCost(false));
        for (var i = 0; i < room; i++) Assert.Equal(2 + i, Artifacts.BuySlot(false)!.getId());
        Assert.Null(Artifacts.BuySlot(false));
        Assert.Equal(1000, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_paid_roll_waits_for_its_answer_also_while_the_game_is_closed(bool isTaken)
    {
        var slot = Fill(Artifacts.GetNormalArtifacts(false)[1]);
        var (old, found) = (slot.qualityPower, slot.Roll()!);
        // The game is saved between paying and answering, so the open result has to be stored with
        // the slot.
        game.Data.saveGame();

        using var next = new GameRun(game.Store);
        slot = next.Data.artifactGroup.GetNormalArtifacts(false)[1];
        var open = slot.openRoll!;
        Assert.Equal(found.newRarity, open.newRarity);
        Assert.Equal(found.GetBonusDescription(), open.GetBonusDescription());

        // Either answer closes the roll, but only taking it changes the power.
        if (isTaken) slot.ApplyRollResult(open);
        else slot.LeaveRollResult();
        Assert.Null(slot.openRoll);
        Assert.Equal(isTaken ? found.newQP : old, slot.qualityPower, 0.01f);
    }

    [Theory]
    [InlineData(int.MaxValue, 0, 0)]
    [InlineData(0, int.MaxValue, 0)]
    [InlineData(int.MinValue, int.MinValue, int.MinValue)]
    [InlineData(0, 0, int.MaxValue)]
    public void A_broken_save_makes_no_endless_slots(params int[] counts)
    {
        // Overwrites the first stored numbers of the group, in their order, with values that no
        // real game reaches. If a load trusted int.MaxValue as a count, it would create slots by
        // the billion; a negative one must still leave the starter slots.
        foreach (var (count, data) in counts.Zip(Artifacts.getChildDatas())) ((IntegerData)data).setValue(count);
        game.Data.saveGame();

        using var next = new GameRun(game.Store);
        Assert.InRange(next.Data.artifactGroup.CountAvailableSlots(false), ArtifactGroup.NORMAL_STARTER_SLOT, 1000);
        Assert.InRange(next.Data.artifactGroup.CountAvailableSlots(true), 0, 1000);
    }

    /// <summary>By how much a worn bonus of 20 percent multiplies what it is for.</summary>
    public static TheoryData<int, float, Func<GameData, BigNumberAlpha>> Helped => new()
    {
        { IDs.ATT_ARTIFACT_HERO_UPGRADE_COST, 0.8f, data => data.heroesGroup.getHero(IDs.HERO_KNIGHT)!.getLevelUpCost(100) },
        { IDs.ATT_ARTIFACT_KING_UPGRADE_COST, 0.8f, data => data.leadersGroup.GetLeader(IDs.LEADER_KING)!.getLevelUpCost(100) },
        { IDs.ATT_ARTIFACT_MELEE_DAMAGE, 1.2f, data => AttackData.createMelee(data.heroesGroup.getHero(IDs.HERO_KNIGHT)!).getDamage() },
        { IDs.ATT_ARTIFACT_MELEE_DAMAGE, 1, data => AttackData.createRange(data.heroesGroup.getHero(IDs.HERO_MUSKETEER)!).getDamage() },
    };

    /// <summary>
    /// The measure is taken before and after wearing the bonus, so the quotient leaves only its
    /// effect: 20 percent makes a cost 0.8 and melee damage 1.2 times as large. The musketeer's
    /// ranged attack stays at 1.
    /// </summary>
    [Theory, MemberData(nameof(Helped))]
    public void An_artifact_helps_whom_it_names(int attribute, float factor, Func<GameData, BigNumberAlpha> measure)
    {
        foreach (var hero in game.Data.heroesGroup.mHeroesList) hero.levelUpTo(100);
        var before = measure(game.Data);
        game.Data.WearArtifact((attribute, 20));
        Assert.Equal(factor, (measure(game.Data) / before).readableValue, 0.001f);
    }

    /// <summary>
    /// Builds a result without chance or price. It only counts once the slot has been rolled.
    /// </summary>
    private static ArtifactData.RollResult Result(params (int Id, float Value)[] attributes) =>
        new(0, 100, [.. attributes.Select(a => new Attribute(a.Id, a.Value))]);
}
