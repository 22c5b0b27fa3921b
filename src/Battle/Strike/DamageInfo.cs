/*
 * Pairs the damage of one blow with whether it was critical.
 */
namespace Varrow.Battle;

public readonly record struct DamageInfo(BigNumberAlpha damage, bool crit);
