using System.Collections;

namespace Varrow.Game;

/// <summary>A lesson about a hero in the tavern.</summary>
public abstract class TavernLesson(int pId) : HomeLesson(pId, IDs.BUILDING_TAVERN)
{
    public override PanelController? Screen => MainPanel.TavernPanel;

    protected static TavernPanel Tavern => MainPanel.TavernPanel!;

    protected IEnumerator EnterTavern() => Enter(static home => home.BtnTavern);

    /// <summary>Shows a hero's tile, and goes on when the hero stands in the middle, as he may already.</summary>
    protected IEnumerator Choose(HeroData hero)
    {
        yield return null;
        Tavern.FocusToHeroSlot(hero);
        if (Tavern.selectedHero == hero) yield break;
        if (Tavern.GetHeroSlot(hero) is not { } tile) yield return GiveUp();
        else
        {
            yield return Focus(tile.BtnSelect, Alignment.Right);
            yield return Until(() => Tavern.selectedHero == hero);
        }
    }

    /// <summary>Nothing but crystals is missing.</summary>
    protected static HeroData? FindHeroToRankUp() => GameData.heroesGroup.mHeroesList.Find(static hero => hero.EnoughShardForNextRank() && !IsHeldBack(hero));

    protected static bool IsHeldBack(HeroData hero) => hero.rank >= GameData.buildingGroup.tavernData.rank;

    /// <summary>The last hero with such gear, and the first piece of it.</summary>
    protected static (HeroData Hero, EquipmentData Gear)? FindGear(Predicate<EquipmentData> isMeant)
    {
        foreach (var hero in GameData.heroesGroup.GetHeroes(false, true).AsEnumerable().Reverse())
            if (hero.GetAllGears()?.Find(isMeant) is { } gear) return (hero, gear);
        return null;
    }
}
