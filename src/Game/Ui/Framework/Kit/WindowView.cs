using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A window or popup of the kit. What it shows goes below its object.</summary>
public sealed class WindowView : Component
{
    public RectArea Frame { get; set; } = null!;
    public Label Title { get; set; } = null!;

    /// <summary>Null where the player must answer.</summary>
    public ExtButton? Close { get; set; }

    /// <summary>Grows with a small overshoot.</summary>
    public Tween Open() => KitMotion.Grow(Object);

    /// <summary>Shrinks away; the caller then switches it off.</summary>
    public Tween Leave() => KitMotion.Shrink(Object);
}
