/*
 * Hands the sheet's value to the game properties as the ultimate skill time boost, and puts back 1
 * when it stops.
 */
namespace Varrow.Battle;

/// <summary>Ultimates are ready sooner.</summary>
internal sealed class FastCooldownPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    public override float Power => Value(IDs.ATT_POWER_UPS_FAST_COOLDOWN);

    public override void Start() => GameProperties.getInstance().setUltimateSkillTimeBoost(Power);
    public override void Stop() => GameProperties.getInstance().setUltimateSkillTimeBoost(1);
}
