using System.Numerics;

namespace Varrow.Engine;

/// <summary>Shows which part of a list is seen, and moves it. Upright bars are at 1 when the list is at its top.</summary>
public sealed class ScrollBar : Control, IDragHandler
{
    private float value = 1, size = 1;
    private float grip;

    public event Action<float>? Changed;

    /// <summary>Moves inside its parent.</summary>
    public RectArea? Handle { get; set; }
    public bool IsVertical { get; set; } = true;

    /// <summary>Kept at least as long as this, in canvas units.</summary>
    public float ShortestHandle { get; set; } = 48;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>The part of the list that is seen, 0 to 1.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (size == value) return;
            size = value;
            Show();
        }
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsUsable || Handle == null) return;
        // A press beside the handle brings its middle there.
        grip = Handle.Contains(pointer.WorldPoint) ? At(pointer) - value * Travel : Length / 2;
        Take(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnDrag(PointerEvent pointer) => Take(pointer);
    public void OnEndDrag(PointerEvent pointer) { }

    protected internal override void OnCreate() => Show();

    private RectArea Track => Handle?.Object.Parent?.Rect ?? Rect;
    private float TrackLength => IsVertical ? Track.Size.Y : Track.Size.X;
    private float Length => Math.Min(TrackLength, Math.Max(size * TrackLength, ShortestHandle));
    private float Travel => TrackLength - Length;

    private float At(PointerEvent pointer)
    {
        var at = Track.Object.ToLocal(pointer.WorldPoint) - Track.Min;
        return IsVertical ? at.Y : at.X;
    }

    private void Take(PointerEvent pointer)
    {
        if (IsUsable && Travel > 0) Value = (At(pointer) - grip) / Travel;
    }

    private void Show()
    {
        if (Handle == null || TrackLength <= 0) return;
        var from = value * Travel / TrackLength;
        var to = from + Length / TrackLength;
        Handle.AnchorMin = IsVertical ? new Vector2(0, from) : new Vector2(from, 0);
        Handle.AnchorMax = IsVertical ? new Vector2(1, to) : new Vector2(to, 1);
    }
}
