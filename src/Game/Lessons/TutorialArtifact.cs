using System.Collections;

namespace Varrow.Game;

/// <summary>
/// Holy drops become an artifact, and another roll makes it better. With those that are left comes a second one, which every later
/// journey needs: it skips waves.
/// </summary>
public sealed class TutorialArtifact(int pId) : HomeLesson(pId, IDs.BUILDING_MAGIC_LAB)
{
    public override PanelController? Screen => MainPanel.ArtifactPanel;

    private static ArtifactPanel Lab => MainPanel.ArtifactPanel!;

    public override IEnumerator IEShow()
    {
        TutManager.Remember(Localization.ID.TUT_ARTIFACT_1);
        if (!IsOnScreen) yield return GoHome();
        yield return Tell(Localization.ID.TUT_ARTIFACT_1);
        yield return Enter(static home => home.BtnMagicLab, Alignment.Right);
        yield return Pause(0.5f);
        if (Lab.GetFirstSlot() is not { } slot) yield break;
        if (slot.data == null) yield return Buy(slot);
        // A roll from an earlier visit may still wait for its answer.
        yield return Until(IsAnswered);

        if (CanFill(slot)) yield return Roll(slot, Localization.ID.TUT_ARTIFACT_2);
        var second = Lab.GetSecondSlot();
        if (CanReroll(slot, second)) yield return Reroll(slot);
        if (second != null && CanFill(second)) yield return Roll(second, Localization.ID.TUT_ARTIFACT_4);
        Finish();
    }

    private static IEnumerator Buy(ArtifactSlotDisplay slot)
    {
        Give(IDs.CURRENCY_GEM, GameData.artifactGroup.GetNewSlotCost(false), slot.BtnBuySlot);
        yield return Focus(slot.BtnBuySlot, Alignment.Bot);
        yield return Until(() => slot.data != null);
    }

    private static bool CanFill(ArtifactSlotDisplay slot) => slot.data is { rollCount: 0 } empty && empty.CanRoll();

    /// <summary>Only once, and only with drops that the second artifact does not need.</summary>
    private static bool CanReroll(ArtifactSlotDisplay slot, ArtifactSlotDisplay? next) =>
        slot.data is { rollCount: 1 } artifact && GameData.currencyGroup.canPayHoly(artifact.GetRollCost() + (next?.data is { rollCount: 0 } empty ? empty.GetRollCost() : 0));

    private static bool IsAnswered() => Lab.StackCount == 0;

    private static IEnumerator Roll(ArtifactSlotDisplay slot, Localization.ID text)
    {
        yield return Focus(slot.BtnRoll, Alignment.Left);
        yield return Tell(text, slot.BtnRoll, Alignment.Bot);
        yield return Press(slot.BtnRoll, Alignment.Left);
        TutManager.StopFocusing();
        yield return Until(static () => IsOpen(Lab.BuyArtifactPopup));
        yield return Until(IsAnswered);
    }

    /// <summary>
    /// The board below the slots sells the next roll. Which of the two artifacts stays is for the player to choose; a third roll is not
    /// offered yet, for it could cost him the second artifact.
    /// </summary>
    private static IEnumerator Reroll(ArtifactSlotDisplay slot)
    {
        yield return Focus(slot.BtnInfo, Alignment.Left, isRound: true);
        yield return Tell(Localization.ID.TUT_ARTIFACT_3, slot.BtnInfo, Alignment.Bot);
        yield return Until(static () => IsOpen(Lab.InfoBoard));
        Lab.InfoBoard.BtnReroll.Wake();     // nothing else can be clicked now
        yield return Open(Lab.InfoBoard.BtnReroll, Alignment.TopLeft, static () => Lab.RerollArtifactPopup);
        TutManager.StopFocusing();
        var again = Lab.RerollArtifactPopup!.BtnReroll.Object;
        again.SetActive(false);
        try { yield return Until(IsAnswered); }
        finally
        {
            if (again.Exists()) again.SetActive(true);
        }
    }
}
