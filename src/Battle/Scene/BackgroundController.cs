namespace Varrow.Battle;

/// <summary>Moves the layers of one background with the camera, while the battle is looked at.</summary>
public sealed class BackgroundController : Component, ILateUpdate
{
    /// <summary>Units beyond the window's edges that come into sight when the camera shakes.</summary>
    private const float ShakeRoom = 1;

    private OrthoCamera? mFollowCamera;
    private int mIndex;

    /// <summary>Its layers never move.</summary>
    public bool staticBackground { get; set; }
    public BackgroundLayerController[] layers { get; set; } = [];

    public void setIndex(int pIndex) => mIndex = pIndex;
    public int getIndex() => mIndex;

    public void setFollowCamera(OrthoCamera pCamera)
    {
        mFollowCamera = pCamera;
        if (staticBackground) return;
        foreach (var layer in layers) layer.init(pCamera);
        LateUpdate(0);
    }

    /// <summary>After the camera has moved, so that the ground keeps still under the units' feet.</summary>
    public void LateUpdate(float delta)
    {
        if (staticBackground || mFollowCamera is not { IsRunning: true } || !World.IsDrawn) return;
        var center = mFollowCamera.Object.Position;
        var reach = mFollowCamera.WorldSize.X / 2 + ShakeRoom;
        foreach (var layer in layers) layer.update(center, center.X - reach, center.X + reach);
    }
}
