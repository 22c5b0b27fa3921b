namespace Varrow.Game;

/// <summary>Holds the unit still, stunned or asleep.</summary>
public sealed class EffectStun(int pId, GameCharacterController pCharacter) : DurationEffect(pId)
{
    public override void onSkillStart() => pCharacter.onBlocked(mSecondsRemain);
}
