namespace Varrow.Rules;

// The mode's own copies of the shop's power-ups.
public abstract partial class GameModeData
{
    internal DataGroup PowerUps => mPowerUpManager;

    public int getTotalPowerUps() => mPowerUpManager.size();
    public PowerUpData? getPowerUpByIndex(int pIndex) => mPowerUpManager.getDataByIndex<PowerUpData>(pIndex);
    public PowerUpData? getPowerUpById(int pId) => mPowerUpManager.getDataById<PowerUpData>(pId);

    /// <summary>What the player has and can use here, all kinds together.</summary>
    public int getPowerUpStock() => Enumerable.Range(0, getTotalPowerUps()).Select(getPowerUpByIndex).Sum(static it => it!.Unlocked ? it.stockNumber : 0);

    /// <summary>How long battle time lasts on the player's clock: as long as the boots do, it runs faster.</summary>
    /// <param name="pFrom">Where it begins, in battle time from now on.</param>
    public float getPlayerSeconds(float pBattleSeconds, float pFrom = 0)
    {
        if (getPowerUpById(IDs.POWER_UPS_SPEED) is not { } boots) return pBattleSeconds;
        var inBoots = Math.Clamp(boots.SecondsRemain - pFrom, 0, pBattleSeconds);
        return pBattleSeconds - inBoots + boots.GetSecondsInBoots(inBoots);
    }

    /// <summary>With their time kept, they start again when the mode goes on.</summary>
    public void stopAllPowerUps(bool pClearTime)
    {
        for (var i = 0; i < getTotalPowerUps(); i++) getPowerUpByIndex(i)!.stopRunning(pClearTime);
    }

    public void onPowerUpUnlocked(UnlockPowerUpEvent pEvent)
    {
        if (pEvent.powerUpData is { } unlocked) getPowerUpById(unlocked.getId())?.Unlock(false);
    }

    private void loadPowerUps()
    {
        mPowerUpManager.getChildDatas().Clear();        // deleting them would empty their saved texts too
        foreach (var powerUp in GameData.getInstance().shopItemGroup.GetPowerups(false, getGameId())) mPowerUpManager.addData(powerUp.clone());
        mPowerUpManager.load();
    }

    private void unlockPowerUps()
    {
        foreach (var powerUp in GameData.getInstance().shopItemGroup.GetPowerups(true, getGameId())) getPowerUpById(powerUp.getId())?.Unlock(false);
    }
}
