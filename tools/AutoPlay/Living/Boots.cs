namespace Varrow.AutoPlay;

/// <summary>Fast over old ground, with boots from the stock or for gems; and everywhere for whoever has more than he can wear out.</summary>
public static class Boots
{
    private const int Spare = 150;
    private const float OldGround = 0.85f;

    /// <summary>Nobody saves more pairs than he wears out in so many days.</summary>
    private const float DaysAhead = 4;

    public static void Use(Ledger ledger, Habit habit)
    {
        var data = GameData.getInstance();
        var mode = data.gamePlayGroup.GameModeManager.NormalGame;
        if (mode.getPowerUpById(IDs.POWER_UPS_SPEED) is not { Unlocked: true } boots || boots.IsRunning()) return;
        var secondsAPair = boots.duration / LogicGeneral.calcBuffValue(1f, boots.GetAttributeValue(IDs.ATT_POWER_UPS_SPEED_BONUS));    // battle time runs faster in them
        var isSaving = boots.stockNumber < habit.MinutesADay * 60 * DaysAhead / secondsAPair;
        if (isSaving && (data.playTrackingGroup.PrestigateCount == 0 || mode.currentStage > mode.highestStage * OldGround)) return;
        if (boots.stockNumber == 0 && (data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) < Spare || !ledger.Book("boots", boots.PurchaseNow))) return;
        boots.Claim();
    }
}
