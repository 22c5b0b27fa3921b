using System.Numerics;

namespace Varrow.Battle;

// How the courier flies.
public sealed partial class CourierController : IFixedUpdate
{
    /// <summary>How often it turns back before it gives up and leaves.</summary>
    public const int COURIER_MOVE_AROUND = 6;
    public const int COURIER_STATE_MOVE_LEFT_TO_RIGHT = 1, COURIER_STATE_MOVE_RIGHT_TO_LEFT = 2, COURIER_STATE_MOVE_MOVE_OUT = 3, COURIER_STATE_HIT = 4;

    private const float mMovingTime = 15, mMoveOutTime = 1, MoveOutHeight = 5;

    // The way through the air, seen from the middle of the view. It is longer than any view is wide.
    private const float Height = 1.7f, HalfWay = 30, Waves = 0.8f, WaveHeight = 0.7f, StartOutside = 3;

    private int mCourierState, mRoundCount;

    /// <summary>0 at the left end of its way, 1 at the right.</summary>
    private float mTimeLerp;
    private float mElapsedTime;
    private Vector2 mStopPosition;

    /// <summary>On its way over the field, and not caught.</summary>
    public bool IsFlying => mCourierState is COURIER_STATE_MOVE_LEFT_TO_RIGHT or COURIER_STATE_MOVE_RIGHT_TO_LEFT;

    /// <summary>It waits for whoever cannot catch it: he is asked something, or led by a lesson.</summary>
    private bool IsHovering => !mActiveCourier || IsFlying && IShell.Current is { IsTeaching: true };

    private bool IsLeaving => mCourierState is COURIER_STATE_MOVE_MOVE_OUT or COURIER_STATE_HIT;

    /// <summary>It enters from the right. When it is under way already, it flies on for as long as if it had just come.</summary>
    private void SetOut()
    {
        mRoundCount = 0;
        if (IsFlying) return;
        mCourierState = COURIER_STATE_MOVE_RIGHT_TO_LEFT;
        mTimeLerp = Math.Min(1, (Camera.getSize().X / 2 + StartOutside + HalfWay) / (2 * HalfWay));
        mCourier.SetActive(true);
        mCourier.Move();
        Place();
    }

    /// <summary>What nobody took from it goes with it.</summary>
    public void CourierMoveout()
    {
        if (mCourierState is 0 or COURIER_STATE_MOVE_MOVE_OUT) return;
        (mGift, mNextGift) = (null, null);
        mCourierState = COURIER_STATE_MOVE_MOVE_OUT;
        mElapsedTime = 0;
        mStopPosition = mCourier.Object.LocalPosition.AsVector2();
        mCourier.Move();
    }

    public void FixedUpdate(float step)
    {
        mCourier.animation.TimeScale = GameProperties.getInstance().getGameSpeed();
        if (mCourierState != 0) CourierMove(IsHovering ? 0 : GameProperties.getInstance().getGameTimeDelta());
    }

    /// <param name="pSeconds">Battle time.</param>
    private void CourierMove(float pSeconds)
    {
        if (mCourierState == COURIER_STATE_MOVE_MOVE_OUT)
        {
            mElapsedTime += pSeconds;
            if (mElapsedTime >= mMoveOutTime)
            {
                mCourierState = 0;
                mCourier.SetActive(false);
                if (mHasCourier && !IsWaiting) WaitCourier(Constants.COURIER_INTERVAL);
                return;
            }
        }
        else if (IsFlying)
        {
            var isRightwards = mCourierState == COURIER_STATE_MOVE_LEFT_TO_RIGHT;
            mTimeLerp += (isRightwards ? pSeconds : -pSeconds) / mMovingTime;
            var (x, edge) = (Way(mTimeLerp).X, Math.Min(Camera.getSize().X / 2, HalfWay));
            if (isRightwards ? x > edge : x < -edge) TurnBack();
        }
        Place();
    }

    private void TurnBack()
    {
        mCourierState = mCourierState == COURIER_STATE_MOVE_LEFT_TO_RIGHT ? COURIER_STATE_MOVE_RIGHT_TO_LEFT : COURIER_STATE_MOVE_LEFT_TO_RIGHT;
        if (++mRoundCount > COURIER_MOVE_AROUND) CourierMoveout();
    }

    /// <summary>It keeps up with the marching heroes.</summary>
    private void Place()
    {
        Object.Position = new Vector3(Camera.getCameraCenter().X, Height, 0);
        if (mCourierState == COURIER_STATE_HIT) return;
        var at = mCourierState == COURIER_STATE_MOVE_MOVE_OUT ? mStopPosition + new Vector2(0, MoveOutHeight * mElapsedTime / mMoveOutTime) : Way(mTimeLerp);
        mCourier.Object.LocalPosition = new Vector3(at, 0);
        if (IsFlying) mCourier.Object.LocalScale = new Vector2(mCourierState == COURIER_STATE_MOVE_LEFT_TO_RIGHT ? 1 : -1, 1);
    }

    private static Vector2 Way(float share)
    {
        var x = HalfWay * (2 * share - 1);
        return new Vector2(x, WaveHeight * MathF.Sin(Waves * x));
    }
}
