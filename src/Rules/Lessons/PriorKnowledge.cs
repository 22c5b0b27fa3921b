/*
 * Infers finished lessons from a player's progress. TutFlowsGroup calls it after loading and marks
 * each returned lesson complete: Of serves games without stored lessons and tests a table of
 * signs, while FromJourneys serves the others and looks only at the prestige count. Both read
 * other groups of the game, so those must already hold their loaded values.
 */
namespace Varrow.Rules;

/// <summary>The lessons that a player does not need, told by what he has used.</summary>
internal static class PriorKnowledge
{
    /// <summary>For a game from before there were lessons.</summary>
    public static IEnumerable<int> Of(GameData game) => Signs(game).Where(static sign => sign.HasUsed).Select(static sign => sign.Lesson);

    /// <summary>Who has been home levelled up on the way, whatever became of his lessons. He needs the buttons for both.</summary>
    public static int[] FromJourneys(GameData game) => game.playTrackingGroup.PrestigateCount > 0 ? [TutFlowsGroup.TUT_2_UPGRADE, TutFlowsGroup.TUT_6_PRESTIGE] : [];

    private static (int Lesson, bool HasUsed)[] Signs(GameData game)
    {
        var heroes = game.heroesGroup.GetHeroes(false, true);
        var hasBeenHome = game.playTrackingGroup.PrestigateCount > 0;
        // A journey home counts as levelling whatever the levels are now; otherwise one hero or
        // king above level 1 is enough.
        var hasLevelled = hasBeenHome || heroes.Exists(static hero => hero.getLevel() > 1) || game.leadersGroup.GetLeaders().Exists(static king => king.getLevel() > 1);
        // The tests all run while the array is built, before Of filters it. Lessons 9 and 10 have
        // no row, so they are not marked from here. With no journey, all levels at 1 and highest
        // stage 5, tapping counts as known but upgrading does not.
        return
        [
            (TutFlowsGroup.TUT_1_TAP, hasLevelled || game.gamePlayGroup.HighestStage > 1),
            (TutFlowsGroup.TUT_2_UPGRADE, hasLevelled),
            (TutFlowsGroup.TUT_3_RANK_UP, heroes.Exists(static hero => hero.rank > 1)),
            (TutFlowsGroup.TUT_4_BUILDING, game.buildingGroup.tavernData.rank > 1),
            (TutFlowsGroup.TUT_5_POWERUP, game.gamePlayGroup.GameModeManager.NormalGame.PowerUps.getChildDatas().Exists(static item => item is PowerUpData { usageCount: > 0 })),
            (TutFlowsGroup.TUT_6_PRESTIGE, hasBeenHome),
            (TutFlowsGroup.TUT_7_ARTIFACT, game.artifactGroup.CountReroll() > 0),
            (TutFlowsGroup.TUT_8_EQUIP_ITEM, heroes.Exists(static hero => hero.GetAllGears()?.Exists(static gear => gear.ManualRarityEquipped > IDs.RARITY_COMMON) == true)),
            (TutFlowsGroup.TUT_12_DUNGEON, game.arenaGroup.GetDungeonLevels().Exists(static floor => floor.IsCompleted)),
            (TutFlowsGroup.TUT_13_FREE_CHEST, game.shopItemGroup.GetChests().Exists(static chest => chest.usageCount > 0)),
            (TutFlowsGroup.TUT_14_EQUIP_HERO, hasBeenHome || game.CurrentGameMode().getTotalEquippedHeroes() > 0),
            (TutFlowsGroup.TUT_15_PET, game.petsGroup.GetPets().Exists(static pet => pet.IsUnlocked())),
        ];
    }
}
