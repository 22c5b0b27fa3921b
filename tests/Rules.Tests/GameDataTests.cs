/*
 * Guards the save format and what a save gives back, since players keep their progress only as
 * long as keys and meanings stay. Most tests play a little, save into a MemoryStore and open a
 * second GameRun on that store to see what it loads. Others feed the game a copied, damaged,
 * outdated or scrambled save. A save is one string under "gD", a list parted by commas in which
 * encrypted names and values take turns.
 */
namespace Varrow.Rules.Tests;

public class GameDataTests
{
    /// <summary>The keys are the format of every save: a change here loses what players own.</summary>
    [Fact]
    public void Every_group_sits_at_its_key_and_loads_in_its_order()
    {
        using var run = new GameRun();
        var data = run.Data;

        // The order is part of the check: it is the order of loading, not of the ids.
        Assert.Equal([11, 0, 1, 4, 2, 21, 104, 10, 8, 7, 9, 5, 15, 12, 14], data.getChildDatas().Select(group => group.getId()));
        // A key is the key of the parent and the group's own id, so moving a group to another
        // parent changes its key as much as renumbering it.
        Assert.Equal(
            [
                "g0.11", "g0.0", "g0.0.0", "g0.0.0.0", "g0.1", "g0.4", "g0.2", "g0.21", "g0.104.0.22", "g0.104.0.23", "g0.104.0.103",
                "g0.104.0.24", "g0.104.0.25", "g0.10", "g0.8", "g0.7", "g0.9", "g0.5", "g0.15", "g0.12", "g0.14",
            ],
            new FunData[]
            {
                data.versionManager, data.gamePlayGroup, data.gamePlayGroup.GameModeManager, data.gamePlayGroup.GameModeManager.NormalGame, data.currencyGroup,
                data.artifactGroup, data.equipmentGroup, data.buildingGroup, data.petsGroup, data.leadersGroup, data.heroesGroup, data.skillTreeGroup, data.skinGroup,
                data.shopItemGroup, data.checkinGroup, data.casinoGroup, data.playTrackingGroup, data.challengeGroup, data.giftGroup, data.arenaGroup, data.tutFlowsGroup,
            }.Select(group => group.getKey()));
        Assert.Equal([22, 23, 103, 24, 25], ((DataGroup)data.petsGroup.getParent()!).getChildDatas().Select(group => group.getId()));
        Assert.Equal(Enumerable.Range(0, 11), run.Mode.getChildDatas().Select(child => child.getId()));
        Assert.Equal([0, 2, 1, 3, 4, 5, 100], data.currencyGroup.getChildDatas().Select(child => child.getId()));
        Assert.Equal([4, 5, 6, 8, 9, 10, 11, 13, 16], data.playTrackingGroup.getChildDatas().Select(child => child.getId()));
    }

    [Fact]
    public void What_was_saved_is_there_in_the_next_run_and_what_was_not_is_gone()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            play(run);
            run.Data.saveGame();
            // Comes after the save, so the next run must find 25 gems and not 1025.
            run.Data.currencyGroup.addGem(1000);
        }
        using (var run = new GameRun(store))
        {
            Assert.Equal((7, 3, 2), (run.Mode.currentStage, run.Mode.CurrentStageData.CurrentWave, run.Mode.getEquippedKingId()));
            // The middle slot was left empty, which reads as -1 and must not close up.
            Assert.Equal([3, -1, 7], Enumerable.Range(0, 3).Select(run.Mode.getEquippedHeroIdAt));
            // Compared as text because the amount is greater than a long can hold.
            Assert.Equal("12340000000000000000", run.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD).ToString());
            // The run before had 500 of these, but this currency does not last from one run to the
            // next.
            Assert.Equal(0, run.Data.currencyGroup.GetValue(IDs.CURRENCY_DUNGEON_GOLD));
            Assert.Equal(25, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
            Assert.True(run.Data.gamePlayGroup.prestigeUnlocked);
        }
    }

    [Fact]
    public void A_save_from_elsewhere_replaces_everything_and_a_damaged_one_nothing()
    {
        string copy;
        using (var other = new GameRun())
        {
            play(other);
            other.Data.saveGame();
            // Has to be read while the other run is open: the saver is given only a name and finds
            // the store through the run.
            copy = OneKeyDataSaver.create("gD", new PrefFileData()).getFullDataContent();
        }
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            run.Data.currencyGroup.addFood(80);
            run.Data.saveGame();
            var before = store.GetString("gD");

            // Covers an empty text, a foreign one, cuts at either end, a changed first name and a
            // pair too many. The last two are properly encrypted, but one lacks keys and the other
            // carries 1,048,576 characters of ballast.
            foreach (var damaged in new[] { "", "no save", copy[..^1], copy[10..], "a" + copy, "a,b," + copy, sealedSave(0), sealedSave(1 << 20) })
            {
                Assert.False(run.Data.ImportData(damaged));
                // A refused import must leave the stored save as it was, and the food below shows
                // the same for the game in memory.
                Assert.Equal(before, store.GetString("gD"));
            }
            Assert.Equal(80, run.Data.currencyGroup.food);

            Assert.True(run.Data.ImportData(copy));
            // The save that was replaced is kept under a name of its own.
            Assert.Equal(before, store.GetString("gD.before"));
            // The import takes effect at once: the 80 food are gone and the other game's gems and
            // stage are there without a restart.
            Assert.Equal((0, 25, 7), (run.Data.currencyGroup.food, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), run.Mode.currentStage));
            run.Data.saveGame();
        }
        using (var run = new GameRun(store)) Assert.Equal((0, 7), (run.Data.currencyGroup.food, run.Mode.currentStage));
    }

    /// <summary>The keys that each save has, and so much beside them; without it, the root's alone.</summary>
    private static string sealedSave(int pBallast)
    {
        using var run = new TestRun();
        var saver = OneKeyDataSaver.create("gD", new PrefFileData());
        // Set before anything is written, so that these saves are encrypted with the game's own
        // key and are refused for what they contain.
        saver.setDataEncryption(new GameEncryption(ScrambleKeys.Save));
        foreach (var key in pBallast == 0 ? ["g0"] : new[] { "g0", "g0.0", "g0.1" }) saver.setString(key, "1");
        saver.setStringValue("ballast", new string('a', pBallast));
        saver.commit();
        return saver.getFullDataContent();
    }

    [Fact]
    public void A_save_from_before_a_break_in_the_format_starts_anew()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            run.Data.currencyGroup.addGem(5);
            // Stands in the save as its format version; -1 makes the next run drop everything.
            run.Data.versionManager.getDataById<IntegerData>(0)!.setValue(-1);
            run.Data.saveGame();
        }
        using (var run = new GameRun(store))
        {
            Assert.Equal(0, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
            run.Data.currencyGroup.addGem(5);
            run.Data.saveGame();
        }
        // The run that started anew has to write a current version as well, or these 5 gems would
        // be dropped again.
        using (var run = new GameRun(store)) Assert.Equal(5, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    /// <summary>Twenty days of play, and no music. Whoever renumbers or renames a saved value takes it from every player.</summary>
    [Fact]
    public void A_game_that_an_earlier_version_has_saved_is_whole()
    {
        var store = new MemoryStore();
        // Each line holds a name and a value with one space between them; lines of another shape
        // are passed over.
        foreach (var line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "PlayedGame.txt")))
            if (line.Split(' ') is [var name, var value]) store.SetString(name, value);
        using var run = new GameRun(store);
        var data = run.Data;
        Assert.Equal([(9, 3, 61), (9, 3, 115), (9, 3, 19), (9, 2, 32), (9, 2, 64), (9, 2, 42), (9, 3, 49), (9, 3, 33)],
            data.heroesGroup.mHeroesList.OrderBy(hero => hero.getId()).Select(hero => (hero.rank, hero.rarity, hero.collected)));
        Assert.Equal([10, 4, 0, 8, 0, 0, 9, 3, 0, 3, 0, 0], data.petsGroup.GetPets().OrderBy(pet => pet.getId()).Select(pet => pet.rank));
        Assert.Equal([205, 1, 1, 1], data.leadersGroup.GetLeaders().OrderBy(king => king.getId()).Select(king => king.getLevel()));
        Assert.Equal([0, 8, 9, 6, 8, 8], data.buildingGroup.GetBuildings().OrderBy(building => building.getId()).Select(building => building.rank));
        Assert.Equal([2520, 152096, 1038, 219, 1341], Enumerable.Range(IDs.CURRENCY_GEM, 5).Select(currency => data.currencyGroup.GetValue(currency).ToInt()));
        Assert.Equal([(3, 2), (2, 2), (3, 2)],
            data.equipmentGroup.GetEquipments(IDs.HERO_KNIGHT)!.OrderBy(gear => gear.getId()).Select(gear => (gear.ManualRarityEquipped, gear.GetStockNumber(IDs.RARITY_RARE))));
        Assert.Equal([13, 1, 12, 17, 10, 8, 13, 16, 6, 7, 7, 6, 4, 4, 3, 3, 3, 3, 1], data.artifactGroup.GetNormalArtifacts(true).Select(artifact => artifact.rollCount));
        Assert.Equal(16, run.Mode.getPowerUpById(IDs.POWER_UPS_SPEED)!.stockNumber);
        // Of the first 74 milestones, 58 to 64 are still open and the rest are finished.
        Assert.All(data.challengeGroup.GetMilestones().Where(static milestone => milestone.getId() < 74),       // the others are newer than this game
            static milestone => Assert.Equal(milestone.getId() is < 58 or > 64, milestone.finished));
        Assert.Equal((414, 543, 8), (run.Mode.currentStage, run.Mode.highestStage, data.playTrackingGroup.PrestigateCount));
        Assert.Equal((false, "spanish"), (FreeData.EnableMusic, Localization.currentLanguage));

        // All else has its key still. What leaves the game on purpose is to be named here.
        var copy = OneKeyDataSaver.create("copy", new PrefFileData()).setDataEncryption(new GameEncryption(ScrambleKeys.Save));
        // Marks everything as changed, so that the save into the empty copy writes each value and
        // not only those touched since loading.
        data.setDataSaver(copy).setDataChanged(true);
        data.saveGame();
        // Only keys that vanish count; new ones may be added freely.
        var lost = KeysIn("gD").Except(KeysIn("copy")).ToList();
        Assert.True(lost.Count == 0, "Players lose these values. If their row has left its sheet on purpose, name them here: " + string.Join(' ', lost));

        // Names stand at the even places. They are decrypted so that the message tells which keys
        // are lost.
        IEnumerable<string> KeysIn(string save) => store.GetString(save)!.Split(',').Where((_, at) => at % 2 == 0).Select(copy.decrypt);
    }

    /// <summary>Nobody writes such a save, but a player who has one must not be locked out.</summary>
    [Fact]
    public void With_wrong_values_everywhere_the_game_starts_all_the_same()
    {
        var store = new MemoryStore();
        using (var run = new GameRun(store))
        {
            play(run);
            run.Data.setDataChanged(true);
            run.Data.saveGame();
        }
        var fields = store.GetString("gD")!.Split(',');
        var scrambler = new GameEncryption(ScrambleKeys.Save);
        // Encrypted like real values, so they pass decryption and reach the code that reads them:
        // lists where a number is due, ids out of range, and text.
        string[] wrong = [.. new[] { "0,200", "0,-7", "3", "-1,90,90", "nothing" }.Select(scrambler.encryptValue)];
        for (var seed = 0; seed < 40; seed++)
        {
            // The seed fixes the mixture, so a failing one can be played again.
            var random = new Random(seed);
            // Odd places hold the values; the names stay, so each wrong value lands in a real
            // field.
            for (var i = 1; i < fields.Length; i += 2) fields[i] = wrong[random.Next(wrong.Length)];
            store.SetString("gD", string.Join(',', fields));
            using var run = new GameRun(store);
            for (var frame = 0; frame < 11; frame++) run.Frame(0.1f);
            // Nothing is asserted from here on: the test passes if loading, playing and saving
            // throw nothing.
            run.Mode.onManagedUpdated(6);
            run.Mode.HasUpgradableHero();
            run.Data.saveGame();
        }
    }

    /// <summary>
    /// Fills a game with the values that the tests of saving and importing expect, so a change here
    /// has to be made there too.
    /// </summary>
    private static void play(GameRun run)
    {
        // Wave 3 of stage 7, as the next run reads it back.
        run.Mode.CurrentStageData.matchInfo(3, 7, 0);
        run.Mode.equipKing(2);
        run.Mode.equipHero(0, 3);
        run.Mode.equipHero(2, 7);
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, new BigNumberAlpha("12340000000000000000"));
        run.Data.currencyGroup.addCurrency(IDs.CURRENCY_DUNGEON_GOLD, 500);
        run.Data.currencyGroup.addGem(25);
        run.Data.UnlockFeature(IDs.FEATURE_PRESTIGE);
    }
}
