using System.Numerics;

namespace Varrow.Engine;

/// <summary>A finger or the mouse as widgets see it. The same object is told to all: do not keep it.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    public int Id { get; }

    /// <summary>In pixels of the window, origin in the lower left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Where it points in the view of the widget that is told.</summary>
    public Vector2 WorldPoint { get; internal set; }

    /// <summary>Notches; up and away from the player is positive.</summary>
    public float Wheel { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>What lies under it and catches touches.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>What got the press; it belongs to this until the release.</summary>
    public SceneObject? Pressed { get; internal set; }

    internal SceneObject? DownTarget { get; set; }
    internal SceneObject? ClickTarget { get; set; }
    internal SceneObject? DragTarget { get; set; }

    /// <summary>
    /// The last press that was not held back, which is the one that clicks: the button that it fell on, if any, whether that cost something then,
    /// and where. Place and time are those of its beginning; once it has clicked or dragged something, those of its end,
    /// and the place moves on with the presses that are held back.
    /// </summary>
    internal (Button? Button, bool Costs, Vector2 Place, double Time) Answered { get; set; }

    /// <summary>When a press was held back the last time.</summary>
    internal double HeldBackAt { get; set; }
    internal List<SceneObject> Entered { get; } = [];

    /// <summary>How everything stood when it was found what lies under it.</summary>
    internal (int, Vector2, Matrix3x2)? Look { get; set; }
    internal byte View { get; set; } = DrawOrder.InterfaceView;
    internal bool IsHeld { get; set; }
}
