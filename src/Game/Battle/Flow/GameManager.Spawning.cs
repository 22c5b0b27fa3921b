/*
 * Gathers the manager's entry points for enemies, allies and the pet, sharing its fields with the
 * wave and frame code.
 */
namespace Varrow.Game;

// Who comes onto the field, and where
public sealed partial class GameManager
{
    /// <summary>
    /// The result may be null, so a caller must check it before use.
    /// </summary>
    public GameCharacterController? spawnEnemy(int pEnemyId, bool pForceBoss, int pPosition) => throw new NotImplementedException();
    public GameCharacterController? spawnNormalEnemy(int pEnemyId) => throw new NotImplementedException();
    public int getLaneToSpawn(int[] pQuantityEachLane) => throw new NotImplementedException();

    /// <summary>The pools tell it when an enemy leaves the living list.</summary>
    public void onEnemyRemovedFromList(GameCharacterController pEnemy) { }

    /// <summary>
    /// Takes a whole equip slot where enemies need an id, and its result is not nullable.
    /// </summary>
    public GameCharacterController spawnAllies(AlliesEquipSlot pSlot, bool pRevive) => throw new NotImplementedException();
    public void spawnPet() => throw new NotImplementedException();
    public void refreshEquip(bool pNewGame) => throw new NotImplementedException();
    public void equipAllies(int pAlliesId, int pSlotIndex, bool pNewGame, int pQuantity) => throw new NotImplementedException();
}
