namespace Varrow.Game;

/// <param name="castSource">Whoever cast it: a skill, a unit or a power-up, compared by identity.</param>
public sealed record EffectInfo(object? castSource, DurationEffect effect);
