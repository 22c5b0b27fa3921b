using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Moves an object in a straight line, in a time planned ahead.</summary>
public sealed class MovementController : Component
{
    /// <summary>The seconds it will take; 0 when the object is there already.</summary>
    public float moveToTarget(Vector3 pTargetPosition, float pVelocity) => throw new NotImplementedException();
    public void onManagedUpdate(float pSecondsElapsed) => throw new NotImplementedException();
    public void stopMoving() => throw new NotImplementedException();
    public bool isMoving() => throw new NotImplementedException();

    /// <summary>Units per second.</summary>
    public Vector2 getVelocity() => throw new NotImplementedException();
    public MovementController setVelocity(float pVelocityX, float pVelocityY) => throw new NotImplementedException();
}
