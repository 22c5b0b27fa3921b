using System.Collections;

namespace Varrow.Game;

/// <summary>Holy drops become an artifact, and another try may make it better.</summary>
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

        var artifact = slot.data!;
        if (artifact.rollCount == 0 && artifact.CanRoll()) yield return Roll(slot);
        if (artifact.rollCount == 1 && artifact.CanRoll()) yield return Reroll(slot);
        Finish();
    }

    private static IEnumerator Buy(ArtifactSlotDisplay slot)
    {
        Give(IDs.CURRENCY_GEM, GameData.artifactGroup.GetNewSlotCost(false), slot.BtnBuySlot);
        yield return Focus(slot.BtnBuySlot, Alignment.Bot);
        yield return Until(() => slot.data != null);
    }

    private static IEnumerator Roll(ArtifactSlotDisplay slot)
    {
        yield return Focus(slot.BtnRoll, Alignment.Left);
        yield return Tell(Localization.ID.TUT_ARTIFACT_2, slot.BtnRoll, Alignment.Bot);
        yield return Press(slot.BtnRoll, Alignment.Left);
        TutManager.StopFocusing();
        yield return Until(static () => IsOpen(Lab.BuyArtifactPopup));
        yield return Until(static () => Lab.StackCount == 0);
    }

    private static IEnumerator Reroll(ArtifactSlotDisplay slot)
    {
        yield return Focus(slot.BtnInfo, Alignment.Left, isRound: true);
        yield return Tell(Localization.ID.TUT_ARTIFACT_3, slot.BtnInfo, Alignment.Bot);
        yield return Open(slot.BtnInfo, Alignment.Left, static () => Lab.InfoBoard, isRound: true);
        yield return Press(Lab.InfoBoard.BtnReroll, Alignment.TopLeft);
        TutManager.StopFocusing();
        yield return Until(static () => IsOpen(Lab.RerollArtifactPopup));
    }
}
