/*
 * Turns the pointer's place on the track into a value from 0 to Max; presses, drags and code all
 * go through the Value setter, which limits it, places the handle and then raises Changed.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>A value from 0 on that is chosen by dragging along a track.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float max = 1, value;
    private bool isWhole;

    public event Action<float>? Changed;

    /// <summary>Stands at the value, inside its parent.</summary>
    public RectArea? Handle { get; set; }

    /// <summary>
    /// Show is called on its own because the handle moves even when the value stays: 2 of 4 stands
    /// at 0.5, 2 of 8 at 0.25.
    /// </summary>
    public float Max { get => max; set { max = value; Value = this.value; Show(); } }
    public bool IsWhole { get => isWhole; set { isWhole = value; Value = this.value; } }

    public float Value
    {
        get => value;
        set
        {
            if (isWhole) value = MathF.Round(value);
            // Without the inner Max, a negative max would make Math.Clamp throw.
            value = Math.Clamp(value, 0, Math.Max(0, max));
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>0 to 1 along the track.</summary>
    public float Fraction => max > 0 ? value / max : 0;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Take(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnDrag(PointerEvent pointer) => Take(pointer);
    public void OnEndDrag(PointerEvent pointer) { }

    protected internal override void OnCreate() => Show();

    private void Take(PointerEvent pointer)
    {
        if (!IsUsable) return;
        var track = Handle?.Object.Parent?.Rect ?? Rect;
        // A pointer 50 units into a track 200 wide gives 0.25, so 2.5 when Max is 10. Widths below
        // 1 count as 1, which avoids dividing by zero.
        var at = (track.Object.ToLocal(pointer.WorldPoint).X - track.Min.X) / Math.Max(track.Width, 1);
        Value = max * Math.Clamp(at, 0, 1);
    }

    private void Show() => Handle?.Anchor(Fraction, 0.5f);
}
