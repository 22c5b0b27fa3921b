/*
 * Plays the "appear" animation and leaves the rest of the start to the base class. Both ways of
 * starting, at a place and on a target, are overridden so that each shows it.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The light in which a hero enters the battle.</summary>
public sealed class FxResurrect : SkeletalFx
{
    private const string Animation = "appear";

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        play(Animation);
        base.startFx(pPosition, pZOrder, pDuration);
    }

    public override InGameFx startFxAtTargetPosition(GameCharacterController pTarget, int pZOrder, float pDuration, bool pFollow, int pZIndexDeviation)
    {
        play(Animation);
        return base.startFxAtTargetPosition(pTarget, pZOrder, pDuration, pFollow, pZIndexDeviation);
    }
}
