using System.Numerics;

namespace Varrow.Battle;

public sealed partial class MovementController
{
    /// <summary>Moves on and on, until it is stopped or gets a target.</summary>
    public MovementController setVelocity(float pVelocityX, float pVelocityY)
    {
        mVelocity = new Vector2(pVelocityX, pVelocityY);
        mTotalMovingTime = float.PositiveInfinity;
        return this;
    }
}
