/*
 * Takes a percentage of the current wave's gold and lets GiftManager scatter it from the sky, in
 * at most 20 pieces.
 */
namespace Varrow.Battle;

/// <summary>Drops the gold of the wave, and more, onto the field at once.</summary>
internal sealed class GoldBagPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private const int Pieces = 20;

    /// <summary>
    /// With 150 from the sheet and 50 from the artifact this is 300 percent.
    /// </summary>
    public override float Power =>
        100 + (Value(IDs.ATT_POWER_UPS_WAVE_GOLD_MULTIPLIER) + Mode.getArtifactValue(IDs.ATT_ARTIFACT_POWER_UPS_GOLDBAG_VALUE));

    public override void Start()
    {
        // Set before the battle check, so no time remains even when nothing drops.
        PowerUp.SecondsRemain = 0;
        if (GameManager.instance is not { } battle) return;
        var gold = LogicGeneral.calcPercentage(battle.calcCurrentWaveGold(), Power);
        GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Mode.getBaseCurrencyId(), gold, 0), Pieces);
    }
}
