using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Shakes a camera's picture, growing weaker to the end. The camera itself stays free to follow the battle.</summary>
public sealed class ShakingEffect(OrthoCamera pCamera)
{
    private const float UnitsPerIntensity = 0.1f;

    private readonly OrthoCamera mCamera = pCamera;
    private bool mShaking;
    private float mDuration;
    private float mIntensity;
    private float mIntensity0;
    private float mCurrentDuration;

    public static ShakingEffect create(OrthoCamera pCamera) => new(pCamera);

    /// <summary>A second shake never shortens or weakens the first. A negative duration ends it.</summary>
    public void shake(float pDuration, float pIntensity)
    {
        if (pDuration < 0)
        {
            end();
            return;
        }
        mDuration = mShaking ? Math.Max(pDuration, mDuration - mCurrentDuration) : pDuration;
        mIntensity0 = mIntensity = mShaking ? Math.Max(pIntensity, mIntensity0) : pIntensity;
        mCurrentDuration = 0;
        mShaking = true;
    }

    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (!mShaking) return;
        mCurrentDuration += pSecondsElapsed;
        if (mCurrentDuration > mDuration)
        {
            end();
            return;
        }
        if (mIntensity > 0) mIntensity -= mIntensity0 * pSecondsElapsed / mDuration;
        mCamera.Shake = new Vector2(swing(), swing()) * UnitsPerIntensity;
        mCamera.Object.LocalRotation = swing();
    }

    private float swing() => MathUtils.random(-1f, 1f) * mIntensity;

    private void end()
    {
        mShaking = false;
        mCamera.Shake = Vector2.Zero;
        mCamera.Object.LocalRotation = 0;
    }
}
