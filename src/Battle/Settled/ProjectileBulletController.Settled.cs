/*
 * Exposes a bullet's intended target, which may be null, its owner and its hit count.
 */
namespace Varrow.Battle;

public sealed partial class ProjectileBulletController
{
    public GameCharacterController? getIntendTarget() => mIntendTarget;

    public GameCharacterController getOwner() => mOwer;

    public int getTotalTargetHit() => mTotalTargetHit;
}
