using System.Numerics;

namespace Varrow.Battle;

/// <summary>Moves an object in a straight line, in a time planned ahead. Whoever owns it gives it its steps.</summary>
public sealed partial class MovementController : Component
{
    /// <summary>The field is seen at a slant.</summary>
    private const float VerticalSpeed = 0.5f;

    /// <summary>Moves with less way to the side are planned by their height.</summary>
    private const float UprightWay = 0.001f;

    private Vector2 mVelocity;
    private float mMoveSecondsElapsed;
    private float mTotalMovingTime;
    private Vector3 mTargetPosition;

    /// <summary>The seconds it will take; 0 when the object is there already or has no speed.</summary>
    /// <remarks>
    /// The time follows the way to the side, so that a slanting move covers half of its height on the way and the rest with
    /// the last step.
    /// </remarks>
    public float moveToTarget(Vector3 pTargetPosition, float pVelocity)
    {
        mTargetPosition = pTargetPosition;
        var from = Object.Position;
        if (MathUtils.approximately(from.X, pTargetPosition.X) && MathUtils.approximately(from.Y, pTargetPosition.Y))
        {
            Object.Position = pTargetPosition;
            stopMoving();
            return 0;
        }
        if (pVelocity <= 0)
        {
            stopMoving();
            return 0;
        }
        var way = new Vector2(pTargetPosition.X - from.X, pTargetPosition.Y - from.Y);
        mVelocity = way / way.Length() * pVelocity * new Vector2(1, VerticalSpeed);
        mMoveSecondsElapsed = 0;
        mTotalMovingTime = MathF.Abs(way.X) > UprightWay ? way.X / mVelocity.X : way.Y / mVelocity.Y;
        return mTotalMovingTime;
    }

    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (!isMoving()) return;
        mMoveSecondsElapsed += pSecondsElapsed;
        if (mMoveSecondsElapsed >= mTotalMovingTime)
        {
            Object.Position = mTargetPosition;
            stopMoving();
        }
        else Object.Position += new Vector3(mVelocity * pSecondsElapsed, 0);
    }

    public void stopMoving() => mVelocity = Vector2.Zero;
    public bool isMoving() => mVelocity != Vector2.Zero;

    /// <summary>Units per second.</summary>
    public Vector2 getVelocity() => mVelocity;
}
