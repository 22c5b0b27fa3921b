/*
 * Registers scenes of the castle panel, nearly all through Open. Open lets BattleScreenScenes.Late
 * bring the game to a running battle, fills the collection with Collect, and shows the panel with
 * the wanted king and tab. A scene's own step, if it has one, follows a second later on the open
 * panel. Only "castle/early" skips Collect and shows what a player has without it.
 */
namespace Varrow.Workbench;

/// <summary>The kings and their pets.</summary>
public sealed class CastleScenes : SceneSet
{
    public CastleScenes()
    {
        Open("castle/pets", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet);
        Open("castle/pet", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet, static castle => castle.OpenPetPopup(Pet(IDs.PET_FROG)));
        Open("castle/pet-fed", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet, static castle =>
        {
            castle.OpenPetPopup(Pet(IDs.PET_FROG));
            // Feeds only once the popup has been open for a while, so that the change can be seen
            // in it.
            castle.World.Delayed.After(0.7f, () => Pet(IDs.PET_FROG).Feed(Pet(IDs.PET_FROG).GetNextRequiredFood()));
        });
        Open("castle/pet-hungry", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet, static castle =>
        {
            // Collect has given 1200 food, so it is taken away again before the popup opens.
            GameData.getInstance().currencyGroup.ClearCurrency(IDs.CURRENCY_FOOD);
            castle.OpenPetPopup(Pet(IDs.PET_DOG));
        });
        // Collect gives this pet pieces but does not unlock it.
        Open("castle/pet-locked", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet, static castle => castle.OpenPetPopup(Pet(IDs.PET_GARLIC)));
        Open("castle/pet-skins", IDs.LEADER_KING, LeaderPanel.LeaderTab.Pet, static castle =>
        {
            castle.OpenPetPopup(Pet(IDs.PET_DOG));
            castle.PetPopUp!.ShowSkins(true);
            castle.PetPopUp.Object.FindComponentInChildren<SkinsView>()!.ShowSkinInfo(Pet(IDs.PET_DOG).GetSkins()![1]);
        });
        Open("castle/skins", IDs.LEADER_KING, LeaderPanel.LeaderTab.Skin, static castle => castle.Object.FindComponentInChildren<SkinsView>()!.ShowSkinInfo(castle.SelectedLeader!.GetSkins()![1]));
        Open("castle/stats", IDs.LEADER_PRINCE, LeaderPanel.LeaderTab.Stat);
        // This king is not among those that Collect unlocks.
        Open("castle/locked", IDs.LEADER_PRINCESS, LeaderPanel.LeaderTab.Pet);
        Add("castle/early", world => BattleScreenScenes.Late(world, static () => MainPanel.instance!.ShowCastlePanel()));
    }

    /// <summary>
    /// Looks the pet up afresh in the current game data, so it may be called only once that exists,
    /// as inside the callbacks.
    /// </summary>
    private static PetData Pet(int id) => GameData.getInstance().petsGroup.GetPet(id)!;

    /// <summary>
    /// Collect runs before the panel is shown, so that it opens on the finished collection. The
    /// king is selected before the tab, whose content belongs to him.
    /// </summary>
    private void Open(string name, int king, LeaderPanel.LeaderTab tab, Action<LeaderPanel>? then = null) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        Collect();
        MainPanel.instance!.ShowCastlePanel();
        var castle = MainPanel.instance.LeaderPanel!;
        castle.SelectLeader(GameData.getInstance().leadersGroup.GetLeader(king)!);
        castle.SwitchRightContent(tab);
        if (then != null) world.Delayed.After(1, () => then(castle));
    }));

    /// <summary>Three kings; of the first one's pets one is at his side, one is owned, and one lacks some pieces.</summary>
    private static void Collect()
    {
        var data = GameData.getInstance();
        data.buildingGroup.castleData.rank = 6;
        data.UnlockFeature(IDs.FEATURE_PET);
        foreach (var king in new[] { IDs.LEADER_QUEEN, IDs.LEADER_PRINCE }) data.leadersGroup.UnlockLeader(king);
        // Pets below epic get all their pieces, the others 18.
        foreach (var pet in data.petsGroup.GetPets()) pet.Collect(pet.baseData.defaultRarity < IDs.RARITY_EPIC ? pet.baseData.totalPieces : 18);
        data.currencyGroup.addFood(1200);
        Pet(IDs.PET_FROG).Unlock();
        Pet(IDs.PET_DOG).Unlock();
        // Needs the food added above. The amount is asked for again at each meal, as the first may
        // change what the second requires.
        for (var meal = 0; meal < 2; meal++) Pet(IDs.PET_FROG).Feed(Pet(IDs.PET_FROG).GetNextRequiredFood());
        // Comes after Unlock, and relies on the pet having a leader.
        Pet(IDs.PET_FROG).leaderData!.EquipPet(IDs.PET_FROG);
    }
}
