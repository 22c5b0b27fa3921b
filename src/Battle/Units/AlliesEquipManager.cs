namespace Varrow.Battle;

/// <summary>The places of the player's side: the king in the first, a hero in each of the others.</summary>
public sealed class AlliesEquipManager
{
    private readonly List<AlliesEquipSlot> mSlots = [];

    public AlliesEquipManager(GameManager pGameManager, int pMaxEquip)
    {
        for (var i = 0; i <= pMaxEquip; i++) mSlots.Add(new AlliesEquipSlot(i, pGameManager, i == 0));
    }

    public int getMaxAlliesType() => mSlots.Count;
    public AlliesEquipSlot getSlotByIndex(int pIndex) => mSlots[pIndex];

    /// <summary>The place of a hero. Kings have ids of their own, so theirs is passed over.</summary>
    public AlliesEquipSlot? getSlotForId(int pAlliesId)
    {
        foreach (var slot in mSlots)
            if (!slot.isKingSlot() && slot.getData()?.getId() == pAlliesId) return slot;
        return null;
    }

    public void equipAllies(int pIndex, CharacterData? pAllies, bool pNewGame, int pMax)
    {
        if (pIndex >= 0 && pIndex < mSlots.Count) mSlots[pIndex].equipAllies(pAllies, pNewGame, pMax);
    }

    public void update(float pSecondsElapsed)
    {
        foreach (var slot in mSlots) slot.update(pSecondsElapsed);
    }

    public void onAlliesQuantityChanged(GameCharacterController pAllies, bool pAdd)
    {
        foreach (var slot in mSlots)
            if (slot.onQuantityChanged(pAllies, pAdd)) return;
    }
}
