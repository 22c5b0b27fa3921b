namespace Varrow.Battle;

/// <summary>Takes damage in the unit's place until it is used up.</summary>
public sealed class EffectShieldQuantity(int pId) : DurationEffect(pId)
{
    private BigNumberAlpha mAbsorbDamage;

    public EffectShieldQuantity addEffect(BigNumberAlpha pAbsorbDamage)
    {
        mAbsorbDamage = pAbsorbDamage;
        return this;
    }

    /// <summary>The damage that is left for the unit.</summary>
    public BigNumberAlpha absorbDamage(BigNumberAlpha pDamage)
    {
        if (mAbsorbDamage > pDamage)
        {
            mAbsorbDamage -= pDamage;
            return BigNumberAlpha.Zero;
        }
        stopEffect();
        return pDamage - mAbsorbDamage;
    }
}
