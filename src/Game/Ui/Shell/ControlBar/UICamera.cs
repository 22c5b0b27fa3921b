using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The interface and the battlefield are seen by different cameras.</summary>
public static class UICamera
{
    /// <summary>The place on the battlefield over which the middle of an interface element lies now.</summary>
    public static Vector3 GetCorrespondedPositionInNonUICamera(RectArea pUIObject)
    {
        var cameras = World.Current.Cameras;
        var pixel = Vector2.Transform(pUIObject.Object.ToWorldPoint(pUIObject.Center), cameras.ToScreen(DrawOrder.InterfaceView));
        return Matrix3x2.Invert(cameras.ToScreen(DrawOrder.WorldView), out var back) ? new Vector3(Vector2.Transform(pixel, back), 0) : default;
    }
}
