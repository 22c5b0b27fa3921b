using System.Numerics;

namespace Varrow.Game;

// Walking, and the formation around the king
public abstract partial class GameCharacterController
{
    /// <summary>The seconds it will take; the unit goes idle when it is there.</summary>
    public float moveToTarget(Vector3 pPosition) => throw new NotImplementedException();

    /// <summary>Walks on to its standing point.</summary>
    public void continueMoving() { }
    public void followKing(float pSecondsElapsed) => throw new NotImplementedException();
    public void retreat(Vector3 pPosition) => throw new NotImplementedException();

    public GameCharacterController setStandingPosition(Vector3 pPosition) => throw new NotImplementedException();
    public Vector3 getStandingPosition() => throw new NotImplementedException();

    /// <summary>The place in the formation, seen from the king.</summary>
    public GameCharacterController setLinkStandingPosition(Vector3 pPosition) => throw new NotImplementedException();

    /// <summary>Taken over the next time the unit stands.</summary>
    public GameCharacterController setNextStandingPosition(Vector3 pPosition) => throw new NotImplementedException();
}
