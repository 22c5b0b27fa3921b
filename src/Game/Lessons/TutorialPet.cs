/*
 * Leads to the castle and a pet's popup, and ends once some pet is equipped. The pet is chosen
 * before the first words, since it decides which text is said, which king is selected and which
 * slot is opened. HasCompanion is read afresh at each wait.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>A king's first companion.</summary>
public sealed class TutorialPet(int pId) : HomeLesson(pId, IDs.BUILDING_THRONE)
{
    public override PanelController? Screen => MainPanel.LeaderPanel;

    private static LeaderPanel Castle => MainPanel.LeaderPanel!;

    /// <summary>Whichever pet it is: the player knows how.</summary>
    private static bool HasCompanion => GameData.petsGroup.GetPets().Exists(static pet => pet.equiped);

    public override IEnumerator IEShow()
    {
        // Learned already: finished without a word.
        if (HasCompanion)
        {
            Finish();
            yield break;
        }
        var pets = GameData.petsGroup.GetPets();
        // A pet that can be unlocked goes before one that is unlocked already. Only the pet found
        // is tested for its king: if he is locked, the lesson leaves unfinished.
        if ((pets.Find(static pet => pet.CanUnlock()) ?? pets.Find(static pet => pet.IsUnlocked())) is not { leaderData: { } king } pet || !king.isUnlocked()) yield break;
        yield return Tell(pet.IsUnlocked() ? Localization.ID.FEATURE_ABOUT_3 : Localization.ID.TUT_PET_1);
        yield return Enter(static home => home.BtnCastle);
        // With the right king selected there is nothing to press, so the hand goes straight to the
        // tab.
        if (Castle.SelectedLeader != king && Castle.GetLeaderSlotDisplay(king.getId()) is { } tile)
        {
            yield return Focus(tile.BtnSelect, Alignment.BotRight);
            yield return Until(() => Castle.SelectedLeader == king);
        }
        yield return OpenTab(Castle.PetTab, Alignment.Bot);
        if (Castle.GetPetSlotDisplay(pet.getId()) is not { } slot) yield break;
        yield return Open(slot.BtnSelect, Alignment.Bot, static () => Castle.PetPopUp);

        TutManager.LockPanel(Castle.PetPopUp!);
        yield return Pause(1);
        var button = Castle.PetPopUp!.BtnUnlockOrFeed;
        if (!pet.IsUnlocked())
        {
            yield return Focus(button, Alignment.TopLeft);
            yield return Until(() => pet.IsUnlocked() || HasCompanion);
        }
        // The same button is shown a second time, now with words: unlocking alone does not end the
        // lesson, equipping does.
        if (!HasCompanion)
        {
            Say(Localization.ID.FEATURE_ABOUT_3, button, Alignment.Bot);
            yield return Focus(button, Alignment.Left);
            yield return Until(static () => HasCompanion);
        }
        Finish();
    }
}
