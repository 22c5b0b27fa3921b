namespace Varrow.Rules;

// The king and the heroes that fight in this mode.
public abstract partial class GameModeData
{
    public void equipKing(int pKingId)
    {
        EquippedKing.setValue(pKingId);
        EquippedKing.save();
    }

    /// <summary>Negative while the player has to choose one.</summary>
    public int getEquippedKingId() => EquippedKing.getValue();

    /// <summary>Who leads, or led the last journey: its end keeps his id as the complement, -1 for the first king.</summary>
    public int getLastKingId() => isNeedEquippKing() ? ~getEquippedKingId() : getEquippedKingId();

    public bool isNeedEquippKing() => getEquippedKingId() < 0;

    /// <summary>Takes the first free slot, or a new one at the end.</summary>
    public void equipHero(int pHeroId)
    {
        var free = EquippedHeroes.listValues().FindIndex(id => id < 0);
        EquippedHeroes.setValueAt(free >= 0 ? free : EquippedHeroes.getTotalValues(), pHeroId);
        EquippedHeroes.save();
    }

    /// <summary>An id of -1 empties the slot. Saved with the next save.</summary>
    public void equipHero(int pIndex, int pHeroId) => EquippedHeroes.setValueAt(pIndex, pHeroId);

    /// <summary>-1 for an empty slot.</summary>
    public int getEquippedHeroIdAt(int pIndex) => EquippedHeroes.getValueAt(pIndex);
    public int getIndexOfHeroInEquippedList(int pHeroId) => EquippedHeroes.getIndexOf(pHeroId);
    public bool isHeroEquipped(int pId) => EquippedHeroes.containValue(pId);

    /// <summary>Who fights, in the order of the slots. Empty slots can lie between them, so nobody else need count slots.</summary>
    public IEnumerable<int> getEquippedHeroIds() => EquippedHeroes.listValues().Where(id => id >= 0);

    /// <summary>Number of filled slots.</summary>
    public int getTotalEquippedHeroes() => getEquippedHeroIds().Count();

    public bool hasFreePlace() => getTotalEquippedHeroes() < getTotalHeroCanEquip();

    /// <summary>Somebody could join who does not fight yet.</summary>
    public bool hasFreeHero() => GameData.getInstance().heroesGroup.getUnlockedHeroes().Exists(hero => !isHeroEquipped(hero.getId()));
}
