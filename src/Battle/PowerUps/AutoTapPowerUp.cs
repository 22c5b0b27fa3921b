namespace Varrow.Battle;

/// <summary>The king strikes by himself, as often as his way of striking reads here.</summary>
internal sealed class AutoTapPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    public override float Power => Value(IDs.ATT_POWER_UPS_TAP_PER_SECOND);

    public override void Start() => GameProperties.getInstance().setAutoTap(true);
    public override void Stop() => GameProperties.getInstance().setAutoTap(false);
}
