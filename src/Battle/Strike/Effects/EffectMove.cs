namespace Varrow.Battle;

/// <summary>Changes how fast the unit walks. Its steps start anew from how they are drawn, and are fitted to the new speed.</summary>
public sealed class EffectMove(int pId, GameCharacterController pCharacter) : DurationEffect(pId)
{
    public override void onSkillStart() => pCharacter.getAnimationController().setSideTimeScale(1);

    public override void onEffectFinished()
    {
        base.onEffectFinished();
        pCharacter.getAnimationController().setSideTimeScale(1);
    }
}
