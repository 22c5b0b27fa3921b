namespace Varrow.Battle;

/// <summary>Sends a fixed amount back with every hit.</summary>
public sealed class EffectReflectDamageQuantity(int pId) : DurationEffect(pId)
{
    private BigNumberAlpha mReflectDamage;

    public EffectReflectDamageQuantity addEffect(BigNumberAlpha pRefectDamage)
    {
        mReflectDamage = pRefectDamage;
        return this;
    }

    public BigNumberAlpha getReflectDamage() => mReflectDamage;
}
