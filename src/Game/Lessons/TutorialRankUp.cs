/*
 * Takes a hero who is ready to the rank tab in the tavern and has his rank raised there. Once this
 * lesson is finished, the manager puts the one about buildings at the head of the queue.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Cards and crystals raise a hero's rank, as far as the tavern allows.</summary>
public sealed class TutorialRankUp(int pId) : TavernLesson(pId)
{
    private const int CrystalsGiven = 100;

    public override IEnumerator IEShow()
    {
        if ((FindHeroToRankUp() ?? GameData.heroesGroup.FindHeroHasEnoughShards()) is not { } hero) yield break;
        yield return Tell(Localization.ID.TUT_RANK_UP_CHARACTER_1);
        yield return EnterTavern();
        yield return Choose(hero);
        yield return OpenTab(Tavern.TabRank, Alignment.Bot);
        var button = Tavern.TabRankContent.BtnRankUp;
        yield return Focus(button, Alignment.Left);
        yield return Pay(CrystalsGiven, IDs.CURRENCY_CRYSTAL, hero.GetRankUpCost(), button);
        yield return PressOrTap(button, Alignment.Left);
        // The hole closes first, so that the last words are not said over it.
        TutManager.StopFocusing();
        if (IsHeldBack(hero)) yield return Tell(Localization.ID.TUT_BUILDING_1, button, Alignment.Left);
        Finish();
    }
}
