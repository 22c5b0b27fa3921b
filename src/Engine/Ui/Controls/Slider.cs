using System.Numerics;

namespace Varrow.Engine;

/// <summary>A value that is chosen by dragging along a track.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float min, max = 1, value;
    private bool isWhole;

    public event Action<float>? Changed;

    /// <summary>Stretched from the start of its parent to the value.</summary>
    public RectArea? Fill { get; set; }

    /// <summary>Stands at the value, inside its parent.</summary>
    public RectArea? Handle { get; set; }

    public float Min { get => min; set { min = value; Value = this.value; Show(); } }
    public float Max { get => max; set { max = value; Value = this.value; Show(); } }
    public bool IsWhole { get => isWhole; set { isWhole = value; Value = this.value; } }

    public float Value
    {
        get => value;
        set
        {
            if (isWhole) value = MathF.Round(value);
            value = Math.Clamp(value, min, Math.Max(min, max));
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>0 to 1 along the track.</summary>
    public float Fraction => max > min ? (value - min) / (max - min) : 0;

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
        var at = (track.Object.ToLocal(pointer.WorldPoint).X - track.Min.X) / Math.Max(track.Width, 1);
        Value = min + (max - min) * Math.Clamp(at, 0, 1);
    }

    private void Show()
    {
        var at = Fraction;
        if (Fill != null) (Fill.AnchorMin, Fill.AnchorMax) = (Vector2.Zero, new Vector2(at, 1));
        Handle?.Anchor(at, 0.5f);
    }
}
