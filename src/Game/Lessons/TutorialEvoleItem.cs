/*
 * Takes the player to a hero whose gear can be merged and has him craft the better piece. Each
 * early exit skips Finish, so the lesson is not marked as done.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Three equal pieces become a better one.</summary>
public sealed class TutorialEvoleItem(int pId) : TavernLesson(pId)
{
    private const int CrystalsGiven = 100;

    public override IEnumerator IEShow()
    {
        if (FindEqual() == null) yield break;
        yield return Tell(Localization.ID.TUT_MERGE_ITEM_1);
        yield return EnterTavern();
        // Searched again, since the gear may have changed while the player read and walked to the
        // tavern.
        if (FindEqual() is not { } found) yield break;

        yield return Choose(found.Hero);
        yield return OpenTab(Tavern.TabItem, Alignment.Bot);
        if (Tavern.TabItemContent.GetSlot(found.Gear) is not { } slot) yield break;
        yield return Open(slot.BtnCraft, Alignment.BotLeft, static () => Tavern.CraftPopup, isRound: true);

        var popup = Tavern.CraftPopup!;
        TutManager.LockPanel(popup);
        yield return Pause(1);
        yield return Focus(popup.ButtonCraft, Alignment.Right);
        yield return Pay(CrystalsGiven, IDs.CURRENCY_CRYSTAL, popup.GetCost(), popup.ButtonCraft);
        // Crystals are given only once, so on a later run the button may be grey; then any tap
        // goes on.
        yield return PressOrTap(popup.ButtonCraft, Alignment.Right);
        Finish();
    }

    private static (HeroData Hero, EquipmentData Gear)? FindEqual() => FindGear(static gear => gear.CanCraftAtleastOne());
}
