namespace Varrow.Battle;

/// <summary>The unit wears another shape, and its own one again at the end.</summary>
public sealed class EffectTransform(int pId, GameCharacterController pCharacter) : DurationEffect(pId)
{
    public override void onEffectFinished()
    {
        base.onEffectFinished();
        pCharacter.transformAgain();
    }
}
