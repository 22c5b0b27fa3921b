using System.Collections;

namespace Varrow.Game;

/// <summary>Holy drops become an artifact, and those that are left a second one, which every later journey needs: it skips waves.</summary>
public sealed class TutorialArtifact(int pId) : HomeLesson(pId)
{
    private static ArtifactPanel Lab => MainPanel.ArtifactPanel!;

    public override IEnumerator IEShow()
    {
        TutManager.Remember(Localization.ID.TUT_ARTIFACT_1);
        if (MainPanel.TopPanel is not ArtifactPanel) yield return GoTo(IDs.BUILDING_MAGIC_LAB);
        yield return Tell(Localization.ID.TUT_ARTIFACT_1);
        yield return Enter(IDs.BUILDING_MAGIC_LAB, static home => home.BtnMagicLab, static () => MainPanel.ArtifactPanel, Alignment.Right);
        yield return Pause(0.5f);
        if (Lab.GetFirstSlot() is not { } slot) yield break;
        if (slot.data == null) yield return Buy(slot);

        if (CanFill(slot)) yield return Roll(slot, Localization.ID.TUT_ARTIFACT_2);
        if (Lab.GetSecondSlot() is { } second && CanFill(second)) yield return Roll(second, Localization.ID.TUT_ARTIFACT_4);
        Finish();
    }

    private static IEnumerator Buy(ArtifactSlotDisplay slot)
    {
        Give(IDs.CURRENCY_GEM, GameData.artifactGroup.GetNewSlotCost(false), slot.BtnBuySlot);
        yield return Focus(slot.BtnBuySlot, Alignment.Bot);
        yield return Until(() => slot.data != null);
    }

    private static bool CanFill(ArtifactSlotDisplay slot) => slot.data is { rollCount: 0 } empty && empty.CanRoll();

    private static IEnumerator Roll(ArtifactSlotDisplay slot, Localization.ID text)
    {
        yield return Focus(slot.BtnRoll, Alignment.Left);
        yield return Tell(text, slot.BtnRoll, Alignment.Bot);
        yield return Press(slot.BtnRoll, Alignment.Left);
        TutManager.StopFocusing();
        yield return Until(static () => IsOpen(Lab.BuyArtifactPopup));
        yield return Until(static () => Lab.StackCount == 0);
    }
}
