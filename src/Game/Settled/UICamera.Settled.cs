using System.Numerics;

namespace Varrow.Game;

public static partial class UICamera
{
    /// <summary>The place in the interface that lies over a place on the battlefield now.</summary>
    public static Vector3 GetCorrespondedPositionInUICamera(Vector3 pWorldPosition) =>
        Move(pWorldPosition.AsVector2(), DrawOrder.WorldView, DrawOrder.InterfaceView);
}
