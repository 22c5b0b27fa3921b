using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Moves the battle's camera after the king, a quarter of the picture ahead of him. Only its x changes. The game manager
/// drives it.
/// </summary>
public sealed partial class CameraFollower : Component
{
    private const float Lead = 0.25f, CatchUpPerSecond = 2;
    private const float Range = 100, LeastBand = 10, OutsideBand = 2, LegalMargin = 2.5f;

    // Beyond its usual place, for a fight at the right edge.
    private const float MostLean = 3.5f, LeanPerSecond = 4, LeanMargin = 0.2f;

    /// <summary>The part of the king's way by which the camera straightens up. So the picture never runs backwards, and never waits.</summary>
    private const float Return = 0.5f;

    private SceneObject? mFollowTarget;
    private float mLastTargetX = float.NaN;
    private float mCameraTargetX = float.NaN;
    private float mMinCameraX;
    private float mMaxCameraX;
    private bool mFreeTransition;
    private bool mIgnoreLowerMinPlayer = true;
    private float mMinCameraXForNow;
    private bool mMinCameraXForNowEnable;
    private float mLean;
    private float mWholeFrom, mWholeTo = float.NegativeInfinity;

    // The scripted move.
    private float mCameraMovingSecondsTotals;
    private float mCameraMovingSecondsElapsed;
    private float mCameraMovingTargetX;
    private Vector3 mCamearMovingStartPosition;

    public OrthoCamera viewCamera { get; set; } = null!;

    private float CameraX
    {
        get => viewCamera.Object.Position.X;
        set => viewCamera.Object.SetX(value);
    }

    /// <summary>The width and height of what is seen.</summary>
    public Vector2 getSize() => viewCamera.WorldSize;

    /// <summary>The camera may go from here to the right.</summary>
    public void setUp(Vector3 p0)
    {
        setCameraRange(new Vector2(p0.X, p0.X + Range));
        mMinCameraXForNowEnable = false;
    }

    public void setCameraRange(Vector2 pRange) => (mMinCameraX, mMaxCameraX) = (pRange.X, pRange.Y);

    public void setFollowTarget(SceneObject? pTarget) => mFollowTarget = pTarget;

    /// <summary>Off: it follows its target below its range too.</summary>
    public void setIgnoreLowerMinPlayer(bool pIgnore) => mIgnoreLowerMinPlayer = pIgnore;

    /// <summary>A free camera may leave its range.</summary>
    public void setFreeTransition(bool pFree) => mFreeTransition = pFree;
    public bool isFreeTransition() => mFreeTransition;

    /// <summary>Holds the camera at this point until its target has caught up.</summary>
    public void applyMinCameraXForNow(float pValue) => (mMinCameraXForNow, mMinCameraXForNowEnable) = (pValue, true);

    public Vector3 getCameraCenter() => viewCamera.Object.Position;
    public float getLeftEdgeX() => CameraX - getSize().X / 2;
    public float getRightEdgeX() => CameraX + getSize().X / 2;

    /// <summary>The band in which units are placed and effects work. It grows with very wide windows, so that nobody comes or goes in sight.</summary>
    public float getMinP() => CameraX - Band;
    public float getMaxP() => CameraX + Band;
    private float Band => Math.Max(LeastBand, getSize().X / 2 - OutsideBand);

    public bool isInLegalRange(Vector3 pPosition) => CameraX >= pPosition.X + LegalMargin;

    /// <summary>What shall be whole in the picture; the left end counts more.</summary>
    public void setWhole(float pFrom, float pTo) => (mWholeFrom, mWholeTo) = (pFrom, pTo);

    public void onManagedUpdate(float pSecondsElapsed)
    {
        var usual = CameraX - mLean;
        CameraX = usual;
        follow(pSecondsElapsed);
        var wanted = Math.Clamp(mWholeTo + LeanMargin - getRightEdgeX(), 0, Math.Clamp(mWholeFrom - LeanMargin - getLeftEdgeX(), 0, MostLean));
        mLean = Math.Clamp(wanted, mLean - Return * Math.Max(0, CameraX - usual), mLean + LeanPerSecond * pSecondsElapsed);
        CameraX += mLean;
    }

    private void follow(float pSecondsElapsed)
    {
        var target = mFollowTarget.Exists() ? mFollowTarget.Position.X + getSize().X * Lead : mMinCameraX;
        if (mIgnoreLowerMinPlayer) target = Math.Max(mMinCameraX, target);
        if (mMinCameraXForNowEnable)
        {
            if (target < mMinCameraXForNow) target = mMinCameraXForNow;
            else mMinCameraXForNowEnable = false;
        }
        if (target == mLastTargetX && CameraX == mCameraTargetX) return;
        mLastTargetX = target;
        if (!mFreeTransition) target = Math.Clamp(target, mMinCameraX, mMaxCameraX);
        mCameraTargetX = target;

        // A long frame at high speed must not carry the camera past its target.
        CameraX += (target - CameraX) * Math.Min(1, CatchUpPerSecond * pSecondsElapsed);
    }

    public void moveToStartPosition() => (CameraX, mLean) = (mMinCameraX, 0);

    /// <param name="pSecondDuration">Above 0.</param>
    public void startMoveTo(float pCameraX, float pSecondDuration)
    {
        mCameraMovingSecondsTotals = pSecondDuration;
        mCameraMovingSecondsElapsed = mLean = 0;
        mCamearMovingStartPosition = viewCamera.Object.Position;
        mCameraMovingTargetX = pCameraX - mCamearMovingStartPosition.X;
    }

    /// <summary>Fast at first, slower to the end.</summary>
    public void updateCameraMovingAnimation(float pSecondsElapsed)
    {
        mCameraMovingSecondsElapsed += pSecondsElapsed;
        var rest = Math.Min(mCameraMovingSecondsTotals, mCameraMovingSecondsElapsed) / mCameraMovingSecondsTotals - 1;
        viewCamera.Object.Position = mCamearMovingStartPosition with { X = mCamearMovingStartPosition.X + mCameraMovingTargetX * MathF.Sqrt(1 - rest * rest) };
    }
}
