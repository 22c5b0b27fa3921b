/*
 * Finds no pet for any id or filter, so callers must handle null, and declares what a pet's record
 * has to implement.
 */
namespace Varrow.Game;

/// <summary>Holds no pet yet.</summary>
public sealed class PetsGroup(int id) : DataGroup(id)
{
    public void UnlockFeature() { }
    public PetData? GetPet(int pId) => null;
    public PetData? GetRandom(bool pOnluUnlockedOwner) => null;
}

public abstract class PetData(int id) : UpgradableData(id)
{
    public abstract void Collect(int pAmount);
}
