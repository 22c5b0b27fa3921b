/*
 * Sets a global damage bonus and, through the base class, an effect on the allies, whose damage is
 * refreshed after each change.
 */
namespace Varrow.Battle;

/// <summary>All allies strike harder.</summary>
internal sealed class DamageBoostPowerUp(PowerUpData powerUp) : AllyPowerUp(powerUp, ID.EFFECT_POWER_UP_DMG)
{
    /// <summary>
    /// The cast drops the fraction: 0.125 in the sheet gives 12.
    /// </summary>
    public override float Power => (int)(Value(IDs.ATT_POWER_UPS_DAMAGE_BOOST) * 100);

    public override void Start()
    {
        GameProperties.getInstance().setBonusDamage(Power);
        base.Start();
    }

    public override void Stop()
    {
        // Goes before base.Stop, so that the refresh in Weaken runs with the bonus already at 0.
        GameProperties.getInstance().setBonusDamage(0);
        base.Stop();
    }

    protected override void Strengthen(GameCharacterController ally)
    {
        base.Strengthen(ally);
        ally.refreshDamage(false);
    }

    protected override void Weaken(GameCharacterController ally)
    {
        base.Weaken(ally);
        ally.refreshDamage(false);
    }
}
