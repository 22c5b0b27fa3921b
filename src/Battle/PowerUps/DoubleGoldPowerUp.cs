namespace Varrow.Battle;

/// <summary>Enemies drop more gold, by the percents of the sheet.</summary>
internal sealed class DoubleGoldPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    public override float Power => 100 + Value(IDs.ATT_POWER_UPS_GOLD_MULTIPLIER);

    public override void Start() => GameProperties.getInstance().setBoostGoldDrop(LogicGeneral.calcBuffValue(1f, Value(IDs.ATT_POWER_UPS_GOLD_MULTIPLIER)));
    public override void Stop() => GameProperties.getInstance().setBoostGoldDrop(1);
}
