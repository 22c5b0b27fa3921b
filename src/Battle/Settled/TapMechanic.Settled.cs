/*
 * Exposes the multiplier a tap keeps for special damage.
 */
namespace Varrow.Battle;

public abstract partial class TapMechanic
{
    public float getSpecialDamageMultiplier() => mSpecialDamageMultiplier;
}
