/*
 * Pairs the damage of one hit with whether it was critical, as an immutable value.
 */
namespace Varrow.Game;

public readonly record struct DamageInfo(BigNumberAlpha damage, bool crit);
