namespace Varrow.Rules;

// Gold for the time away.
public abstract partial class GameModeData
{
    public void onApplicationFocus(bool pFocus)
    {
        if (pFocus && isOfflineGoldEnable()) mOfflineGroup.refreshOfflineSeconds();
    }

    /// <summary>Who fights in another mode is not away from the endless battle either, which is the one that pays.</summary>
    private static void noteFight(float pSecondsElapsed) =>
        GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame.mOfflineGroup.onManagedUpdated(pSecondsElapsed);

    /// <inheritdoc cref="OfflineGroup.owedGold"/>
    public BigNumberAlpha owedOfflineGold { get => mOfflineGroup.owedGold; set => mOfflineGroup.owedGold = value; }

    /// <inheritdoc cref="OfflineGroup.stakedGold"/>
    public BigNumberAlpha stakedOfflineGold { get => mOfflineGroup.stakedGold; set => mOfflineGroup.stakedGold = value; }

    /// <summary>Seconds away that are not paid yet; flushing takes them.</summary>
    public float getOfflineSeconds(bool pFlush) => isOfflineGoldEnable() ? mOfflineGroup.getOfflineSeconds(pFlush) : 0;

    /// <summary>Takes the offline seconds and answers the gold for them; null when there is none.</summary>
    public BigNumberAlpha? calcOfflineGold(UnitGroup pHeroGroup, UnitGroup pEnemyGroup)
    {
        if (!isOfflineGoldEnable()) return null;
        var seconds = getOfflineSeconds(true);
        if (seconds <= Constants.MIN_TIME_CHECK_OFFLINE) return null;
        return LogicGeneral.calcOfflineGold(Math.Min(seconds, getMaxOfflineSeconds()), this, pHeroGroup, pEnemyGroup, -1, -1);
    }
}
