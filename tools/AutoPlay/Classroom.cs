/*
 * Puts a running game into the state in which one tutorial is still to be done. Begin does it all:
 * LeaveOnly marks every lesson complete and resets the one wanted, Equip gives the player what
 * that lesson needs, and the event then triggers it. LeaveOnly and Graduate can also be used
 * alone, and need only the game data and not the HUD.
 */
namespace Varrow.AutoPlay;

/// <summary>Makes one lesson due for a player who has had all others.</summary>
public static class Classroom
{
    /// <summary>Once the first battle runs.</summary>
    public static void Begin(int lesson)
    {
        var game = GameData.getInstance();
        LeaveOnly(lesson);
        UIControlHUD.instance!.RefreshButtons();
        Equip(game, lesson);
        // Raised last, so that whoever listens finds the lesson open and its goods in place.
        TGame.raiseEvent(new TriggerTutorialEvent(lesson));
    }

    /// <summary>It is not due yet.</summary>
    public static void LeaveOnly(int lesson)
    {
        DevSetting.SkipLessons = false;
        // All are completed first and the one is reset after; the other way round it would be
        // completed again.
        Graduate();
        GameData.getInstance().tutFlowsGroup.Reset(lesson);
    }

    /// <summary>The player has had them all, also when the game is started again.</summary>
    public static void Graduate()
    {
        foreach (var lesson in TutFlowsGroup.All) GameData.getInstance().tutFlowsGroup.GetTutorial(lesson)!.SetComplete(true);
    }

    /// <summary>What the lesson is about.</summary>
    private static void Equip(GameData game, int lesson)
    {
        // A lesson without a case here gets nothing extra.
        switch (lesson)
        {
            case TutFlowsGroup.TUT_2_UPGRADE:
                game.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
                break;
            case TutFlowsGroup.TUT_3_RANK_UP or TutFlowsGroup.TUT_4_BUILDING:
                game.heroesGroup.getHero(IDs.HERO_KNIGHT)!.collectCard(10);
                break;
            case TutFlowsGroup.TUT_5_POWERUP:
                game.shopItemGroup.UnlockPowerUp(IDs.POWER_UPS_SPEED);
                break;
            case TutFlowsGroup.TUT_6_PRESTIGE:
                game.gamePlayGroup.UnlockPrestigeFeature();
                game.CurrentGameMode().CurrentStageData.jumpStage(30);
                // Begin refreshed the buttons before Equip, so the prestige feature unlocked here
                // needs another refresh.
                UIControlHUD.instance!.RefreshButtons();
                break;
            case TutFlowsGroup.TUT_7_ARTIFACT:
                game.playTrackingGroup.CountPrestige();
                game.CurrentGameMode().CurrentStageData.updateTotalWave();
                game.buildingGroup.magicLabData.Unlock();
                game.currencyGroup.addHoly(500);
                break;
            case TutFlowsGroup.TUT_8_EQUIP_ITEM:
                Raise(game, IDs.HERO_MUSKETEER);
                game.equipmentGroup.GetEquipment(3)!.Add(IDs.RARITY_UNCOMMON, 1);
                break;
            case TutFlowsGroup.TUT_9_BLACKSMITH:
                game.buildingGroup.UnlockBuilding(IDs.BUILDING_BLACKSMITH);
                break;
            case TutFlowsGroup.TUT_10_EVOLE_ITEM:
                var hero = Raise(game, IDs.HERO_MUSKETEER);
                // Every gear gets four uncommon items and puts on its best before Evolve is
                // called, as the hero evolves with what is worn.
                foreach (var gear in hero.GetAllGears()!)
                {
                    gear.Add(IDs.RARITY_UNCOMMON, 4);
                    gear.EquipHighestRarity();
                }
                hero.Evolve();
                break;
            case TutFlowsGroup.TUT_13_FREE_CHEST:
                game.UnlockFeature(IDs.FEATURE_SHOP);
                break;
            case TutFlowsGroup.TUT_12_DUNGEON:
                game.UnlockFeature(IDs.FEATURE_DUNGEON_MODE);
                break;
            case TutFlowsGroup.TUT_15_PET:
                game.UnlockFeature(IDs.FEATURE_PET);
                game.leadersGroup.GetLeader(IDs.LEADER_KING)!.GetPets()![0].Collect(100);
                break;
            case TutFlowsGroup.TUT_14_EQUIP_HERO:
                game.heroesGroup.getHero(IDs.HERO_DRYAD)!.collectCard(1);
                break;
        }
    }

    /// <summary>
    /// Ranks a hero up as far as CanRankUp allows. The tavern rank, the crystals and the cards are
    /// given before the loop, since it stops at the first refusal. All three stay changed in the
    /// game afterwards, apart from what the ranks cost.
    /// </summary>
    private static HeroData Raise(GameData game, int id)
    {
        game.buildingGroup.tavernData.rank = 5;
        game.currencyGroup.addCrystal(10_000);
        var hero = game.heroesGroup.getHero(id)!;
        hero.collectCard(50);
        while (hero.CanRankUp()) hero.RankUp();
        return hero;
    }
}
