/*
 * Switches the global shield on and off, while the base class puts the effect on the allies, also
 * on those who spawn later.
 */
namespace Varrow.Battle;

/// <summary>Nobody on the player's side can be hurt.</summary>
internal sealed class ShieldPowerUp(PowerUpData powerUp) : AllyPowerUp(powerUp, ID.EFFECT_POWER_UP_SHIELD)
{
    public override float Power => Value(IDs.ATT_POWER_UPS_SHIELD);

    public override void Start()
    {
        GameProperties.getInstance().setShield(true);
        base.Start();
    }

    public override void Stop()
    {
        GameProperties.getInstance().setShield(false);
        base.Stop();
    }
}
