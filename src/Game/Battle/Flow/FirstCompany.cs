namespace Varrow.Game;

/// <summary>Fills the places of a mode when nobody was chosen: the first king, and the heroes whom the player has.</summary>
public static class FirstCompany
{
    public static void Equip(GameModeData mode)
    {
        var data = GameData.getInstance();
        if (data.leadersGroup.GetLeaders().Find(king => king.isUnlocked()) is not { } king) return;
        mode.equipKing(king.getId());
        foreach (var hero in data.heroesGroup.mHeroesList)
            if (hero.isUnlocked() && !mode.isHeroEquipped(hero.getId()) && mode.getTotalEquippedHeroes() < mode.getTotalHeroCanEquip()) mode.equipHero(hero.getId());
    }
}
