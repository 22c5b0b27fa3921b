namespace Varrow.Battle;

/// <summary>Heals or hurts by a fixed amount every second.</summary>
public sealed class EffectHpQuantity(int pId, GameCharacterController pCharacter) : IntervalEffect(pId, 1)
{
    private readonly GameCharacterController mCharacter = pCharacter;
    private GameCharacterController? mKiller;
    private BigNumberAlpha mHpChange;

    /// <param name="pKiller">Who is credited with the damage.</param>
    public EffectHpQuantity addEffect(GameCharacterController? pKiller, BigNumberAlpha pHpChange)
    {
        mKiller = pKiller;
        mHpChange = pHpChange;
        return this;
    }

    public override void onIntervalEffect()
    {
        if (!mHpChange.HasValue()) return;
        if (mId == ID.EFFECT_HP_REGEN_QUANTITY) mCharacter.getHealthController().addHpQuantity(mHpChange);
        else mCharacter.lostHp(mKiller, mHpChange);
    }
}
