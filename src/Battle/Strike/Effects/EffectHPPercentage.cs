namespace Varrow.Battle;

/// <summary>Every second heals by its power in percent of the full hit points, or hurts when that is negative.</summary>
public sealed class EffectHPPercentage(int pId, GameCharacterController pCharacter) : IntervalEffect(pId, 1)
{
    private readonly GameCharacterController mCharacter = pCharacter;

    public override void onIntervalEffect()
    {
        if (mEffectPower > 0) mCharacter.getHealthController().addHpPercentage(mEffectPower);
        else mCharacter.lostHp(null, LogicGeneral.calcPercentage(mCharacter.getMaxHp(), -mEffectPower));
    }
}
