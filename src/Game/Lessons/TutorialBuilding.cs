using System.Collections;

namespace Varrow.Game;

/// <summary>Bricks raise a building, gems finish it at once, and then the hero who had to wait gets his rank.</summary>
public sealed class TutorialBuilding(int pId) : TavernLesson(pId)
{
    private const int BricksGiven = 100, Built = 200, RankedUp = 300;

    private static BuildingData House => GameData.buildingGroup.tavernData;

    /// <summary>Nothing but bricks is missing.</summary>
    private static bool CanBeBuilt => !House.IsMaxRank() && !GameData.buildingGroup.IsUpgrading() && House.GetNextUpgradeRequirement().TrueForAll(static required => required.IsMet);

    /// <summary>Whoever was given the bricks in an earlier lesson may have built already, and the builders may be done before he is there.</summary>
    private bool IsBuilt => Data.IsStepFinished(BricksGiven) && !House.isUpgrading && !House.CanUpgrade();

    public override IEnumerator IEShow()
    {
        TutManager.Remember(Localization.ID.TUT_BUILDING_1);
        if (MainPanel.TopPanel is TavernPanel tavern)
        {
            yield return Focus(tavern.btnBack!, Alignment.Bot);
            yield return Until(() => !tavern.IsRunning);
        }
        if (!Data.IsStepFinished(Built)) yield return Build();
        if (!Data.IsStepFinished(RankedUp)) yield return RankUp();
        Finish();
    }

    private IEnumerator Build()
    {
        if (!IsBuilt)
        {
            if (!House.isUpgrading && !CanBeBuilt) yield return GiveUp();
            yield return OpenAt(IDs.BUILDING_TAVERN, static home => home.BtnInfo, static () => MainPanel.BuildingInfoPopup, Alignment.Left);
            var popup = MainPanel.BuildingInfoPopup!;
            if (popup.BuildingView?.data != House) yield return GiveUp();
            TutManager.LockPanel(popup);
            if (!House.isUpgrading && !IsBuilt) yield return Begin(popup.BtnUprade);
            if (House.isUpgrading) yield return End(popup.BtnInstant);
            TutManager.UnlockPanel(popup);
            popup.Close();
        }
        Data.SaveStep(Built);
    }

    private IEnumerator Begin(ExtButton button)
    {
        Say(Localization.ID.TUT_BUILDING_2, button, Alignment.Bot);
        yield return Focus(button, Alignment.Right);
        yield return Pay(BricksGiven, IDs.CURRENCY_BRICK, House.GetUpgradeCost(), button);
        yield return Until(static () => House.isUpgrading);
    }

    private static IEnumerator End(ExtButton button)
    {
        yield return Pause(0.5f);
        yield return Focus(button, Alignment.Right);
        yield return Tell(Localization.ID.TUT_BUILDING_3, button, Alignment.Left);
        Give(IDs.CURRENCY_GEM, House.GetInstantFinishCost(), button);
        yield return Until(static () => !House.isUpgrading);
    }

    private IEnumerator RankUp()
    {
        TutManager.Remember(Localization.ID.TUT_RANK_UP_CHARACTER_1);
        yield return EnterTavern();
        if (GameData.heroesGroup.FindHeroHasEnoughShards() is { } hero)
        {
            yield return Choose(hero);
            yield return OpenTab(Tavern.TabRank, Alignment.Bot);
            var button = Tavern.TabRankContent.BtnRankUp;
            if (hero.CanRankUp()) yield return Press(button, Alignment.Left);
            else
            {
                yield return Focus(button, Alignment.Left);
                yield return Tap();
            }
        }
        Data.SaveStep(RankedUp);
    }
}
