using System.Numerics;

namespace Varrow.Game;

/// <summary>The interface and the battlefield are seen by different cameras.</summary>
public static partial class UICamera
{
    /// <summary>The place on the battlefield over which the middle of an interface element lies now.</summary>
    public static Vector3 GetCorrespondedPositionInNonUICamera(RectArea pUIObject) =>
        Move(pUIObject.WorldCenter, DrawOrder.InterfaceView, DrawOrder.WorldView);

    /// <summary>The place in the interface under a pixel of the window.</summary>
    public static Vector2 GetPointInInterface(Vector2 pPixel) => World.Current.Cameras.FromScreen(DrawOrder.InterfaceView, pPixel);

    private static Vector3 Move(Vector2 place, byte from, byte to)
    {
        var cameras = World.Current.Cameras;
        var pixel = Vector2.Transform(place, cameras.ToScreen(from));
        return new Vector3(cameras.FromScreen(to, pixel), 0);
    }
}
