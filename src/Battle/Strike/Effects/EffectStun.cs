/*
 * Blocks the unit at the start, and ends its dazed look only when no other stun or sleep still
 * runs on it.
 */
namespace Varrow.Battle;

/// <summary>Holds the unit still, stunned or asleep.</summary>
public sealed class EffectStun(int pId, GameCharacterController pCharacter) : DurationEffect(pId)
{
    public override void onSkillStart()
    {
        if (pCharacter.onBlocked(mSecondsRemain)) pCharacter.getAnimationController().setDazed(true);
    }

    public override void onEffectFinished()
    {
        // Sets the remaining seconds to 0 first, so this effect no longer counts as active in the
        // check below.
        base.onEffectFinished();
        var others = pCharacter.getDurationEffectManager();
        if (!others.hasActiveEffect(ID.EFFECT_STUN) && !others.hasActiveEffect(ID.EFFECT_SLEEP)) pCharacter.getAnimationController().setDazed(false);
    }
}
