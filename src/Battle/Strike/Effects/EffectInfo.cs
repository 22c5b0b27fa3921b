namespace Varrow.Battle;

/// <summary>An effect on a unit, and whoever cast it: a skill, a unit or a power-up.</summary>
public sealed class EffectInfo(object? pCastSource, DurationEffect pEffect)
{
    public readonly object? castSource = pCastSource;
    public readonly DurationEffect effect = pEffect;
}
