/*
 * Shows the sword for a fixed 3 seconds, whatever duration the caller passes, and plays its
 * "action" animation.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The sword that falls from the sky.</summary>
public sealed class FxA4HolySword : SkeletalFx
{
    private const float Seconds = 3;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, Seconds);
        updateZOrder(pZOrder);
        play("action");
    }
}
