/*
 * Plays long random sessions against one store and checks that a reloaded game equals the one that
 * was saved. The outer loop opens a GameRun, compares its State with the text kept from the run
 * before, lets Press act on it 400 times, saves, and keeps the new State. Press picks random
 * targets and one action, and some of its numbers end in Read, which opens what the screens show.
 * The actions get odd arguments on purpose, negative ones included, and the rules have to cope
 * with them.
 */
namespace Varrow.Rules.Tests;

/// <summary>A player who presses everything in any order, and closes the game now and then.</summary>
public class RandomWalkTests
{
    /// <summary>
    /// 10,000 steps at 400 a run make 25 sessions, and so 24 comparisons after a reload.
    /// </summary>
    private const int Steps = 10_000, StepsPerRun = 400;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_in_any_order_the_save_brings_back_what_was_there(int seed)
    {
        // One source runs through the sessions, so that they differ from each other, while a given
        // seed repeats the same presses.
        var random = new RandomSource(seed);
        IKeyValueStore store = new MemoryStore();
        var before = "";
        for (var step = 0; step < Steps; step += StepsPerRun)
        {
            // Disposed at the end of each pass, before the next game opens the same store.
            using var game = new GameRun(store, seed: seed + step);
            // Saving is the only thing that may write to the log. Any other line counts as a
            // failure.
            game.World.Log.Written += (_, line) => Assert.Equal("Commit Saves!", line);
            if (step > 0) Assert.Equal(before, State(game.Data));
            // Whole-number division raises the buildings in stages: the tavern goes from 1 to 10
            // and the lab from 1 to 20 at the last step, 9600. This opens higher ranks bit by bit.
            // Buildings are not part of State, so setting them does not disturb the comparison.
            game.Data.buildingGroup.tavernData.rank = 1 + step / 1000;
            game.Data.buildingGroup.magicLabData.rank = 1 + step / 500;
            for (var i = 0; i < StepsPerRun; i++) Press(game, random);
            game.Data.saveGame();
            before = State(game.Data);
            // A minus sign anywhere in the text means that a balance or a counter fell below zero,
            // or that a tiny number was written with a negative exponent.
            Assert.DoesNotContain('-', before);
        }
        // Guards against a State that is nearly empty, which would compare equal every time and
        // prove nothing.
        Assert.True(before.Length > 1000);
    }

    private static void Press(GameRun game, RandomSource random)
    {
        var (data, wallet) = (game.Data, game.Data.currencyGroup);
        var hero = data.heroesGroup.GetHeroes(random.Int(0, 2) == 0, false).Random(out _)!;
        var gear = hero.GetAllGears()!.Random(out _)!;
        var king = data.leadersGroup.GetLeaders().Random(out _)!;
        var pet = data.petsGroup.GetPets(king.getId()).Random(out _)!;
        var isMyth = random.Int(0, 3) == 0;
        var slot = (isMyth ? data.artifactGroup.GetMythArtifacts(false) : data.artifactGroup.GetNormalArtifacts(false)).Random(out _);
        // Where a case asks isUnlocked or CanUnlock first, the check belongs to the caller. The
        // cases without one, such as RankUp, Evolve or Upgrade, are pressed in any state and must
        // refuse by themselves.
        switch (random.Int(0, 30))
        {
            case 0: wallet.addCrystal(random.Int(0, 500)); break;
            case 1: wallet.addFood(random.Int(0, 500)); break;
            case 2: wallet.addGem(random.Int(0, 500)); break;
            case 3: wallet.addHoly(random.Float(0, 100000)); break;
            case 4 or 5: data.heroesGroup.AddHeroCard(hero.getId(), random.Int(-2, 10)); break;
            case 6 or 7: hero.RankUp(); break;
            case 8: hero.Evolve(); break;
            case 9: if (hero.isUnlocked()) hero.levelUpTo(hero.getLevel() + random.Int(1, 15)); break;
            case 10: hero.SpendSkillPoint(1); break;
            case 11: gear.Add(random.Int(0, 6), random.Int(-3, 8)); break;
            case 12: gear.CraftFromPieces(random.Int(-1, 7)); break;
            case 13: if (hero.isUnlocked()) hero.EquipHighestGear(gear); break;
            case 14: gear.Upgrade(); break;
            case 15: hero.GetSkins()!.Random(out _)!.Buy(); break;
            case 16: if (hero.GetSkins()!.Random(out _) is { Unlocked: true } skin) hero.EquipSkin(skin.getId()); break;
            case 17: data.leadersGroup.UnlockLeader(king.getId()); break;
            case 18: if (king.isUnlocked()) king.levelUp(); break;
            case 19: data.petsGroup.GetRandom(true)!.Collect(random.Int(-2, 6)); break;
            case 20: if (pet.CanUnlock()) pet.Unlock(); break;
            case 21: if (pet.IsUnlocked()) pet.Feed(random.Int(0, 400)); break;
            case 22: king.EquipPet(pet.IsUnlocked() ? pet.getId() : IDs.PET_NULL); break;
            // The slot can be missing and Roll can give nothing, and both end the case. A first
            // roll is applied at once, a later one only if a second draw says so, so that dropped
            // results are tried as well.
            case 23 or 24 or 25: if (slot?.Roll() is { } result && (slot.rollCount == 1 || random.Int(0, 2) == 0)) slot.ApplyRollResult(result); break;
            case 26: data.artifactGroup.BuySlot(isMyth); break;
            // The extra draw keeps prestige rare. Without it the levels would be reset too often
            // to get high.
            case 27: if (random.Int(0, 20) == 0) { data.heroesGroup.prestige(); data.leadersGroup.prestige(); } break;
            default: Read(hero, king, gear, data.artifactGroup); break;
        }
    }

    /// <summary>Everything that a screen shows.</summary>
    private static void Read(HeroData hero, LeaderData king, EquipmentData gear, ArtifactGroup artifacts)
    {
        // The text methods are called for their own sake: their results are dropped, and the test
        // fails if one of them throws.
        Assert.True(hero.getHP(1) > 0 && king.getHP() > 0 && hero.getAtkSpeed(true) > 0);
        Assert.True(hero.getLevelUpCost(hero.getLevel()) > 0 && king.getLevelUpCost(king.getLevel()) > 0);
        hero.GetEvoleRequirementMessage();
        hero.GetRankUpRequirementMessage();
        hero.getBaseRankUpHPInfo();
        gear.CanCraftAtleastOne();
        gear.GetHighestRarityCanCraft(true);
        gear.GetBonusDescription(true, true);
        artifacts.GetNorBonusesDescription();
        artifacts.GetMythBonusesDescription();
        Assert.True(hero.isUnlocked() == false || hero.GetEquipedSkin() is { Unlocked: true });
    }

    /// <summary>
    /// Joins the groups whose content must survive a reload into one text, so that a difference
    /// shows up in the assertion at its key.
    /// </summary>
    private static string State(GameData data) =>
        string.Join('\n', new FunData[] { data.currencyGroup, data.heroesGroup, data.leadersGroup, data.petsGroup, data.skinGroup, data.equipmentGroup, data.artifactGroup }.Select(Text));

    /// <summary>
    /// Groups are written out child by child down to the single values. The arms are tried from top
    /// to bottom, so the one for a pet's level has to stand before the general one for IntegerData,
    /// or it would never be reached.
    /// </summary>
    private static string Text(FunData node) => node.getKey() + "=" + node switch
    {
        DataGroup group => "\n" + string.Join('\n', group.getChildDatas().Select(Text)),
        IntegerData when node.getParent() is PetData && node.getId() == UpgradableData.ID_LEVEL => "",      // follows the rank at load
        IntegerData number => number.getValue(),
        _ => node.getSaveString(),
    };
}
