/*
 * Walks down the object tree of each canvas it is given and keeps the topmost graphic that covers
 * the point. Order, clipping and whether touches are caught pass from parent to child in Around,
 * while Hit, View and bestOrder carry over from one canvas to the next. The caller therefore runs
 * Test for all canvases on the same variable, and reads Hit and View afterwards. IsOn is separate:
 * it asks about one object and its children, without regard to drawing order.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>Finds what lies on top at a point: the same walk as the drawing, and the last one drawn wins.</summary>
internal struct HitTest(World world, Vector2 pixel)
{
    private readonly record struct Around(DrawOrder Order, Vector2 Point, bool IsClipped, bool Catches);

    private DrawOrder bestOrder;

    public SceneObject? Hit { get; private set; }
    public byte View { get; private set; } = DrawOrder.InterfaceView;

    public void Test(Canvas canvas) =>
        Test(canvas.Object, new Around(new DrawOrder(canvas.View, canvas.Layer, canvas.Order), world.Cameras.FromScreen(canvas.View, pixel), false, true));

    /// <summary>Whether the point lies on some graphic of this object or below it, whatever covers it.</summary>
    public static bool IsOn(SceneObject item, PointerEvent pointer)
    {
        if (!item.IsActiveInScene) return false;
        if (item.Rect is { } rect)
        {
            var covers = rect.Graphic is { IsRunning: true, CatchesTouches: true } graphic && graphic.Covers(item.ToLocal(pointer.WorldPoint));
            if (covers) return true;
            // Comes after the object's own graphic, so a clip cuts off only what is below it.
            if (rect.Clip is { IsRunning: true } && !rect.Contains(pointer.WorldPoint)) return false;
        }
        foreach (var child in item.ChildList)
            if (IsOn(child, pointer)) return true;
        return false;
    }

    private void Test(SceneObject item, in Around above)
    {
        if (!item.IsActiveInScene) return;
        var around = above;
        if (item.Rect is { } rect)
        {
            if (rect.Canvas is { IsRunning: true } canvas)
            {
                // A canvas with its own order also escapes the clips above it.
                if (canvas.HasOwnOrder) around = around with { Order = new DrawOrder(around.Order.View, canvas.Layer, canvas.Order), IsClipped = false };
                if (!canvas.CatchesTouches) return;
            }
            if (rect.CanvasGroup is { IsRunning: true, CatchesTouches: false }) around = around with { Catches = false };
            if (around is { Catches: true, IsClipped: false } && rect.Graphic is { IsRunning: true, CatchesTouches: true } graphic && IsOnTop(around.Order))
            {
                rect.IsSought = true;
                if (graphic.Covers(item.ToLocal(around.Point)))
                {
                    Hit = item;
                    bestOrder = around.Order;
                    View = around.Order.View;
                }
            }
            if (rect.Clip is { IsRunning: true })
            {
                rect.IsSought = true;
                // The walk goes on although clipped, because a canvas further down may lift the
                // clip again.
                if (!rect.Contains(around.Point)) around = around with { IsClipped = true };
            }
        }
        foreach (var child in item.ChildList) Test(child, around);
    }

    private readonly bool IsOnTop(in DrawOrder order)
    {
        if (Hit == null) return true;
        if (order.View != bestOrder.View) return order.View > bestOrder.View;
        // View decides first, then layer, then order: layer 1 with order 0 beats layer 0 with
        // order 9. On a tie the later one wins, so a child beats its parent.
        return order.Layer != bestOrder.Layer ? order.Layer > bestOrder.Layer : order.Order >= bestOrder.Order;
    }
}
