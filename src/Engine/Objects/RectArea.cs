using System.Numerics;

namespace Varrow.Engine;

/// <summary>Arranges the rectangles of its object's children; asked whenever one of them is read.</summary>
public interface ILayout
{
    void Arrange();
}

/// <summary>
/// The rectangle of an interface element. Anchors are fractions of the parent's rectangle; the size is the stretch between
/// them plus <see cref="SizeDelta"/>; <see cref="AnchoredPosition"/> leads from the anchor to the pivot.
/// </summary>
public sealed class RectArea(SceneObject item)
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), sizeDelta = new(100), anchoredPosition;
    private Vector2 size;

    internal bool IsResolved { get; private set; }
    internal void Forget() => IsResolved = false;

    /// <summary>Set by a layout group on this object; it places the children.</summary>
    public ILayout? Layout { get; set; }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 SizeDelta { get { ParentLayout?.Arrange(); return sizeDelta; } set => Set(ref sizeDelta, value); }
    public Vector2 AnchoredPosition { get { ParentLayout?.Arrange(); return anchoredPosition; } set => Set(ref anchoredPosition, value); }

    /// <summary>Changing it moves the rectangle; see <see cref="SetPivotInPlace"/>.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    public void Anchor(Vector2 point) => (AnchorMin, AnchorMax) = (point, point);

    public Vector2 Size
    {
        get
        {
            ParentLayout?.Arrange();
            if (IsResolved) return size;
            size = ParentSize * (anchorMax - anchorMin) + sizeDelta;
            IsResolved = true;
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    /// <summary>The lower left corner, in the object's own space.</summary>
    public Vector2 Min => -pivot * Size;
    public Vector2 Max => (Vector2.One - pivot) * Size;
    public Vector2 Center => (new Vector2(0.5f) - pivot) * Size;

    internal Vector2 LocalPosition
    {
        get => AnchorPoint + AnchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    /// <summary>Corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        Vector2 min = Min, max = Max;
        corners[0] = item.ToWorldPoint(min);
        corners[1] = item.ToWorldPoint(new Vector2(min.X, max.Y));
        corners[2] = item.ToWorldPoint(max);
        corners[3] = item.ToWorldPoint(new Vector2(max.X, min.Y));
    }

    public bool Contains(Vector2 worldPoint)
    {
        var at = item.ToLocal(worldPoint);
        Vector2 min = Min, max = Max;
        return at.X >= min.X && at.Y >= min.Y && at.X <= max.X && at.Y <= max.Y;
    }

    /// <summary>Fills the parent, keeping these distances to its edges.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left * (1 - pivot.X) - right * pivot.X, bottom * (1 - pivot.Y) - top * pivot.Y);
    }

    public void SetPivotInPlace(Vector2 value)
    {
        var shift = (value - pivot) * Size * item.LocalScale;
        Pivot = value;
        AnchoredPosition += shift;
    }

    private RectArea? ParentRect => item.Parent?.Rect;
    private ILayout? ParentLayout => ParentRect?.Layout;
    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (ParentRect is not { } parent) return Vector2.Zero;
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return (anchor - parent.Pivot) * parent.Size;
        }
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        item.MarkMoved();
    }
}
