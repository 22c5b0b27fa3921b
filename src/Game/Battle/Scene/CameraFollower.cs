/*
 * Wraps the battle's camera and answers where its view and the band of the units lie. Centre,
 * edges and band are worked out from viewCamera at each call, so they match its present position
 * and shouldn't be kept across a camera move. viewCamera has to be assigned before they are
 * called.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Moves the battle's camera along with the king. Only its x changes.</summary>
public sealed class CameraFollower : Component
{
    public OrthoCamera viewCamera { get; set; } = null!;

    public void init() => throw new NotImplementedException();
    public Vector2 getSize() => viewCamera.WorldSize;
    public void setUp(Vector3 p0) => throw new NotImplementedException();
    public void setCameraRange(Vector2 pRange) => throw new NotImplementedException();
    public void setFollowTarget(SceneObject? pTarget) => throw new NotImplementedException();
    public void setFreeTransition(bool pFree) => throw new NotImplementedException();
    public bool isFreeTransition() => throw new NotImplementedException();
    public void setIgnoreLowerMinPlayer(bool pIgnore) => throw new NotImplementedException();
    public void applyMinCameraXForNow(float pValue) => throw new NotImplementedException();

    public Vector3 getCameraCenter() => viewCamera.Object.Position;
    /// <summary>
    /// Half the visible width from the centre: with the centre at 3 and a width of 20, the edges
    /// are -7 and 13.
    /// </summary>
    public float getLeftEdgeX() => getCameraCenter().X - getSize().X / 2;
    public float getRightEdgeX() => getCameraCenter().X + getSize().X / 2;

    /// <summary>The band in which units are placed and effects work.</summary>
    public float getMinP() => getCameraCenter().X - 10;
    /// <summary>
    /// The band is 20 wide whatever the camera shows, so it need not agree with the screen edges.
    /// </summary>
    public float getMaxP() => getCameraCenter().X + 10;
    public bool isInLegalRange(Vector3 pPosition) => throw new NotImplementedException();

    public void onManagedUpdate(float pSecondsElapsed) => throw new NotImplementedException();
    public void moveToStartPosition() => throw new NotImplementedException();
    public void startMoveTo(float pCameraX, float pSecondDuration) => throw new NotImplementedException();
    public void updateCameraMovingAnimation(float pSecondsElapsed) => throw new NotImplementedException();
}
