using System.Numerics;

namespace Varrow.Battle;

/// <summary>How the cannoneer's shells fly.</summary>
internal static class CannonShells
{
    private const int Ball = 0;

    /// <summary>Where his enemy is going to be or, without one, ahead.</summary>
    public static void ShootShell(this GameCharacterController cannoneer, RangeBulletAction action)
    {
        if (cannoneer.getAttackController().getCurrentEnemy() is { } enemy)
            cannoneer.ShootAtGround(enemy.Object.Position, enemy.getMovementController().getVelocity(), Ball, action);
        else cannoneer.ShootAtGround(cannoneer.GetPointAhead(), Vector2.Zero, Ball, action);
    }
}
