namespace Varrow.Rules;

/// <summary>Sells nothing but power-ups yet.</summary>
public sealed class ShopItemGroup : DataGroup
{
    public const string FILE_PATH_POWER_UPS = "Data/PowerUps";

    private const int ID_POWER_UPS = 2, ID_UNLOCKED = 7;

    private readonly DataGroup mPowerUpsGroup;
    private readonly BoolData mUnlocked;

    public ShopItemGroup(int id) : base(id)
    {
        mPowerUpsGroup = addData(new DataGroup(ID_POWER_UPS));
        mUnlocked = addData(new BoolData(ID_UNLOCKED));
        var rows = JsonHelper.getJsonList<PowerUpDefinition>(ParserUtils.getTextContent(FILE_PATH_POWER_UPS, true));
        rows.Sort();
        foreach (var row in rows) mPowerUpsGroup.addData(new PowerUpData(row.id, row));
    }

    public bool Unlocked => mUnlocked.getValue();
    public void UnlockFeature() => mUnlocked.setValue(true);

    /// <summary>The shop's own ones: they tell what is unlocked. The battle uses the copies of its mode.</summary>
    public List<PowerUpData> GetPowerUps(bool pOnlyUnlocked) => [.. mPowerUpsGroup.getChildDatas().Cast<PowerUpData>().Where(item => item.Unlocked || !pOnlyUnlocked)];
    public List<PowerUpData> GetPowerups(bool pOnlyUnlocked, int pMode) => GetPowerUps(pOnlyUnlocked).FindAll(item => item.baseData.gameMode == pMode);
    public PowerUpData? GetPowerUp(int pId) => mPowerUpsGroup.getDataById<PowerUpData>(pId);
    public BundleData? GetBundle(int pId) => null;
    public bool HasAnyUnlockedPowerUp() => GetPowerUps(true).Count > 0;
    public int GetPowerUpItemQuantity(int pId) => inBattle(pId)?.stockNumber ?? 0;

    // What is given answers false when there is no such thing.
    public bool AddChestToStock(int pChestId, int pQuantity) => false;
    public bool AddNormalPack(int pId, int pAmount) => false;
    public bool AddBundlePack(int pId, int pAmount) => false;
    public bool AddFlashPack(int pId, int pAmount) => false;

    public bool AddPowerUp(int pId, int pAmount)
    {
        inBattle(pId)?.AddToStock(pAmount);
        return inBattle(pId) != null;
    }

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

    /// <summary>The copy that the mode of the power-up uses.</summary>
    private PowerUpData? inBattle(int pId) =>
        GetPowerUp(pId) is { } master ? GameData.getInstance().gamePlayGroup.GameModeManager.getGame(master.baseData.gameMode)?.getPowerUpById(pId) : null;
}

public abstract class BundleData
{
    /// <summary>Whether the shop shows it now.</summary>
    public abstract bool CanShow();
}
