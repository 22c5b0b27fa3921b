namespace Varrow.AutoPlay;

/// <summary>Where a journey gets stuck at the record, the player uses what lies in his bag, and buys gold once a visit.</summary>
public sealed class LastPush(Ledger ledger)
{
    private const int Spare = 400;
    private const float Patience = 60;

    private static readonly int[] Helpers = [IDs.POWER_UPS_DOUBLE_GOLD, IDs.POWER_UPS_GOLD_BAG, IDs.POWER_UPS_AUTO_TAP, IDs.POWER_UPS_DAMAGE_BOOST];

    private bool hasBought;

    /// <param name="still">Seconds without a new stage.</param>
    public void Make(float still)
    {
        var data = GameData.getInstance();
        var mode = data.gamePlayGroup.GameModeManager.NormalGame;
        if (still < Patience || mode.currentStage < mode.highestStage) return;
        foreach (var id in Helpers)
        {
            if (mode.getPowerUpById(id) is not { Unlocked: true } helper || helper.IsRunning()) continue;
            if (helper.stockNumber > 0) helper.Claim();
            else if (id == IDs.POWER_UPS_GOLD_BAG && !hasBought && data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) >= Spare && ledger.Book("gold bags", helper.PurchaseNow))
            {
                helper.Claim();
                hasBought = true;
            }
        }
    }
}
