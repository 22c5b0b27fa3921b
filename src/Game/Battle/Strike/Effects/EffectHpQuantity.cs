/*
 * Changes a unit's hit points through an IntervalEffect with an interval of 1. addEffect takes the
 * amount and the unit behind it, which may be null.
 */
namespace Varrow.Game;

/// <summary>Heals or hurts by a fixed amount every second.</summary>
public sealed class EffectHpQuantity(int pId, GameCharacterController pCharacter) : IntervalEffect(pId, 1)
{
    private readonly GameCharacterController mCharacter = pCharacter;

    public EffectHpQuantity addEffect(GameCharacterController? pKiller, BigNumberAlpha pHpChange) => throw new NotImplementedException();
    public override void onIntervalEffect() => throw new NotImplementedException($"{mCharacter}");
}
