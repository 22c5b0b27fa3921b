namespace Varrow.Rules;

// What the player has. Whatever is given answers false when there is no such thing.
public sealed partial class ShopItemGroup
{
    public bool AddChestToStock(int pChestId, int pQuantity) => add(GetChest(pChestId), pQuantity);
    public bool AddNormalPack(int pId, int pAmount) => add(GetNormalPack(pId), pAmount);
    public bool AddBundlePack(int pId, int pAmount) => add(GetBundle(pId), pAmount);
    public bool AddFlashPack(int pId, int pAmount) => add(GetFlashPack(pId), pAmount);
    public bool AddPowerUp(int pId, int pAmount) => add(inBattle(pId), pAmount);

    /// <param name="pAmount">Seconds.</param>
    public bool AddPowerUpDuration(int pId, int pAmount)
    {
        inBattle(pId)?.AddDuration(pAmount);
        return inBattle(pId) != null;
    }

    public bool UnlockPowerUp(int pId)
    {
        GetPowerUp(pId)?.Unlock(true);
        return GetPowerUp(pId) != null;
    }

    public int GetPowerUpItemQuantity(int pId) => inBattle(pId)?.stockNumber ?? 0;

    /// <summary>The shop's own ones: they tell what is unlocked. The battle uses the copies of its mode.</summary>
    public List<PowerUpData> GetPowerUps(bool pOnlyUnlocked) => all<PowerUpData>(mPowerUpsGroup).FindAll(item => item.Unlocked || !pOnlyUnlocked);
    public List<PowerUpData> GetPowerups(bool pOnlyUnlocked, int pMode) => GetPowerUps(pOnlyUnlocked).FindAll(item => item.baseData.gameMode == pMode);
    public PowerUpData? GetPowerUp(int pId) => mPowerUpsGroup.getDataById<PowerUpData>(pId);
    public bool HasAnyUnlockedPowerUp() => GetPowerUps(true).Count > 0;

    /// <summary>The copy that the mode of the power-up uses.</summary>
    private PowerUpData? inBattle(int pId) =>
        GetPowerUp(pId) is { } master ? GameData.getInstance().gamePlayGroup.GameModeManager.getGame(master.baseData.gameMode)?.getPowerUpById(pId) : null;

    private static bool add(ConsumableItemData? item, int amount)
    {
        item?.AddToStock(amount);
        return item != null;
    }
}
