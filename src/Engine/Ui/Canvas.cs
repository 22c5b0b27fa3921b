namespace Varrow.Engine;

/// <summary>
/// Draws the graphics below its object in the order of siblings, and has them touched in that order, the last one first.
/// A canvas below another one belongs to it, unless it has an order of its own: then no clip area around it counts either.
/// </summary>
public sealed class Canvas : UiComponent, IPainter
{
    /// <summary>Only the canvas at the top decides about the view.</summary>
    public byte View { get; set => SetForTouches(ref field, value); } = DrawOrder.InterfaceView;

    /// <summary>Layer and order of a nested canvas count only with <see cref="HasOwnOrder"/>.</summary>
    public byte Layer { get; set => SetForTouches(ref field, value); }
    public int Order { get; set => SetForTouches(ref field, value); }
    public bool HasOwnOrder { get; set => SetForTouches(ref field, value); }

    /// <summary>Off: nothing on it is touched.</summary>
    public bool CatchesTouches { get; set => SetForTouches(ref field, value); } = true;

    /// <summary>The canvas furthest up: it draws for all below it.</summary>
    public Canvas Top
    {
        get
        {
            var top = this;
            for (var at = Object.Parent; at != null; at = at.Parent)
                if (at.Rect?.Canvas is { IsRunning: true } above) top = above;
            return top;
        }
    }

    /// <summary>Its order as it counts: that of the canvas around it if it has none of its own.</summary>
    public DrawOrder EffectiveOrder
    {
        get
        {
            var from = this;
            for (var at = this; at != null; at = at.Object.Parent?.GetAbove<Canvas>())
            {
                from = at;
                if (at.HasOwnOrder) break;
            }
            return new DrawOrder(Top.View, from.Layer, from.Order);
        }
    }

    public void Paint(DrawList list)
    {
        if (Top == this) new CanvasPainter(list).Paint(this);
    }

    protected internal override void OnAttach() => Rect.Canvas = this;
    protected internal override void OnEnable() => PointerEvents.Of(World).Join(this);
    protected internal override void OnDisable() => PointerEvents.Of(World).Leave(this);

    protected internal override void OnDestroy()
    {
        if (Rect.Canvas == this) Rect.Canvas = null;
    }
}
