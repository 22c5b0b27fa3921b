namespace Varrow.Game;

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
    public AlliesEquipSlot? getSlotForId(int pAlliesId) => throw new NotImplementedException();
    public void equipAllies(int pIndex, CharacterData? pAllies, bool pNewGame, int pMax) => throw new NotImplementedException();
    public void update(float pSecondsElapsed) => throw new NotImplementedException();
    public void onAlliesQuantityChanged(GameCharacterController pAllies, bool pAdd) => throw new NotImplementedException();
}
