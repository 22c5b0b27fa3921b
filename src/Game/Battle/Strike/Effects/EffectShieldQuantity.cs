namespace Varrow.Game;

/// <summary>Takes damage in the unit's place until it is used up.</summary>
public sealed class EffectShieldQuantity(int pId) : DurationEffect(pId)
{
    public EffectShieldQuantity addEffect(BigNumberAlpha pAbsorbDamage) => throw new NotImplementedException();

    /// <summary>The damage that is left for the unit.</summary>
    public BigNumberAlpha absorbDamage(BigNumberAlpha pDamage) => throw new NotImplementedException();
}
