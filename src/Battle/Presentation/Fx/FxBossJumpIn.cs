using System.Numerics;

namespace Varrow.Battle;

/// <summary>The ground under a boss that lands.</summary>
public sealed class FxBossJumpIn : SkeletalFx
{
    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, pDuration);
        play("run");
    }
}
