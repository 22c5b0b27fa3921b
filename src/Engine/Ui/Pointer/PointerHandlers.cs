namespace Varrow.Engine;

// What happens to a graphic is told to the nearest object, it or one above it, that has a component for it.

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

/// <summary>Told to whoever got the press, wherever the release happens.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Pressed and released on the same widget, without a drag between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Told to all objects from the graphic upwards. While a press lasts, only to what was pressed.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}

public interface IDragHandler
{
    /// <summary>Something was pressed that a drag would move, and a drag may follow.</summary>
    void OnGrab(PointerEvent pointer) { }

    void OnBeginDrag(PointerEvent pointer);
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer);
}

public interface IWheelHandler { void OnWheel(PointerEvent pointer); }
