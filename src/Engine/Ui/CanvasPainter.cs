/*
 * Walks the objects below a canvas depth first, drawing each before its children. Order, clip,
 * alpha and grey are handed down by value, so a change reaches descendants but not siblings.
 */
namespace Varrow.Engine;

/// <summary>Walks the tree below a canvas and draws what it meets.</summary>
internal readonly struct CanvasPainter(DrawList list)
{
    private readonly record struct Around(DrawOrder Order, int Clip, float Alpha, float Grey);

    public void Paint(Canvas canvas) =>
        Paint(canvas.Object, new Around(new DrawOrder(canvas.View, canvas.Layer, canvas.Order), 0, 1, 0));

    private void Paint(SceneObject item, in Around above)
    {
        if (!item.IsActiveInScene) return;
        var around = above;
        if (item.Rect is { } rect)
        {
            // The view stays that of the canvas where painting began; alpha and grey from groups
            // further up still count.
            if (rect.Canvas is { IsRunning: true, HasOwnOrder: true } canvas)
                around = around with { Order = new DrawOrder(around.Order.View, canvas.Layer, canvas.Order), Clip = 0 };
            // Alphas multiply: 0.5 inside 0.5 gives 0.25. Of the greys the strongest wins.
            if (rect.CanvasGroup is { IsRunning: true } group)
                around = around with { Alpha = around.Alpha * group.Alpha, Grey = Math.Max(around.Grey, group.Grey) };
            if (rect.Content is Component { IsRunning: true } && around.Alpha > 0) Draw(rect.Content, around);
            // Added after the object's own content is drawn, so it cuts only what lies below.
            if (rect.Clip is { IsRunning: true })
                around = around with { Clip = list.AddClip(around.Order.View, item.ToWorld, rect.Area, around.Clip) };
        }
        foreach (var child in item.ChildList) Paint(child, around);
    }

    private void Draw(ICanvasContent content, in Around around) => content.Draw(list, new DrawStyle(around.Order)
    {
        Tint = Color.White.WithAlpha(around.Alpha),
        Grey = around.Grey,
        Clip = around.Clip,
    });
}
