/*
 * Finds no gear for any id or filter, so callers must handle null, and declares what a gear record
 * has to implement.
 */
namespace Varrow.Game;

/// <summary>Holds no gear yet.</summary>
public sealed class EquipmentGroup(int id) : DataGroup(id)
{
    public EquipmentData? GetEquipment(int pId) => null;
    public EquipmentData? GetRandom(bool pOnlyUnlockedHero) => null;
}

public abstract class EquipmentData(int id) : UpgradableData(id)
{
    public abstract void Add(int pRarity, int pNumber);
}
