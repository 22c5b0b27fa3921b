/*
 * Picks the class that carries out a power-up by its id, and makes a new object on each call.
 */
namespace Varrow.Battle;

/// <summary>Makes the effect of a power-up.</summary>
internal static class PowerUpRoster
{
    /// <summary>
    /// An id without a line here gets the plain PowerUpEffect instead of an exception, so a new
    /// kind with its own behaviour must be added to the switch.
    /// </summary>
    public static PowerUpEffect Of(PowerUpData powerUp) => powerUp.getId() switch
    {
        IDs.POWER_UPS_SPEED => new SpeedPowerUp(powerUp),
        IDs.POWER_UPS_GOLD_BAG => new GoldBagPowerUp(powerUp),
        IDs.POWER_UPS_AUTO_TAP => new AutoTapPowerUp(powerUp),
        IDs.POWER_UPS_SKIP_WAVE => new SkipWavePowerUp(powerUp),
        IDs.POWER_UPS_SHIELD => new ShieldPowerUp(powerUp),
        IDs.POWER_UPS_GOLD_BOOST => new GoldBoostPowerUp(powerUp),
        IDs.POWER_UPS_DAMAGE_BOOST => new DamageBoostPowerUp(powerUp),
        IDs.POWER_UPS_FREEZE_TIME => new FreezeTimePowerUp(powerUp),
        IDs.POWER_UPS_DOUBLE_GOLD => new DoubleGoldPowerUp(powerUp),
        IDs.POWER_UPS_FAST_COOLDOWN => new FastCooldownPowerUp(powerUp),
        _ => new PowerUpEffect(powerUp),
    };
}
