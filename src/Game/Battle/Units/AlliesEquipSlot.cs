/*
 * Stands for one place of the player's side and the unit in it. AlliesEquipManager creates the
 * slots and numbers them from 0. To spawn, a slot passes itself to the GameManager, which can then
 * read from it whom to spawn and where.
 */
namespace Varrow.Game;

/// <summary>One place of the player's side. It brings its unit back some time after its death.</summary>
public sealed class AlliesEquipSlot(int pSlotIndex, GameManager pGameManager, bool pKingSlot)
{
    private readonly GameManager mGameManager = pGameManager;

    public void equipAllies(CharacterData? pAllies, bool pNewGame, int pMax) => throw new NotImplementedException();
    public void update(float pSecondsElapsed) => throw new NotImplementedException();
    /// <summary>
    /// The slot creates no unit itself; the GameManager gets the slot as the key to its data and
    /// index.
    /// </summary>
    public void spawnAllies() => mGameManager.spawnAllies(this, false);
    public bool onQuantityChanged(GameCharacterController pAllies, bool pAdd) => throw new NotImplementedException();
    public bool needSpawn() => throw new NotImplementedException();
    public float getRespawnTime() => throw new NotImplementedException();
    public float getCooldownProgress() => throw new NotImplementedException();
    public float getCooldownSeconds() => throw new NotImplementedException();
    public GameCharacterController? getCharacter() => throw new NotImplementedException();
    public CharacterData? getData() => throw new NotImplementedException();
    public int getSlotIndex() => pSlotIndex;
    /// <summary>
    /// Fixed at construction. AlliesEquipManager passes true for index 0 alone, so changing the
    /// order of the slots would move the king.
    /// </summary>
    public bool isKingSlot() => pKingSlot;
}
