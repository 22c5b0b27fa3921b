using System.Collections;

namespace Varrow.Game;

/// <summary>Better gear waits to be worn.</summary>
public sealed class TutorialEquipItem(int pId) : TavernLesson(pId)
{
    public override IEnumerator IEShow()
    {
        if (FindBetter() == null) yield break;
        yield return Tell(Localization.ID.TUT_EQUIP_ITEM_1);
        yield return EnterTavern();
        if (FindBetter() is not { } found) yield break;

        yield return Choose(found.Hero);
        yield return OpenTab(Tavern.TabItem, Alignment.Bot);
        if (Tavern.TabItemContent.GetSlot(found.Gear) is not { } slot) yield break;
        // All of an empty slot answers, not only the small arrow.
        yield return Focus(slot.IsEmpty ? slot.BtnSelect : slot.BtnEquipHigher, Alignment.BotLeft);
        yield return Until(() => !found.Gear.CanUpToNextRarity() || slot.data != found.Gear);
        if (slot.data != found.Gear) yield return GiveUp();     // another hero was chosen meanwhile
        Finish();
    }

    private static (HeroData Hero, EquipmentData Gear)? FindBetter() => FindGear(static gear => gear.CanUpToNextRarity());
}
