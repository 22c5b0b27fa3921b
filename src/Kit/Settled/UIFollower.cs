/*
 * Places an object made from a template where an interface element is seen, even if another camera
 * draws it. OnEnable makes the follower or wakes the one it has, and OnDisable only puts it to
 * sleep. Init and OnEnable may come in either order, since both apply mScale to a follower that
 * exists. The follower moves only when Follow is called.
 */
using System.Numerics;

namespace Varrow.Ui;

/// <summary>Keeps an object of the world on the spot of an interface element.</summary>
public class UIFollower : Component, IFollower
{
    public Template? mNonUIFollowerPrefab;
    public RectArea? mUIRootObject;

    protected OrthoCamera? mUICamera, mNonUICamera;
    protected SceneObject? mNonUIFollower;
    protected float mScale = 1;

    public void Init(OrthoCamera? pUICamera, OrthoCamera? pNonUICamera, float pScale)
    {
        (mUICamera, mNonUICamera, mScale) = (pUICamera, pNonUICamera, pScale);
        if (mNonUIFollower.Exists()) mNonUIFollower.LocalScale = new Vector2(mScale);
    }

    /// <summary>
    /// Goes from the interface camera's world to the screen and from there into the other camera's
    /// world, at depth 0. Both cameras and the element must be set; Follow checks that first.
    /// </summary>
    public Vector3 GetCorrespondedPositionInNonUICamera()
    {
        var pixel = mUICamera!.WorldToScreen(mUIRootObject!.Object.ToWorld.Translation);
        return new Vector3(mNonUICamera!.ScreenToWorld(pixel), 0);
    }

    /// <summary>
    /// Half heights of 10 and 5 give 2.
    /// </summary>
    public float GetCameraSizeRatio() => MathF.Abs(mNonUICamera!.HalfHeight / mUICamera!.HalfHeight);

    public void Follow()
    {
        if (mUICamera == null || mNonUICamera == null || !mNonUIFollower.Exists() || mUIRootObject == null) return;
        // With one camera both share a world, so the position is copied and the scale left alone.
        if (mUICamera == mNonUICamera)
        {
            mNonUIFollower.Position = mUIRootObject.Object.Position;
            return;
        }
        mNonUIFollower.Position = GetCorrespondedPositionInNonUICamera();
        mNonUIFollower.LocalScale = new Vector2(1 / GetCameraSizeRatio());
    }

    protected override void OnEnable()
    {
        if (!mNonUIFollower.Exists()) mNonUIFollower = mNonUIFollowerPrefab?.Create();
        if (mNonUIFollower == null) return;
        mNonUIFollower.SetActive(true);
        mNonUIFollower.LocalScale = new Vector2(mScale);
    }

    protected override void OnDisable()
    {
        if (mNonUIFollower.Exists()) mNonUIFollower.SetActive(false);
    }
}
