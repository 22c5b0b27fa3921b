/*
 * Stands for a shop without stock: lookups give null or an empty list, and the methods that add or
 * unlock leave no trace. Callers can't read back what they added.
 */
namespace Varrow.Game;

/// <summary>Sells nothing yet.</summary>
public sealed class ShopItemGroup(int id) : DataGroup(id)
{
    public void UnlockFeature() { }
    public BundleData? GetBundle(int pId) => null;
    /// <summary>
    /// Each call makes a new list, so a caller may change it freely.
    /// </summary>
    public List<PowerUpData> GetPowerups(bool pOnlyUnlocked, int pMode) => [];
    public void AddChestToStock(int pChestId, int pQuantity) { }
    public void AddPowerUp(int pId, int pAmount) { }
    public void AddPowerUpDuration(int pId, int pAmount) { }
    public void UnlockPowerUp(int pId) { }
    public void AddNormalPack(int pId, int pAmount) { }
    public void AddBundlePack(int pId, int pAmount) { }
    public void AddFlashPack(int pId, int pAmount) { }
}

public abstract class BundleData
{
    /// <summary>Whether the shop shows it now.</summary>
    public abstract bool CanShow();
}
