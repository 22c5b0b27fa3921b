using System.Collections;

namespace Varrow.Game;

/// <summary>Bricks raise a building, gems finish it at once, and then the hero who had to wait gets his rank.</summary>
public sealed class TutorialBuilding(int pId) : TavernLesson(pId)
{
    private const int BricksGiven = 100, GemsGiven = 101, Built = 200, RankedUp = 300;

    private static BuildingData House => GameData.buildingGroup.tavernData;

    /// <summary>Nothing but bricks is missing.</summary>
    private static bool CanBeBuilt => !House.IsMaxRank() && !GameData.buildingGroup.IsUpgrading() && House.GetNextUpgradeRequirement().TrueForAll(static required => required.IsMet);

    /// <summary>Whoever has built it up himself knows how. Whoever was given the bricks in an earlier lesson may have used them elsewhere.</summary>
    private bool IsBuilt => House.rank > 1 || Data.IsStepFinished(BricksGiven) && !House.isUpgrading && !House.CanUpgrade();

    /// <summary>The first work there is a part of it. The builders may be busy elsewhere.</summary>
    public override bool CanBegin => House.rank == 1 ? House.isUpgrading || CanBeBuilt : base.CanBegin;

    public override IEnumerator IEShow()
    {
        if (!Data.IsStepFinished(Built) && !IsBuilt) yield return Build();
        if (!Data.IsStepFinished(RankedUp) && FindHeroToRankUp() is { } hero) yield return RankUp(hero);
        Finish();
    }

    private IEnumerator Build()
    {
        TutManager.Remember(Localization.ID.TUT_BUILDING_1);
        if (MainPanel.TopPanel is TavernPanel tavern)
        {
            yield return Focus(tavern.btnBack!, Alignment.Bot);
            yield return Until(() => !tavern.IsRunning);
        }
        yield return Open(static home => home.BtnInfo, static () => MainPanel.BuildingInfoPopup, Alignment.Left);
        var popup = MainPanel.BuildingInfoPopup!;
        if (popup.BuildingView?.data != House) yield return GiveUp();
        TutManager.LockPanel(popup);
        // The builders may have been done before he was there.
        if (!House.isUpgrading && !IsBuilt) yield return Begin(popup.BtnUprade);
        if (House.isUpgrading) yield return End(popup.BtnInstant);
        TutManager.UnlockPanel(popup);
        popup.Close();
        Data.SaveStep(Built);
    }

    private IEnumerator Begin(ExtButton button)
    {
        Say(Localization.ID.TUT_BUILDING_2, button, Alignment.Bot);
        yield return Focus(button, Alignment.Right);
        yield return Pay(BricksGiven, IDs.CURRENCY_BRICK, House.GetUpgradeCost(), button);
        yield return Until(static () => House.isUpgrading);
    }

    private IEnumerator End(ExtButton button)
    {
        yield return Pause(0.5f);
        yield return Focus(button, Alignment.Right);
        yield return Tell(Localization.ID.TUT_BUILDING_3, button, Alignment.Left);
        yield return Pay(GemsGiven, IDs.CURRENCY_GEM, House.GetInstantFinishCost(), button);
        GiveMissing(IDs.CURRENCY_GEM, House.GetInstantFinishCost(), button);
        yield return Until(static () => !House.isUpgrading);
    }

    private IEnumerator RankUp(HeroData hero)
    {
        TutManager.Remember(Localization.ID.TUT_RANK_UP_CHARACTER_1);
        yield return EnterTavern();
        yield return Choose(hero);
        yield return OpenTab(Tavern.TabRank, Alignment.Bot);
        yield return PressOrTap(Tavern.TabRankContent.BtnRankUp, Alignment.Left);
        Data.SaveStep(RankedUp);
    }
}
