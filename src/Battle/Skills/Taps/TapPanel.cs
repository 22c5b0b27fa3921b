using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// The battlefield as something to touch, below all of the interface. It knows which fingers were put down on it; what was
/// pressed elsewhere never reaches the battle. The mouse is a finger too.
/// </summary>
public sealed class TapPanel : Component, IPointerDown, IPointerUp
{
    private const int CanvasOrder = -1;

    private readonly List<int> mHeld = [];

    /// <summary>Pressed, and not yet taken by anybody.</summary>
    private readonly List<int> mNew = [];

    /// <summary>Told of every press.</summary>
    public Action<PointerEvent>? onPointerDown { get; set; }

    public static TapPanel create(SceneObject? pParent)
    {
        var canvas = Kit.Screen("TapPanel", CanvasOrder, pParent);
        var area = Kit.Area(canvas, Spot.Fill(), "Field").Object;
        area.Add<TouchArea>();
        return area.Add<TapPanel>();
    }

    public bool isHeld(int pTouchId) => mHeld.Contains(pTouchId);

    /// <summary>True once for each press, so that no finger strikes twice.</summary>
    public bool takeNew(int pTouchId) => mNew.Remove(pTouchId);

    /// <summary>Where the first finger is on the screen; null while none is down.</summary>
    public Vector2? getFirstTouch()
    {
        var touches = World.Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (isHeld(touches[i].Id)) return touches[i].Position;
        return null;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!mHeld.Contains(pointer.Id)) mHeld.Add(pointer.Id);
        if (!mNew.Contains(pointer.Id)) mNew.Add(pointer.Id);
        onPointerDown?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        mHeld.Remove(pointer.Id);
        mNew.Remove(pointer.Id);
    }
}
